import { useEffect, useEffectEvent, useState } from 'react';
import type { FilterElement } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import type { FilterUpdate } from './multi-filter';
import {
  allButtonsDisabled,
  badgeCountCalculation,
  changeSection,
  changeSections,
  createSections,
  type FilterChange,
  type FilterSettings,
  getSheetButtons,
  orderSections,
  replaceCheckBoxes,
  resetAllFilters,
  resetFiltersToDefault,
  toggleSection,
  updateCalendarElementWithSelection,
} from './multi-filter';

interface MultiFilterProps extends FilterSettings {
  /** True if a new list of check boxes replaces the old one. */
  isDynamicCheckBoxList?: boolean;
  /** Kinds of sections, from the top. */
  orderArr?: readonly string[];
}

/**
 * Keeps the sections of a filter sheet with the current selection, and those that were applied
 * last.
 */
export function useMultiFilter({
  isDynamicCheckBoxList = false,
  orderArr = [],
  ...settings
}: MultiFilterProps) {
  const { isNewDesignEnabled: isNew } = useGBFeatureFlagHook();
  const { currentLanguageCode } = useLanguage();
  const defaults = createSections(settings, isNew);
  const [filterArray, setFilterArray] = useState(() => orderSections(defaults, orderArr));
  const [backupFilterArray, setBackupFilterArray] = useState<FilterElement[]>([]);
  const [disableButtons, setDisableButtons] = useState(allButtonsDisabled);
  const [badgeCount, setBadgeCount] = useState(0);
  const [showFilterModal, handleShowFilterModal] = useState(false);

  /** Changes both the shown sections and the applied ones, to which the user can return. */
  const changeBoth = (change: (sections: FilterElement[]) => FilterElement[]) => {
    setFilterArray(change);
    setBackupFilterArray(change);
  };
  const translateSections = useEffectEvent(() =>
    changeBoth((sections) => resetFiltersToDefault(sections, defaults)),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: translates again when the language changes
  useEffect(() => translateSections(), [currentLanguageCode]);

  const { checkBoxList = [] } = settings;
  // Callers create a new list on every render, so its content is compared.
  const rows = isDynamicCheckBoxList ? JSON.stringify(checkBoxList) : '';
  const takeRows = useEffectEvent(() =>
    changeBoth((sections) => replaceCheckBoxes(sections, checkBoxList)),
  );
  useEffect(() => {
    if (rows) takeRows();
  }, [rows]);

  return {
    filterArray,
    setFilterArray,
    disableButtons,
    setDisableButtons,
    backupFilterArray,
    setBackupFilterArray,
    badgeCount,
    updateBadgeCount: () => setBadgeCount(badgeCountCalculation(filterArray)),
    showFilterModal,
    handleShowFilterModal,
    onShowFilterModal: () => {
      if (backupFilterArray.length > 0) setDisableButtons({ clearAll: false, showResults: true });
      handleShowFilterModal(true);
      if (isNew) {
        setFilterArray(filterArray.map((section) => ({ ...section, expanded: false })));
      }
    },
    onUpdateFilterArray: (update: FilterUpdate) => {
      const sections = changeSections(filterArray, update, isNew);
      setFilterArray(sections);
      setDisableButtons(getSheetButtons(sections));
      if (backupFilterArray.length === 0) setBackupFilterArray(filterArray);
    },
    onToggleExpand: (index: number) => setFilterArray(toggleSection(filterArray, index, isNew)),
    onClearAll: () => {
      const { calendar } = settings;
      const resetCalendar = (element: FilterElement) =>
        updateCalendarElementWithSelection(
          element,
          typeof calendar?.selected === 'number',
          calendar,
          element.list,
        );
      const { checkbox, switchButton } = defaults;
      setFilterArray(resetAllFilters(filterArray, isNew, resetCalendar, checkbox, switchButton));
      setBadgeCount(0);
      setDisableButtons(allButtonsDisabled);
      setBackupFilterArray([]);
    },
    /** Returns the changed section without modifying the original. */
    handleUpdateItem: (change: FilterChange) => changeSection(change, isNew),
  };
}
