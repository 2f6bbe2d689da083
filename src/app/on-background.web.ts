/** Calls back when the app may be closed without another word. Returns the unsubscribe function. */
export function onLeave(listener: () => void): () => void {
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
