import { useRef, useState } from 'react';
import { PRODUCT_TAB_TYPE, resetFilters } from '#/constants';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import type { ScreenParams } from '#/hooks/navigation/screen-params';
import type { ScreenProps } from '#/hooks/navigation/types';
import { startStopwatch } from '#/utils/stopwatch';
import { type BrowseFilters, type BrowseParams, readFilters } from './browse-params';
import { countFilters, type FilterTab } from './use-product-filter-tabs';
import { useSuggestedProviders } from './use-suggested-providers';

const { FILTER, EASY, PROMOTION, TARGET, SORT } = PRODUCT_TAB_TYPE;

/** Milliseconds in which a second press on the tabs is ignored as accidental. */
const doublePressMs = 100;

interface BrowseCatalogInput extends ScreenProps {
  config: ProductSettings;
}

/** State of the browse screen and of the sheet that is open over it. */
export function useNewBrowseCatalog({ route, navigation, config }: BrowseCatalogInput) {
  const { featureFlags, methods } = config;
  const params: ScreenParams['BrowseCatalog'] = route.params ?? {};
  const finalFilters = readFilters(params, featureFlags.isNewDesignEnabledMexico);
  const [openSheet, setOpenSheet] = useState<FilterTab>();
  const hasProviders = useSuggestedProviders().length > 0;
  const getPressAge = useRef<() => number>(undefined);

  /** Shows another list. Of the user's selection only the order is kept. */
  const showList = (list: BrowseParams) =>
    navigation.setParams({
      id: null,
      productList: null,
      filters: { ...resetFilters, sortBy: finalFilters.sortBy },
      ...list,
    });

  /**
   * Returns true if a press on this tab opens a sheet. Two of the tabs only do so while their own
   * list is shown.
   */
  const opensSheet = (tab: FilterTab) => {
    if (tab === FILTER || tab === TARGET || tab === SORT) return true;
    if (tab !== params.selectedTab) return false;
    return (
      tab === PROMOTION || (tab === EASY && featureFlags.enableSOCategoriesFilter && hasProviders)
    );
  };

  const handleClickOnFilterTab = (tab: FilterTab) => {
    if ((getPressAge.current?.() ?? doublePressMs) < doublePressMs) return;
    getPressAge.current = startStopwatch();
    if (tab !== SORT && methods.handleValidateUnsavedChanges()) return;
    if (opensSheet(tab)) setOpenSheet(tab);
    else if (tab !== SORT) showList({ selectedTab: tab });
  };

  return {
    params,
    finalFilters,
    openSheet,
    closeSheet: () => setOpenSheet(undefined),
    showList,
    handleClickOnFilterTab,
    handleSaveFinalFilters: (filters: BrowseFilters) =>
      showList({ selectedTab: countFilters(filters) > 0 ? FILTER : '', filters }),
    handleSort: (sortBy: BrowseFilters['sortBy']) =>
      navigation.setParams({ filters: { ...finalFilters, sortBy } }),
    handleClearAllClick: () => showList({ selectedTab: '', provider: '' }),
  };
}

export type BrowseCatalog = ReturnType<typeof useNewBrowseCatalog>;
