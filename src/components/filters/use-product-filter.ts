import { useState } from 'react';
import { readText, type Texts } from '#/constants';
import { getAppliedFilters } from '#/state/product/filters';
import type { ProductFilterGroup, ProductFilterItem } from '#/state/product/types';
import type { AppliedFilter } from './FilterTag';
import { type ProductSortOption, SortOptionAttributes } from './sort-option-attributes';

type Groups = readonly ProductFilterGroup[];

export interface ProductFilterInputs {
  translate: Texts;
  /** Filter groups, which the screen keeps and brings up to date after each choice. */
  selectedProductFilters?: Groups;
  /** How the screen's list is sorted now. */
  sortOptionValue?: string;
  permission?: string | null;
  sortingScreenType?: string;
  /** When it changes, the open sheet starts again from what the screen has. */
  updateCount?: unknown;
  /** Turns the choice of one value over. Returns the groups and the products as they are then. */
  handleProductFilterCheckbox: (
    parentId: number,
    item: ProductFilterItem,
  ) => { filterArray: Groups; products: readonly unknown[] };
  handleClearAllOnSelectedFilter: () => { filterArray: Groups; sortOptionValue?: string };
  getFilteredProductsCount?: (groups: Groups) => number;
  getAppliedFiltersCount?: (groups: Groups) => number;
  /** Whether the groups differ from what the screen's list is filtered by. */
  checkFilterChanges?: (groups: Groups, sortOption?: ProductSortOption) => boolean;
}

/** What belongs to one opening of the product filter sheet. */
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

  const open = () => ({
    updateCount,
    sortType: sortOptionValue,
    productsCount: count(selectedProductFilters),
    didAnyChange: false,
  });
  const [held, setHeld] = useState(open);
  if (!Object.is(held.updateCount, updateCount)) setHeld(open());

  const appliedSortOptionValue = findOption(held.sortType);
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
    productsCount: held.productsCount,
    didAnyChange: held.didAnyChange,
    handleSortOption: (option: ProductSortOption) =>
      setHeld({
        ...held,
        sortType: option.sortType,
        didAnyChange: hasChanged(selectedProductFilters, option),
      }),
    handleProductFilterCheckboxInternal: (parentId: number, item: ProductFilterItem): Groups => {
      const { filterArray, products } = handleProductFilterCheckbox(parentId, item);
      const didAnyChange = hasChanged(filterArray, appliedSortOptionValue);
      setHeld({ ...held, productsCount: products.length, didAnyChange });
      return filterArray;
    },
    handleClearAllOnSelectedFilterInternal: (): Groups => {
      const { filterArray, sortOptionValue: sortType } = handleClearAllOnSelectedFilter();
      setHeld({
        ...held,
        sortType: sortType ?? held.sortType,
        productsCount: count(filterArray, held.productsCount),
        didAnyChange: hasChanged(filterArray, findOption(sortType)),
      });
      return filterArray;
    },
    getAppliedFiltersCountInternal: (groups: Groups) => getAppliedFiltersCount?.(groups) ?? 0,
  };
}
