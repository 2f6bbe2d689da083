import { useState } from 'react';
import { readText, type Texts } from '#/constants';
import { getAppliedFilters } from '#/state/product/filters';
import type { ProductFilterGroup, ProductFilterItem } from '#/types/products';
import type { AppliedFilter } from './FilterTag';
import { type ProductSortOption, SortOptionAttributes } from './sort-option-attributes';

type Groups = readonly ProductFilterGroup[];

export interface ProductFilterInputs {
  translate: Texts;
  /** Filter groups. The screen keeps them and updates them after each choice. */
  selectedProductFilters?: Groups;
  /** Current sort order of the screen's list. */
  sortOptionValue?: string;
  /** Type of the store: CE, DO or CEDO. */
  permission?: string | null;
  sortingScreenType?: string;
  /** When it changes, the open sheet resets to the screen's filters and sort order. */
  updateCount?: unknown;
  /** Selects or deselects one value. Returns the groups and products after the change. */
  handleProductFilterCheckbox: (
    parentId: number,
    item: ProductFilterItem,
  ) => { filterArray: Groups; products: readonly unknown[] };
  handleClearAllOnSelectedFilter: () => { filterArray: Groups; sortOptionValue?: string };
  getFilteredProductsCount?: (groups: Groups) => number;
  getAppliedFiltersCount?: (groups: Groups) => number;
  /** Returns true if the groups differ from the applied filters of the screen's list. */
  checkFilterChanges?: (groups: Groups, sortOption?: ProductSortOption) => boolean;
}

/** The state of the product filter sheet while it is open. */
export function useProductFilter({
  translate,
  selectedProductFilters = [],
  sortOptionValue,
  permission,
  sortingScreenType,
  updateCount,
  handleProductFilterCheckbox,
  handleClearAllOnSelectedFilter,
  getFilteredProductsCount,
  getAppliedFiltersCount,
  checkFilterChanges,
}: ProductFilterInputs) {
  const { getSortOptionAttributes } = SortOptionAttributes(translate);
  const sortOptionArr = getSortOptionAttributes(permission, sortingScreenType);
  const findOption = (sortType?: string) =>
    sortOptionArr.find((option) => option.sortType === sortType);
  const count = (groups: Groups, before = 0) => getFilteredProductsCount?.(groups) ?? before;

  const open = (before?: { sortType?: string; productsCount: number }) => ({
    updateCount,
    sortType: sortOptionValue ?? before?.sortType,
    productsCount: count(selectedProductFilters, before?.productsCount),
    didAnyChange: false,
  });
  const [draft, setDraft] = useState(() => open());
  if (!Object.is(draft.updateCount, updateCount)) setDraft(open(draft));

  const appliedSortOptionValue = findOption(draft.sortType);
  const hasChanged = (groups: Groups, option?: ProductSortOption) =>
    (checkFilterChanges?.(groups, option) ?? true) || sortOptionValue !== option?.sortType;

  const appliedFilters: AppliedFilter<ProductFilterItem>[] = [
    {
      isSorting: true,
      title: `${readText(translate, 'Sorted_by')}: `,
      value: appliedSortOptionValue?.selectedVal,
    },
    ...getAppliedFilters(selectedProductFilters),
  ];

  return {
    sortOptionArr,
    appliedFilters,
    appliedSortOptionValue,
    productsCount: draft.productsCount,
    didAnyChange: draft.didAnyChange,
    handleSortOption: (option: ProductSortOption) =>
      setDraft({
        ...draft,
        sortType: option.sortType,
        didAnyChange: hasChanged(selectedProductFilters, option),
      }),
    handleProductFilterCheckboxInternal: (parentId: number, item: ProductFilterItem): Groups => {
      const { filterArray, products } = handleProductFilterCheckbox(parentId, item);
      const didAnyChange = hasChanged(filterArray, appliedSortOptionValue);
      setDraft({ ...draft, productsCount: products.length, didAnyChange });
      return filterArray;
    },
    handleClearAllOnSelectedFilterInternal: (): Groups => {
      const { filterArray, sortOptionValue: sortType } = handleClearAllOnSelectedFilter();
      setDraft({
        ...draft,
        sortType: sortType ?? draft.sortType,
        productsCount: count(filterArray, draft.productsCount),
        didAnyChange: hasChanged(filterArray, findOption(sortType)),
      });
      return filterArray;
    },
    getAppliedFiltersCountInternal: (groups: Groups) => getAppliedFiltersCount?.(groups) ?? 0,
  };
}
