import { useEffect, useEffectEvent, useState } from 'react';
import { useCommonReward } from '#/hooks/rewards/use-common-reward';
import { useReward } from '#/hooks/rewards/use-reward';
import { useAppStore } from '#/state/hooks';
import { useBagCheck } from '../use-bag-check';

/** The rewards of the bag with what they take in points and cash, and whether that still holds. */
export function useCheckoutRewards() {
  const { getState } = useAppStore();
  const checkBag = useBagCheck();
  const block = useReward();
  const bag = useCommonReward();
  const [hasNewTotal, setNewTotal] = useState(false);
  const { points: totalCheckoutPoints, totalTopUpAmount } = bag.totalCheckoutPoints;

  // The catalogue may be hours old. What has no prices at all asks for them by itself.
  const refresh = useEffectEvent(() => {
    if (bag.isPriced) void checkBag();
  });
  useEffect(() => refresh(), []);

  /** Renews the total before an order, so that nothing is taken that the page hasn't named before. */
  const confirmTotal = async (): Promise<'confirmed' | 'changed' | 'unknown'> => {
    const check = await checkBag();
    if (check === 'unknown') return 'unknown';
    // The order that is sent now finds the earlier one.
    if (check === 'ordered') return 'confirmed';
    const { news, totalCartPoints: now } = getState().rewardCart;
    const isSame = now.points === totalCheckoutPoints && now.totalTopUpAmount === totalTopUpAmount;
    if (news || !isSame) {
      setNewTotal(true);
      return 'changed';
    }
    return block.handleRedeemReward(now.points) ? 'confirmed' : 'changed';
  };

  return {
    ...bag,
    totalCheckoutPoints,
    totalTopUpAmount,
    block,
    confirmTotal,
    hasNewTotal,
    acceptTotal: () => setNewTotal(false),
  };
}

export type CheckoutRewards = ReturnType<typeof useCheckoutRewards>;
