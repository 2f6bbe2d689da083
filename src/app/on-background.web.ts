/**
 * Calls `listener` when the page is hidden, since it can be closed without notice then. Returns the
 * unsubscribe function.
 */
export function onBackground(listener: () => void): () => void {
  const onHide = () => {
    if (document.hidden) listener();
  };
  window.addEventListener('pagehide', listener);
  document.addEventListener('visibilitychange', onHide);
  return () => {
    window.removeEventListener('pagehide', listener);
    document.removeEventListener('visibilitychange', onHide);
  };
}
