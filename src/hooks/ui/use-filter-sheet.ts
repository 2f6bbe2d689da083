import { useState } from 'react';
import type { FilterUpdate } from '#/components/filters/filter-sections';
import type { FilterElement } from '#/constants';
import { bothOff, changeSections, getSheetButtons, toggleSection } from './multi-filter';

interface FilterSheet {
  /** The sections before anybody touches them. */
  createSections: () => FilterElement[];
  /** Number on the badge of the filter button. */
  countFilters: (sections: readonly FilterElement[]) => number;
  /** Whether there is something to clear. Needed where that can be without a badge. */
  canClear?: (sections: readonly FilterElement[]) => boolean;
  /** What clearing leads to: the whole list, with the sheet closed or open, or nothing yet. */
  clearing?: 'closes' | 'staysOpen' | 'waits';
  onApply: (sections: FilterElement[], former: FilterElement[]) => void;
  isNewDesign: boolean;
}

/** The filters of a list that the server narrows: as applied, and as they are in the open sheet. */
export function useFilterSheet({
  createSections,
  countFilters,
  canClear: isClearable,
  clearing = 'closes',
  onApply,
  isNewDesign,
}: FilterSheet) {
  const canClear = isClearable ?? ((sections) => countFilters(sections) > 0);
  const [applied, setApplied] = useState(createSections);
  const [filterArray, setFilterArray] = useState(applied);
  const [disableButtons, setDisableButtons] = useState(bothOff);
  const [showFilterModal, setShowFilterModal] = useState(false);

  const showSections = (sections: FilterElement[]) => {
    setApplied(sections);
    setFilterArray(sections);
  };
  const apply = (sections: FilterElement[]) => {
    showSections(sections);
    onApply(sections, applied);
  };

  return {
    applied,
    showSections,
    filterArray,
    disableButtons,
    badgeCount: countFilters(applied),
    showFilterModal,
    onShowFilterModal: () => {
      setDisableButtons({ clearAll: !canClear(applied), showResults: true });
      setShowFilterModal(true);
    },
    onCloseFilterModal: () => {
      setFilterArray(applied);
      setShowFilterModal(false);
    },
    onUpdateFilterArray: (update: FilterUpdate) => {
      const sections = changeSections(filterArray, update, isNewDesign);
      setFilterArray(sections);
      setDisableButtons(getSheetButtons(sections));
    },
    onToggleExpand: (index: number) =>
      setFilterArray(toggleSection(filterArray, index, isNewDesign)),
    onShowResults: () => {
      setShowFilterModal(false);
      apply(filterArray);
    },
    onClearAll: () => {
      const waits = clearing === 'waits';
      setShowFilterModal(clearing !== 'closes');
      setDisableButtons({ clearAll: true, showResults: !waits });
      if (waits) setFilterArray(createSections());
      else apply(createSections());
    },
  };
}
