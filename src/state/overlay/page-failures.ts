const pages = new Set<() => boolean>();

/** A page says by itself that something could not be loaded, as long as it is seen. Ends with what it gives. */
export function addPageFailure(isSeen: () => boolean): () => void {
  pages.add(isSeen);
  return () => {
    pages.delete(isSeen);
  };
}

export const isToldByPage = (): boolean => [...pages].some((isSeen) => isSeen());
