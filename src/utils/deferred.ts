/** A little longer than a frame: what a press has changed is rendered before its longer work begins. */
export const frameTime = 17;

/** Runs the callback once, later: never before the current work is over. `clearTimeout` takes it back. */
export function invokeAsync(callback: () => void, delay = 0): ReturnType<typeof setTimeout> {
  return setTimeout(callback, delay);
}

export const wait = (time = 0) => new Promise<void>((resolve) => setTimeout(resolve, time));

/**
 * A timer for callbacks: of several that are started before their time has come, only the last one
 * runs.
 */
export function createDebouncer() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  return {
    cancel,
    start(callback: () => void, delay = 0) {
      cancel();
      timer = setTimeout(callback, delay);
    },
  };
}
