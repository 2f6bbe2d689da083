export type PageEntry = number | '...';

interface Pages {
  pageCount: number;
  currentPage: number;
  /** Maximum number of pages for which every page is listed. */
  paginationThreshold?: number;
}

/**
 * Returns the page numbers to list. If there are many pages, these are the first, the last and the
 * current one; near either end, three in a row.
 */
export function usePagination({
  pageCount,
  currentPage,
  paginationThreshold = 5,
}: Pages): PageEntry[] {
  const pages = Array.from({ length: Math.max(0, pageCount) }, (_, index) => index + 1);
  if (pageCount <= Math.max(paginationThreshold, 5)) return pages;
  if (currentPage <= 3) return [1, 2, 3, '...', pageCount];
  if (currentPage >= pageCount - 2) {
    return [1, '...', pageCount - 2, pageCount - 1, pageCount];
  }
  return [1, '...', currentPage, '...', pageCount];
}
