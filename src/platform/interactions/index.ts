const idleTimeoutMs = 500;

/**
 * Runs a step when drawing and touches leave room for it. Animations that never end can't hold it
 * up. Returns the unsubscribe function.
 */
export function afterInteractions(step: () => void): () => void {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(step, 0);
    return () => clearTimeout(timer);
  }
  const handle = requestIdleCallback(() => step(), { timeout: idleTimeoutMs });
  return () => cancelIdleCallback(handle);
}

/** Milliseconds that a new screen gets to fetch what it still needs, such as its pictures. */
const idleDelayMs = 1_000;

/** Runs a step that nobody waits for yet, such as loading what may be needed next. */
export function whenIdle(step: () => void): () => void {
  let callOff: (() => void) | undefined;
  const timer = setTimeout(() => {
    callOff = afterInteractions(step);
  }, idleDelayMs);
  return () => {
    clearTimeout(timer);
    callOff?.();
  };
}
