const idleTimeoutMs = 500;

/**
 * Runs a step when rendering and touches are finished. Endless animations don't delay it. Returns
 * the function that cancels it.
 */
export function afterInteractions(step: () => void): () => void {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(step, 0);
    return () => clearTimeout(timer);
  }
  const handle = requestIdleCallback(() => step(), { timeout: idleTimeoutMs });
  return () => cancelIdleCallback(handle);
}

/** Time in milliseconds for a new screen to load what it still needs, such as images. */
const idleDelayMs = 1_000;

/** Runs a step that isn't urgent, such as preloading. Returns the function that cancels it. */
export function whenIdle(step: () => void): () => void {
  let cancel: (() => void) | undefined;
  const timer = setTimeout(() => {
    cancel = afterInteractions(step);
  }, idleDelayMs);
  return () => {
    clearTimeout(timer);
    cancel?.();
  };
}
