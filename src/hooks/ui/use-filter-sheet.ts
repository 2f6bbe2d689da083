import { useState } from 'react';
import type { FilterElement } from '#/constants';
import type { FilterUpdate } from './multi-filter';
import { allButtonsDisabled, changeSections, getSheetButtons, toggleSection } from './multi-filter';

interface FilterSheet {
  /** Returns the sections in their initial state. */
  createSections: () => FilterElement[];
  /** Number on the badge of the filter button. */
  countFilters: (sections: readonly FilterElement[]) => number;
  /**
   * Returns true if there is something to clear. Only needed if that is possible without a badge.
   */
  canClear?: (sections: readonly FilterElement[]) => boolean;
  /** "Clear all" leaves the sheet open. It `applies` at once, or `waits` for "Apply". */
  clearing?: 'applies' | 'waits';
  onApply: (sections: FilterElement[], previous: FilterElement[]) => void;
  isNewDesign: boolean;
}

/** The filters of a list that the server filters: the applied ones, and those in the open sheet. */
export function useFilterSheet({
  createSections,
  countFilters,
  canClear: isClearable,
  clearing = 'applies',
  onApply,
  isNewDesign,
}: FilterSheet) {
  const canClear = isClearable ?? ((sections) => countFilters(sections) > 0);
  const [applied, setApplied] = useState(createSections);
  const [filterArray, setFilterArray] = useState(applied);
  const [disableButtons, setDisableButtons] = useState(allButtonsDisabled);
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
    // In both designs only one section is expanded.
    onToggleExpand: (index: number) => setFilterArray(toggleSection(filterArray, index, false)),
    onShowResults: () => {
      setShowFilterModal(false);
      apply(filterArray.map((section) => ({ ...section, expanded: false })));
    },
    onClearAll: () => {
      const waits = clearing === 'waits';
      setDisableButtons({ clearAll: true, showResults: !waits });
      if (waits) setFilterArray(createSections());
      else apply(createSections());
    },
  };
}
