/** A little longer than a frame: what a press has changed is drawn before its longer work begins. */
export const frameTime = 17;

/** Runs the callback once, later: never before the current work is over. `clearTimeout` takes it back. */
export function invokeAsync(callback: () => void, delay = 0): ReturnType<typeof setTimeout> {
  return setTimeout(callback, delay);
}
