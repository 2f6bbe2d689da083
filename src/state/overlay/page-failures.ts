const pages = new Set<() => boolean>();

/**
 * Registers a page that shows a failed load itself while it is visible. Returns the function that
 * removes it.
 */
export function registerFailurePage(isSeen: () => boolean): () => void {
  pages.add(isSeen);
  return () => {
    pages.delete(isSeen);
  };
}

export const isShownByPage = (): boolean => [...pages].some((isSeen) => isSeen());
