import type { FilterButtons } from '#/hooks/ui/multi-filter';
import { useTranslate } from '#/i18n/use-translate';
import { MultiFilterBottomSheet, type MultiFilterBottomSheetProps } from './MultiFilterBottomSheet';

type SheetProps = MultiFilterBottomSheetProps;

interface ListFilterSheetProps
  extends Pick<SheetProps, 'title' | 'showButtonTitle' | 'clearButtonTitle' | 'testID'> {
  /** The `filters` object returned by the hook of the list. */
  filters: {
    showFilterModal: boolean;
    filterArray: SheetProps['filterArray'];
    disableButtons: FilterButtons;
    onUpdateFilterArray: SheetProps['updateFilterArray'];
    onToggleExpand: SheetProps['onToggleExpand'];
    onClearAll: () => void;
    onShowResults: () => void;
    onCloseFilterModal: () => void;
  };
}

/** The sheet in which the user sorts and filters a list. */
export function ListFilterSheet({ filters, ...look }: ListFilterSheetProps) {
  const { CalendarTranslation, Translate } = useTranslate();
  const { disableButtons } = filters;
  return (
    <MultiFilterBottomSheet
      visible={filters.showFilterModal}
      title={Translate.OrderHistory_Filter_button}
      showButtonTitle={Translate.Sort_apply}
      clearButtonTitle={Translate.EasyOrders_clear_filter}
      {...look}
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
