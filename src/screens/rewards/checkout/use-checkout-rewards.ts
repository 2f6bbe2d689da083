import { useEffect, useEffectEvent } from 'react';
import { useCommonReward } from '#/hooks/rewards/use-common-reward';
import { useReward } from '#/hooks/rewards/use-reward';
import { useBagCheck } from '../use-bag-check';

/** The rewards in the bag with their prices in points and cash. */
export function useCheckoutRewards() {
  const checkBag = useBagCheck();
  const redemption = useReward();
  const bag = useCommonReward();
  const { points: totalCheckoutPoints, totalTopUpAmount } = bag.totalCheckoutPoints;

  // The prices may be hours old. A bag without any prices loads them itself.
  const refresh = useEffectEvent(() => {
    if (bag.isPriced) void checkBag();
  });
  useEffect(() => refresh(), []);

  return { ...bag, totalCheckoutPoints, totalTopUpAmount, redemption };
}

export type CheckoutRewards = ReturnType<typeof useCheckoutRewards>;
