import type { RewardQuery } from '#/api/endpoints/rewards';
import { allRewardsQuery } from '#/constants';
import { sortRewardsByState } from '#/domain/pricing/rewards';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useAwaitedLoad } from '#/hooks/stores/use-awaited-load';
import { useCreditHold } from '#/hooks/stores/use-credit-hold';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { isLoadedOrLoading } from '#/state/loads/reducer';
import { toggleBottomSheetModal } from '#/state/reward/reducer';
import { useCommonReward } from './use-common-reward';
import { useReward } from './use-reward';

/**
 * Returns the rewards that the store can order for its points, and the data to render them. Loads
 * them with this query if they are missing.
 */
export function useAllRewards(request: RewardQuery = allRewardsQuery) {
  const { dispatch } = useReduxApi();
  const { RedirectToView } = useNavigate();
  const { AllRewardsTranslation, Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { pointFormat } = useCurrencyFormatter();
  const { Config_Zatca_PointsSection: isZatcaEnabled = false } = useFeatureFlagHook();
  const { getAllRewards, getReward } = useReward();
  const { remainingPoints } = useCommonReward();
  const isStatusBlocked = useCreditHold();
  const entries = useAppSelector((state) => state.reward.rewards);
  const visibleBottomSheet = useAppSelector((state) => state.reward.visibleBottomSheet);
  const { loyalty = 0, engagement = 0 } = useAppSelector((state) => state.user.pointsSummary) ?? {};
  const isAwaited = useAwaitedLoad('rewards', () => getAllRewards({ request }));
  const isRequested = useAppSelector((state) => isLoadedOrLoading(state, 'rewards'));

  const shown = isZatcaEnabled ? sortRewardsByState(entries, loyalty, engagement) : entries;
  const rewardsList = shown.map(getReward);
  return {
    rewardsList,
    rewardCount: rewardsList.length,
    isLoading: isAwaited && rewardsList.length === 0,
    hasFailed: !isAwaited && !isRequested && rewardsList.length === 0,
    /** The store's points minus those of the rewards in the bag. */
    remainingPoints,
    loyaltyPoints: loyalty,
    engagementPoints: engagement,
    isZatcaEnabled,
    pointFormat,
    visibleBottomSheet,
    handleBottomSheetToggle: () => {
      dispatch(toggleBottomSheetModal());
    },
    isStatusBlocked,
    RedirectToView,
    AllRewardsTranslation,
    Translate,
    currentLanguageCode,
  };
}
