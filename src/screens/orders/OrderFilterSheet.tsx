import { MultiFilterBottomSheet } from '#/components/filters/MultiFilterBottomSheet';
import { useTranslate } from '#/i18n/use-translate';
import type { useOrderFilters } from './use-order-filters';

interface OrderFilterSheetProps {
  filters: Omit<ReturnType<typeof useOrderFilters>, 'applied' | 'showSections'>;
}

/** In which order and of which time orders are listed. */
export function OrderFilterSheet({ filters }: OrderFilterSheetProps) {
  const { CalendarTranslation, Translate } = useTranslate();
  const { disableButtons } = filters;
  return (
    <MultiFilterBottomSheet
      visible={filters.showFilterModal}
      title={Translate.OrderHistory_Filter_button}
      showButtonTitle={Translate.Sort_apply}
      clearButtonTitle={Translate.EasyOrders_clear_filter}
      filterArray={filters.filterArray}
      updateFilterArray={filters.onUpdateFilterArray}
      translate={CalendarTranslation}
      onClearAll={filters.onClearAll}
      onShowResult={filters.onShowResults}
      onToggleExpand={filters.onToggleExpand}
      onCloseFilterModal={filters.onCloseFilterModal}
      isSubmitDisabled={disableButtons.showResults}
      isClearDisabled={disableButtons.clearAll}
    />
  );
}
