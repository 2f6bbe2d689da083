import { useEffect, useEffectEvent } from 'react';
import { GetCartRewards, GetCheckoutRewardPoints } from '#/domain/pricing/cart/reward-orders';
import { useReward } from '#/hooks/rewards/use-reward';
import { selectBagBalance } from '#/state/cart/reserved-rewards';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

/** The rewards of the bag with what they take in points and cash. */
export function useCheckoutRewards() {
  const { getAllRewards, topUpPaymentConfig } = useReward();
  const storeId = useAppSelector(selectStoreId);
  const lines = useAppSelector((state) => state.rewardCart.rewardsData);
  const balance = useAppSelector(selectBagBalance);

  // What a point is worth comes with the catalogue, which a page that was loaded anew doesn't have.
  const { enabled = false, pointsPerCurrencyUnit } = topUpPaymentConfig;
  const isPriced = !enabled || pointsPerCurrencyUnit !== undefined;
  const load = useEffectEvent(() => void getAllRewards());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has a catalogue of its own
  useEffect(() => {
    if (!isPriced) load();
  }, [isPriced, storeId]);

  const cartRewards = GetCartRewards(lines);
  const totals = GetCheckoutRewardPoints(
    cartRewards,
    { ...topUpPaymentConfig, enabled: enabled && isPriced },
    balance,
  );
  return {
    cartRewards,
    isPriced,
    totalCheckoutPoints: totals.points,
    totalTopUpAmount: totals.totalTopUpAmount,
    topUpPaymentConfig,
  };
}

export type CheckoutRewards = ReturnType<typeof useCheckoutRewards>;
