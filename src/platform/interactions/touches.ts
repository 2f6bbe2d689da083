/** Time in milliseconds after a touch during which another press may follow. */
const quietMs = 500;
/**
 * Milliseconds after which a touch counts as finished: its end event is missing if the touched
 * element was removed.
 */
const maxTouchMs = 3_000;

let quietFrom = 0;

const begin = () => {
  quietFrom = performance.now() + maxTouchMs;
};
const end = () => {
  quietFrom = performance.now() + quietMs;
};

/** Event handlers for the view around all screens, which detect each touch. */
export const touchHandlers = {
  onTouchStart: begin,
  onTouchMove: begin,
  onTouchEnd: end,
  onTouchCancel: end,
  // A mouse causes no touch events. Its press counts as finished at once.
  onMouseDown: end,
};

/**
 * Runs a step when the user isn't touching the screen and hasn't done so a moment ago. Returns the
 * function that cancels it.
 */
export function whenUntouched(step: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const check = () => {
    const remainingMs = quietFrom - performance.now();
    if (remainingMs > 0) timer = setTimeout(check, Math.min(remainingMs, quietMs));
    else step();
  };
  timer = setTimeout(check, 0);
  return () => clearTimeout(timer);
}
