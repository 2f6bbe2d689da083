import { NUMBER, RewardsType } from '#/constants';
import { getRedeemablePointsForReward, type RewardItem } from '#/domain/pricing/rewards';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';
import { useRewardPage } from './use-reward-page';

/** Whether the store can take this reward, and what stands against it. */
export function useRewardDetailView({ rewardItem: reward }: { rewardItem: RewardItem }) {
  const page = useRewardPage(reward);
  const { bag, isBagOpen, isInBag, isOtherKind, isTakenBonus } = page;
  const { Config_Zatca_PointsSection: isZatcaEnabled = false } = useFeatureFlagHook();
  const { loyalty = 0, engagement = 0 } = useAppSelector((state) => state.user.pointsSummary) ?? {};
  const unusedTrevalovouchers = useAppSelector((state) => state.reward.unusedTrevalovouchers ?? 0);

  const redeemablePoints = getRedeemablePointsForReward({
    isZatcaEnabled,
    reward,
    remainingPoints: bag.remainingPoints,
    loyaltyPoints: loyalty,
    engagementPoints: engagement,
  });
  const isAffordable = (reward.points ?? 0) <= redeemablePoints;
  // The header shows both kinds of points as one.
  const isShortOfOneKind =
    isZatcaEnabled && !isAffordable && (reward.points ?? 0) <= loyalty + engagement;
  const isLimitReached =
    reward.rewardType === RewardsType.TrevaloVoucher && unusedTrevalovouchers >= NUMBER.TEN;
  const isBagEmpty = bag.cartRewards.length === 0;
  return {
    ...page,
    unusedTrevalovouchers,
    // The points of a reward in the bag are set aside. Whether there are more for another one, the bag says.
    isShortOfPoints: !isAffordable && !isInBag,
    isShortOfOneKind,
    isLimitReached,
    // Beside an empty bag the notice on the page says what is missing.
    isAddDisabled:
      !reward.inStock || isOtherKind || isLimitReached || (isBagEmpty && !isAffordable),
    /** Where points are missing, the open bag tells so. */
    handleAddToBag: () => {
      if (isBagOpen()) return;
      const mayJoin = isAffordable || (!isBagEmpty && !bag.showPointsValidation);
      if (mayJoin && !isTakenBonus) page.addToBag();
      else page.toggleBag();
    },
  };
}
