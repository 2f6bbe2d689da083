/** Milliseconds in which the next press still belongs to the last one. */
const pause = 500;
/**
 * Milliseconds after which a touch counts as over: its end goes unheard when what was touched is
 * gone by then.
 */
const maxTouchMs = 3_000;

let quietFrom = 0;

const begin = () => {
  quietFrom = performance.now() + maxTouchMs;
};
const end = () => {
  quietFrom = performance.now() + pause;
};

/** Handlers for the view around all screens, which notice each touch. */
export const touchHandlers = {
  onTouchStart: begin,
  onTouchMove: begin,
  onTouchEnd: end,
  onTouchCancel: end,
  onMouseDown: end,
};

/** Runs a step when nobody is pressing, nor has been a moment ago. Returns the unsubscribe function. */
export function whenUntouched(step: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const look = () => {
    const rest = quietFrom - performance.now();
    if (rest > 0) timer = setTimeout(look, Math.min(rest, pause));
    else step();
  };
  timer = setTimeout(look, 0);
  return () => clearTimeout(timer);
}
