const longestWait = 500;

/**
 * Runs a step when drawing and touches leave room for it. Animations that never end can't hold it
 * up. Gives the way to call it off.
 */
export function afterInteractions(step: () => void): () => void {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(step, 0);
    return () => clearTimeout(timer);
  }
  const handle = requestIdleCallback(() => step(), { timeout: longestWait });
  return () => cancelIdleCallback(handle);
}

/** Milliseconds that a new screen gets to fetch what it still needs, such as its pictures. */
const screenTime = 1_000;

/** Runs a step that nobody waits for yet, such as loading what may be needed next. */
export function inSpareTime(step: () => void): () => void {
  let callOff: (() => void) | undefined;
  const timer = setTimeout(() => {
    callOff = afterInteractions(step);
  }, screenTime);
  return () => {
    clearTimeout(timer);
    callOff?.();
  };
}
