import { GetCartRewards, GetCheckoutRewardPoints } from '#/domain/pricing/cart/reward-orders';
import { useTopUpPaymentConfig } from '#/hooks/rewards/use-top-up-payment-config';
import { selectReservedBag } from '#/state/cart/reserved-rewards';
import { useAppSelector } from '#/state/hooks';

/** The rewards of the bag with what they take in points and cash. */
export function useCheckoutRewards() {
  const topUpPaymentConfig = useTopUpPaymentConfig();
  const lines = useAppSelector((state) => state.rewardCart.rewardsData);
  const points = useAppSelector((state) => state.user.userRewardPoints);
  // Where the points are taken already, the rest is what it was then.
  const reservedBalance = useAppSelector((state) => selectReservedBag(state)?.balance);
  const cartRewards = GetCartRewards(lines);
  const balance = reservedBalance ?? points;
  const totals = GetCheckoutRewardPoints(cartRewards, topUpPaymentConfig, balance);
  return {
    cartRewards,
    totalCheckoutPoints: totals.points,
    totalTopUpAmount: totals.totalTopUpAmount,
    topUpPaymentConfig,
  };
}

export type CheckoutRewards = ReturnType<typeof useCheckoutRewards>;
