import { FilterSelectionBottomSheet } from '#/components/filters/FilterSelectionBottomSheet';
import { useTranslate } from '#/i18n/use-translate';
import type { BrowseSheetProps } from './BrowseSheets';
import { useSelection } from './use-selection';

/** Chooses the target whose products are shown. */
export function TargetFilterModalContainer({ catalog }: BrowseSheetProps) {
  const { Translate } = useTranslate();
  const { params, showList, closeSheet, setTarget } = catalog;
  const { sections, setSections, markedItem, disableButtons, mark, clear } = useSelection();
  return (
    <FilterSelectionBottomSheet
      showModal
      setShowModal={(isVisible) => {
        if (isVisible) return;
        // The sheet has shown the products already; the next one is to mark their target.
        setTarget(markedItem?.id);
        closeSheet();
      }}
      selectedId={params.id}
      filterArray={sections}
      setFilterArray={setSections}
      selectedItem={markedItem}
      handleRadioUpdate={mark}
      disableButtons={disableButtons}
      handleCloseModal={closeSheet}
      handleClearAll={() => {
        clear();
        showList({ selectedTab: '' });
      }}
      Translate={Translate}
    />
  );
}
