const pages = new Set<() => boolean>();

/**
 * Registers a page that shows a failed load itself while it is visible. Returns the function that
 * removes it.
 */
export function registerFailurePage(isVisible: () => boolean): () => void {
  pages.add(isVisible);
  return () => {
    pages.delete(isVisible);
  };
}

export const isShownByPage = (): boolean => [...pages].some((isVisible) => isVisible());
