import { MultiFilterBottomSheet } from '#/components/filters/MultiFilterBottomSheet';
import type { FilterElement } from '#/constants';
import type { FilterUpdate } from '#/hooks/ui/multi-filter';
import { heightPercent } from '#/utils/viewport';
import { getSelectionButtonProps } from '../selection-sections';
import {
  type TargetSelectionInputs,
  useFilterSelectionBottomSheet,
} from '../use-filter-selection-bottom-sheet';

interface FilterSelectionBottomSheetProps extends TargetSelectionInputs {
  showModal: boolean;
  filterArray: readonly FilterElement[];
  handleRadioUpdate: (update: FilterUpdate) => void;
  /** True for a button that is off. */
  disableButtons: { clearAll: boolean; showResults: boolean };
  handleCloseModal: () => void;
  handleClearAll: () => void;
}

/** Filters the catalogue by one target. The parent screen keeps the sections and the selection. */
export function FilterSelectionBottomSheet({
  showModal,
  filterArray,
  handleRadioUpdate,
  disableButtons,
  handleCloseModal,
  handleClearAll,
  ...inputs
}: FilterSelectionBottomSheetProps) {
  const { Translate } = inputs;
  const { onApplyResults } = useFilterSelectionBottomSheet(inputs);
  return (
    <MultiFilterBottomSheet
      visible={showModal}
      title={Translate.Product_filter_title}
      showButtonTitle={Translate.Product_apply_filter}
      clearButtonTitle={Translate.Product_clear_filter}
      filterArray={filterArray}
      updateFilterArray={handleRadioUpdate}
      onShowResult={onApplyResults}
      onClearAll={handleClearAll}
      onCloseFilterModal={handleCloseModal}
      // A press beside the sheet doesn't close it.
      onBackdropPress={false}
      showAccordion={false}
      wrapperContainerStyle={{ maxHeight: heightPercent(92) }}
      {...getSelectionButtonProps(disableButtons)}
    />
  );
}
