import { useState } from 'react';
import { Text } from '#/components/display/Text';
import { ProductFilter } from '#/components/filters/ProductFilter';
import { SortType } from '#/constants';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import {
  CheckFilterChanges,
  clearSelectedFilters,
  filterAllProducts,
  getAppliedFiltersCount,
  getChangedProductFilters,
  getSubCategoryAllFilterData,
} from '#/state/product/filters';
import type { CatalogueProductRecord } from '#/types/products';

const titles = ['Brand', 'Sub-brand', 'Package', 'Size'].map((filterTypeTitle) => ({
  filterTypeTitle,
}));

/** The filter sheet, with the state that a catalogue screen keeps for it. */
export function ProductFilterSample({ products }: { products: readonly CatalogueProductRecord[] }) {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const [isOpen, setOpen] = useState(false);
  const [applied, setApplied] = useState(() => ({
    groups: getSubCategoryAllFilterData(products),
    sortType: SortType.RELEVANCE as string | undefined,
  }));
  const [groups, setGroups] = useState(applied.groups);
  const shown = filterAllProducts(applied.groups, products).length;
  return (
    <>
      <ProductFilter
        translate={Translate}
        currentLanguageCode={currentLanguageCode}
        badgeCount={getAppliedFiltersCount(applied.groups)}
        showFilter={isOpen}
        onFilterButtonClick={() => setOpen(true)}
        onFilterPopupClose={() => {
          setGroups(applied.groups);
          setOpen(false);
        }}
        selectedProductFilters={groups}
        filterTypIdTitleMap={titles}
        sortOptionValue={applied.sortType}
        defaultSortOptionValue={SortType.RELEVANCE}
        handleProductFilterCheckbox={(parentId, item) => {
          const filterArray = getChangedProductFilters(parentId, item, groups);
          setGroups(filterArray);
          return { filterArray, products: filterAllProducts(filterArray, products) };
        }}
        handleClearAllOnSelectedFilter={() => {
          const filterArray = clearSelectedFilters(groups);
          setGroups(filterArray);
          return { filterArray, sortOptionValue: SortType.RELEVANCE };
        }}
        getFilteredProductsCount={(wanted) => filterAllProducts(wanted, products).length}
        getAppliedFiltersCount={getAppliedFiltersCount}
        checkFilterChanges={(wanted) => CheckFilterChanges(wanted, applied.groups)}
        handleShowProducts={(sortType) => {
          setApplied({ groups, sortType });
          setOpen(false);
        }}
      />
      <Text>{`Shown: ${shown} by ${applied.sortType}`}</Text>
    </>
  );
}
