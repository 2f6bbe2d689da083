import { useState } from 'react';
import { type FilterListItem, RewardView } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useMultiFilter } from '#/hooks/ui/use-multi-filter';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';
import { sectionOrders } from '../points-history/use-points-filter';

/**
 * Returns the types of rewards that the store can select, if it has several. They are collected,
 * because a page may only name its own types.
 */
function useKinds(): FilterListItem[] {
  const { translateTo } = useTranslate();
  const storeId = useAppSelector(selectStoreId);
  const named = useAppSelector(({ order }) => order.rewardTypes) ?? [];
  const count = useAppSelector(({ order }) => order.rewardTypeCount);
  const [known, setKnown] = useState<{ storeId?: string; names: readonly string[] }>({ names: [] });
  const names = known.storeId === storeId ? known.names : [];
  const added = named.filter((name) => !names.includes(name));
  if (added.length > 0) setKnown({ storeId, names: [...names, ...added] });
  if (count < 2) return [];
  return names.map((name) => ({
    id: name,
    title: translateTo(`${RewardView.reward_type}${name}`) || name,
    filterType: name,
    isSelected: false,
    chipTitle: '',
    chipCloseIcon: true,
  }));
}

/**
 * State of the filter sheet for claimed rewards. Rewards that are loaded are filtered on the
 * device.
 */
export function useRewardsFilter() {
  const { CalendarTranslation } = useTranslate();
  const { getVersionedValue } = useGBFeatureFlagHook();
  const kinds = useKinds();
  const sheet = useMultiFilter({
    translate: CalendarTranslation,
    isFilterForRewards: true,
    isDynamicCheckBoxList: true,
    checkBoxList: kinds,
    checkbox: { enabled: kinds.length > 0 },
    orderArr: getVersionedValue<readonly string[]>(sectionOrders) ?? [],
  });
  const { backupFilterArray: backup, filterArray, handleShowFilterModal, setFilterArray } = sheet;
  const [applied, setApplied] = useState(filterArray);

  return {
    ...sheet,
    /** The active filters of the list; the open sheet may contain others. */
    applied,
    onShowResults: () => {
      if (backup.length > 0) sheet.updateBadgeCount();
      sheet.setBackupFilterArray(filterArray);
      handleShowFilterModal(false);
      setApplied(filterArray);
    },
    onCloseFilterModal: () => {
      if (backup.length > 0) setFilterArray(backup);
      handleShowFilterModal(false);
    },
    /** Shows all rewards at once, in their original order. */
    onClearAll: () => {
      sheet.onClearAll();
      setApplied([]);
    },
  };
}
