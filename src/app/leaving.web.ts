/**
 * Calls back when the app may be closed without another word. Gives the function that ends this.
 */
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
