import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';
import { widthPercent } from '#/utils/viewport';
import { MultiFilterBottomSheet } from './MultiFilterBottomSheet';
import { type SortProductFilterInputs, useSortProductFilter } from './use-sort-product-filter';

export interface SortProductFilterHandle {
  handleShowSortModal: () => void;
  /** Goes back to the first sort order, without a call of `setAppliedFilters`. */
  resetSortFilterArray: () => void;
}

interface SortProductFilterProps extends SortProductFilterInputs {
  ref?: Ref<SortProductFilterHandle>;
}

/** The sort sheet of a product list. The screen opens it and gets the order that was applied. */
export function SortProductFilter({ ref, setAppliedFilters }: SortProductFilterProps) {
  const {
    Translate,
    showSortFilter,
    sortFilterArray,
    handleShowSortModal,
    handleCloseSortModal,
    resetSortFilterArray,
    onUpdateSortFilterArray,
    onApplySortResults,
  } = useSortProductFilter({ setAppliedFilters });
  useImperativeHandle(ref, () => ({ handleShowSortModal, resetSortFilterArray }));

  return (
    showSortFilter && (
      <MultiFilterBottomSheet
        visible
        title={Translate.ProductCatalogue_SortBy}
        showButtonTitle={Translate.ProductCatalogue_Apply}
        filterArray={sortFilterArray}
        updateFilterArray={onUpdateSortFilterArray}
        onShowResult={onApplySortResults}
        onCloseFilterModal={handleCloseSortModal}
        showAccordion={false}
        isHideClearAllButton
        buttonStyle={styles.wide}
        submitButtonStyle={styles.apply}
      />
    )
  );
}

const styles = StyleSheet.create({
  wide: { width: widthPercent(90) },
  apply: { flex: 1 },
});
