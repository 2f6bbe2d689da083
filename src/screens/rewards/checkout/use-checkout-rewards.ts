import { useEffect, useEffectEvent, useState } from 'react';
import { useCommonReward } from '#/hooks/rewards/use-common-reward';
import { useReward } from '#/hooks/rewards/use-reward';
import { useAppStore } from '#/state/hooks';
import { useBagCheck } from '../use-bag-check';

/**
 * The rewards in the bag with their prices in points and cash, and a check if these are still
 * valid.
 */
export function useCheckoutRewards() {
  const { getState } = useAppStore();
  const checkBag = useBagCheck();
  const redemption = useReward();
  const bag = useCommonReward();
  const [hasNewTotal, setNewTotal] = useState(false);
  const { points: totalCheckoutPoints, totalTopUpAmount } = bag.totalCheckoutPoints;

  // The prices may be hours old. A bag without any prices loads them itself.
  const refresh = useEffectEvent(() => {
    if (bag.isPriced) void checkBag();
  });
  useEffect(() => refresh(), []);

  /**
   * Updates the total before an order, so that the store never pays an amount that the page hasn't
   * shown.
   */
  const confirmTotal = async (): Promise<'confirmed' | 'changed' | 'unknown'> => {
    const check = await checkBag();
    if (check === 'unknown') return 'unknown';
    // The rewards are ordered already. Sending the order now finds the earlier one.
    if (check === 'ordered') return 'confirmed';
    const { news, totalCartPoints: now } = getState().rewardCart;
    const isSame = now.points === totalCheckoutPoints && now.totalTopUpAmount === totalTopUpAmount;
    if (news || !isSame) {
      setNewTotal(true);
      return 'changed';
    }
    return redemption.handleRedeemReward(now.points) ? 'confirmed' : 'changed';
  };

  return {
    ...bag,
    totalCheckoutPoints,
    totalTopUpAmount,
    redemption,
    confirmTotal,
    hasNewTotal,
    acceptTotal: () => setNewTotal(false),
  };
}

export type CheckoutRewards = ReturnType<typeof useCheckoutRewards>;
