import { RewardsType } from '#/constants';
import { getRedeemablePointsForReward, type RewardItem } from '#/domain/pricing/rewards';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';
import { useRewardPage } from './use-reward-page';

/** Number of unused vouchers with which a store can't order further ones. */
const maxUnusedVouchers = 10;

/** Checks whether the store can order this reward, and returns the reasons if it can't. */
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
  const isLimitReached =
    reward.rewardType.toLowerCase() === RewardsType.TrevaloVoucher &&
    unusedTrevalovouchers >= maxUnusedVouchers;
  const isBagEmpty = bag.cartRewards.length === 0;
  return {
    ...page,
    unusedTrevalovouchers,
    // The points for a reward in the bag are already subtracted. The bag itself shows if there are
    // enough for another one.
    isShortOfPoints: !isAffordable && !isInBag,
    isLimitReached,
    // If the bag is empty, the notice on the page says what is missing.
    isAddDisabled:
      !reward.inStock || isOtherKind || isLimitReached || (isBagEmpty && !isAffordable),
    /** If points are missing, only opens the bag, which says so. */
    handleAddToBag: () => {
      if (isBagOpen()) return;
      const canTryToAdd = isAffordable || (!isBagEmpty && !bag.showPointsValidation);
      if (canTryToAdd && !isTakenBonus) page.addToBag();
      else page.toggleBag();
    },
  };
}
