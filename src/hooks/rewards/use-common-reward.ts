import { GetCartRewards, GetCheckoutRewardPoints } from '#/domain/pricing/cart/reward-orders';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { selectBagBalance } from '#/state/cart/reserved-rewards';
import { useAppSelector } from '#/state/hooks';
import { toggleBottomSheetModal } from '#/state/reward/reducer';
import { invokeAsync } from '#/utils/deferred';
import { useTopUpPaymentConfig } from './use-top-up-payment-config';

/** The bag closes before the order comes. */
const closingTime = 500;

/** What the bag is paid from: one of two balances where a store has two. */
function usePayingBalance(total: number): number {
  const { Config_Zatca_PointsSection: isZatcaEnabled } = useFeatureFlagHook();
  const pointsSummary = useAppSelector((state) => state.user.pointsSummary);
  const { rewardsData, zatcaConfig } = useAppSelector((state) => state.rewardCart);
  if (!isZatcaEnabled || rewardsData.length === 0) return total;
  const { zatcaType } = zatcaConfig;
  return Math.floor((zatcaType && pointsSummary?.[zatcaType]) || 0);
}

/** The bag as its owner sees it: what it takes, what it leaves, and the way to order it. */
export function useCommonReward() {
  const { dispatch } = useReduxApi();
  const { RedirectToView } = useNavigate();
  const topUpPaymentConfig = useTopUpPaymentConfig();
  const rewardsData = useAppSelector((state) => state.rewardCart.rewardsData);
  const balance = useAppSelector(selectBagBalance);
  const payingBalance = usePayingBalance(balance);

  const rewards = GetCartRewards(rewardsData);
  const totalCheckoutPoints = GetCheckoutRewardPoints(rewards, topUpPaymentConfig, balance);
  const { points } = totalCheckoutPoints;
  const remainingPoints = payingBalance > 0 ? payingBalance - points : payingBalance;
  const isOneTooDear = rewards.some((reward) => reward.points > remainingPoints);

  const { submit: handleCheckout } = useSubmission(async () => {
    dispatch(toggleBottomSheetModal());
    await new Promise<void>((resolve) => invokeAsync(resolve, closingTime));
    RedirectToView(views.placeRewardOrder);
  });

  return {
    cartRewards: rewards.map((reward) => ({ ...reward, totalPoints: points })),
    totalCheckoutPoints,
    remainingPoints,
    showPointsValidation: balance > 0 && isOneTooDear && !topUpPaymentConfig.enabled,
    handleCheckout,
  };
}
