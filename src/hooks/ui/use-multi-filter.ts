import { useEffect, useEffectEvent, useState } from 'react';
import type { FilterUpdate } from '#/components/filters/filter-sections';
import type { FilterElement } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import {
  badgeCountCalculation,
  bothOff,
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
  /** A new list of boxes takes the place of the old one. */
  isDynamicCheckBoxList?: boolean;
  /** Kinds of sections, from the top. */
  orderArr?: readonly string[];
}

/** The sections of a filter sheet, with what is ticked in them and what was applied last. */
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
  const [disableButtons, setDisableButtons] = useState(bothOff);
  const [badgeCount, setBadgeCount] = useState(0);
  const [showFilterModal, handleShowFilterModal] = useState(false);

  /** Changes both lists: what the user may go back to has to keep up with what is shown. */
  const changeBoth = (change: (sections: FilterElement[]) => FilterElement[]) => {
    setFilterArray(change);
    setBackupFilterArray(change);
  };
  const translateSections = useEffectEvent(() =>
    changeBoth((sections) => resetFiltersToDefault(sections, defaults)),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the language is what the texts change with
  useEffect(() => translateSections(), [currentLanguageCode]);

  const { checkBoxList = [] } = settings;
  // Callers make the list again on every drawing; only other rows are another list.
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
      setDisableButtons(bothOff);
      setBackupFilterArray([]);
    },
    /** Gives the changed section; the one that was passed stays as it is. */
    handleUpdateItem: (change: FilterChange) => changeSection(change, isNew),
  };
}
