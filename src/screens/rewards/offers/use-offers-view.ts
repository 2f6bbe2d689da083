import { useEffect, useEffectEvent, useState } from 'react';
import type { FilterUpdate } from '#/components/filters/filter-sections';
import { FilterConst, type FilterElement, RewardsType } from '#/constants';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useOffers } from '#/hooks/rewards/use-offers';
import { bothOff } from '#/hooks/ui/multi-filter';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoaded } from '#/state/loads/reducer';
import { getLoyaltyRewardsAction } from '#/state/reward/offers';
import { isDeepEqual } from '#/utils/deep-equal';
import { getLoyaltyFilterTypeObj } from '#/utils/orders/filter-sections';

/** Loads the offers with a code, those without one, or all of them. */
export function useOffersLoad() {
  const { getState } = useAppStore();
  const { dispatchApi } = useReduxApi();
  const [loadsUnderWay, setLoadsUnderWay] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  const load = async (code?: boolean | ''): Promise<void> => {
    setLoadsUnderWay((count) => count + 1);
    await dispatchApi(getLoyaltyRewardsAction, {
      rewardType: RewardsType.Loyalty,
      code,
      plainText: true,
    });
    setFailed(!isLoaded(getState(), 'offers'));
    setLoadsUnderWay((count) => count - 1);
  };
  return { load, isLoading: loadsUnderWay > 0, hasFailed };
}

/** The one that is ticked. Both together are as good as none. */
function readCode(sections: readonly FilterElement[]): boolean | '' {
  const [chosen, other] = sections.flatMap(({ list }) => list.filter((row) => row.isSelected));
  return other || typeof chosen?.filterType !== 'boolean' ? '' : chosen.filterType;
}

const changeRow =
  ({ index, item }: FilterUpdate) =>
  (section: FilterElement, position: number): FilterElement => {
    if (position !== index || section.type !== FilterConst.Checkbox) return section;
    const list = section.list.map((row) =>
      row.id === item?.id ? { ...row, isSelected: !row.isSelected } : row,
    );
    return { ...section, list };
  };

export function useOffersView() {
  const { OffersViewTranslation, Translate } = useTranslate();
  const { createLoyaltyOfferOrder } = useOffers();
  const { isBusy, submit: handleViewCode } = useSubmission(createLoyaltyOfferOrder);
  const { load, isLoading, hasFailed } = useOffersLoad();
  const offers = useAppSelector(
    ({ reward }) => reward.loyaltyRewards.map(({ id }) => id),
    isDeepEqual,
  );

  const createSections = () => [getLoyaltyFilterTypeObj(OffersViewTranslation, Translate, 0)];
  /** As applied, and as they are in the open sheet. */
  const [applied, setApplied] = useState(createSections);
  const [filterArray, setFilterArray] = useState(applied);
  const [disableButtons, setDisableButtons] = useState(bothOff);
  const [showFilterModal, setShowFilterModal] = useState(false);

  const loadFirst = useEffectEvent(() => void load());
  useEffect(() => loadFirst(), []);

  return {
    OffersViewTranslation,
    Translate,
    offers,
    isFiltered: readCode(applied) !== '',
    isLoading: isLoading || isBusy,
    hasFailed: hasFailed && !isLoading,
    reload: () => void load(readCode(applied)),
    handleViewCode,

    filterArray,
    disableButtons,
    showFilterModal,
    onShowFilterModal: () => {
      setDisableButtons({ clearAll: readCode(applied) === '', showResults: true });
      setShowFilterModal(true);
    },
    onCloseFilterModal: () => {
      setFilterArray(applied);
      setShowFilterModal(false);
    },
    onUpdateFilterArray: (update: FilterUpdate) => {
      setFilterArray(filterArray.map(changeRow(update)));
      setDisableButtons({ clearAll: false, showResults: false });
    },
    onToggleExpand: (index: number) =>
      setFilterArray(
        filterArray.map((section, position) => ({
          ...section,
          expanded: position === index && !section.expanded,
        })),
      ),
    onClearAll: () => {
      setFilterArray(createSections());
      setDisableButtons({ clearAll: true, showResults: false });
    },
    onShowResults: () => {
      setApplied(filterArray);
      setShowFilterModal(false);
      void load(readCode(filterArray));
    },
  };
}
