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
