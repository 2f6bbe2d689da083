import { useState } from 'react';
import type { FilterUpdate } from '#/components/filters/filter-sections';
import type { FilterElement } from '#/constants';
import { bothOff, resetExpanded } from '#/hooks/ui/multi-filter';
import { changeHistorySection, getSheetButtons } from './history-filters';

interface OrderFilters {
  /** The sections before anybody touches them. */
  createSections: () => FilterElement[];
  /** For the badge of the filter button. */
  countFilters: (sections: readonly FilterElement[]) => number;
  onApply: (sections: FilterElement[], former: FilterElement[]) => void;
  isNewDesign: boolean;
}

/** The filters of a list of orders: as applied, and as they are in the open sheet. */
export function useOrderFilters({
  createSections,
  countFilters,
  onApply,
  isNewDesign,
}: OrderFilters) {
  const [applied, setApplied] = useState(createSections);
  const [filterArray, setFilterArray] = useState(applied);
  const [disableButtons, setDisableButtons] = useState(bothOff);
  const [showFilterModal, setShowFilterModal] = useState(false);
  const badgeCount = countFilters(applied);

  const showSections = (sections: FilterElement[]) => {
    setApplied(sections);
    setFilterArray(sections);
    setShowFilterModal(false);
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
    badgeCount,
    showFilterModal,
    onShowFilterModal: () => {
      setDisableButtons({ clearAll: badgeCount === 0, showResults: true });
      setShowFilterModal(true);
    },
    onCloseFilterModal: () => {
      setFilterArray(applied);
      setShowFilterModal(false);
    },
    onUpdateFilterArray: (update: FilterUpdate) => {
      const sections = changeHistorySection(filterArray, update, isNewDesign);
      setFilterArray(sections);
      setDisableButtons(getSheetButtons(sections));
    },
    onToggleExpand: (index: number) =>
      setFilterArray(
        filterArray.map((section, position) => ({
          ...section,
          expanded: position === index ? !section.expanded : resetExpanded(isNewDesign, section),
        })),
      ),
    onShowResults: () => apply(filterArray),
    onClearAll: () => apply(createSections()),
  };
}
