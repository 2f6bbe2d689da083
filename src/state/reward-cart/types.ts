import type { CheckoutPoints } from '#/domain/pricing/cart/reward-orders';
import type { RecordId } from '#/types/common';
import type { RewardLineRecord } from '#/types/rewards';

export interface RewardCartLine {
  id: RecordId;
  item: Partial<RewardLineRecord>;
  quantity: number;
}

/** In some countries a store has two balances, and a bag is paid from one of them. */
export interface ZatcaConfig {
  /** The balance that pays; null while neither is sufficient. */
  zatcaType: 'loyalty' | 'engagement' | null;
  /**
   * True when the loyalty points aren't sufficient for the bag; `engagement` is the same for the
   * other balance.
   */
  loyalty: boolean;
  engagement: boolean;
}

/** The rewards that the user has chosen and not ordered yet, with their price in points. Saved. */
export interface RewardCartState {
  /** The store whose points pay for the rewards. */
  storeId?: string;
  rewardsData: RewardCartLine[];
  /** All units of all lines. */
  rewardsCount: number;
  /** The lines with their prices, the highest tax first. */
  cartRewardsData: (RewardLineRecord & { totalPoints: number })[];
  totalCartPoints: CheckoutPoints;
  /** Points left in the balance that pays; undefined before the first change of the bag. */
  remainingPoints?: number;
  /** True when a reward of the bag costs more than the remaining points. */
  showPointsValidation: boolean;
  rewardsExceedingPoints: RewardLineRecord[];
  zatcaConfig: ZatcaConfig;
  /** The bag's reward type: rewards of different types can't be ordered together. */
  rewardCartType?: string;
}
