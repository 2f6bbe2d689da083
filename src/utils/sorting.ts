import { ProductCatalogueType, Sorting, SortType } from '#/constants';
import type { DateInput } from '#/types/common';
import { parseDate } from './dates/parse-date';

interface SortableProduct {
  netPriceValue?: number | null;
  displayOrder?: number | null;
  details?: { sizeId?: number | null } | null;
}

export interface AppliedSort {
  /** "price", "size" or "relevance". */
  sort?: string;
  /** "asc" or "desc". */
  sortType?: string;
}

type ReadSortValue = (product: SortableProduct) => number | null | undefined;

const sortValues: Record<
  (typeof ProductCatalogueType)[keyof typeof ProductCatalogueType],
  ReadSortValue
> = {
  [ProductCatalogueType.SIZE]: (product) => product.details?.sizeId,
  [ProductCatalogueType.PRICE]: (product) => product.netPriceValue,
  [ProductCatalogueType.RELEVANCE]: (product) => product.displayOrder,
};

const isSortKey = (key: string): key is keyof typeof sortValues => Object.hasOwn(sortValues, key);

/**
 * Returns the two values to compare when sorting products. In a basket line, the product is in a
 * nested field.
 */
export function getComparisonValues(
  first: object,
  second: object,
  key: string,
  nestedKey?: string,
): [number, number] {
  const read = isSortKey(key) ? sortValues[key] : undefined;
  const readItem = (item: object): number => {
    const nested = nestedKey ? (item as Record<string, SortableProduct | null>)[nestedKey] : null;
    return (nested && read?.(nested)) || read?.(item) || 0;
  };
  return [readItem(first), readItem(second)];
}

/**
 * Sorts the basket and the browse page by an option of `SortProductCatalogueOptionArr`. Items with
 * equal values keep the order of the response, which isn't the one that the user sees at first: that
 * is by relevance. Other lists of products are sorted by `GetSortedProducts`.
 */
export function applySortBy<T extends object>(
  items: readonly T[] = [],
  appliedFilters: { sortBy?: AppliedSort | null } | null = {},
  nestedKey?: string,
): readonly T[] {
  const sortBy = appliedFilters?.sortBy;
  if (!sortBy || items.length === 0) return items;
  const key = sortBy.sort?.toLowerCase() ?? '';
  const direction = sortBy.sortType?.toLowerCase() === Sorting.ASC ? 1 : -1;
  return [...items].sort((first, second) => {
    const [a, b] = getComparisonValues(first, second, key, nestedKey);
    return (a - b) * direction;
  });
}

/**
 * Sorts a list newest first for "Z-A", oldest first for "A-Z"; entries without a date come last.
 */
export function getSortedByDate<K extends string, T extends { [key in K]?: DateInput }>(
  list: readonly T[],
  key: K,
  sortType: string,
): T[] {
  const direction = sortType === SortType.ZTOA ? -1 : 1;
  return list
    .map((entry) => ({
      entry,
      position:
        (parseDate(entry[key])?.valueOf() ?? Number.POSITIVE_INFINITY * direction) * direction,
    }))
    .sort((a, b) => (a.position === b.position ? 0 : a.position - b.position))
    .map(({ entry }) => entry);
}

/** A sorted copy of the list, the entry with the smallest value first. */
export const sortByValue = <T>(list: readonly T[], rankOf: (entry: T) => number): T[] =>
  [...list].sort((first, second) => rankOf(first) - rankOf(second));

/** Sorts a list by rank, 1 first; entries without a rank keep their order at the end. */
export function sortByRank<T extends { displayRank?: number | null }>(list: readonly T[]): T[] {
  return sortByValue(list, ({ displayRank }) => displayRank ?? Number.MAX_SAFE_INTEGER);
}

/** Sorts videos by their display order. Those without one come last. */
export function sortVideos<T extends { displayOrder?: number | null }>(videos: readonly T[]): T[] {
  return sortByValue(videos, ({ displayOrder }) => displayOrder || Number.MAX_VALUE);
}
