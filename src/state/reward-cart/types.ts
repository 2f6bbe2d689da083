import type { CheckoutPoints } from '#/domain/pricing/cart/reward-orders';
import type { ProductText, RecordId, RewardLineRecord } from '#/domain/pricing/types';

export interface RewardCartLine {
  id: RecordId;
  item: Partial<RewardLineRecord>;
  quantity: number;
}

/** Some countries keep two balances for a store, and a bag is paid from one of them. */
export interface ZatcaConfig {
  /** The balance that pays; null as long as none can. */
  zatcaType: 'loyalty' | 'engagement' | null;
  /** Whether the loyalty points can't pay for the bag; `engagement` says the same of the other balance. */
  loyalty: boolean;
  engagement: boolean;
}

/** What a newer catalogue has changed in the bag, which the user has yet to hear. */
export interface BagNews {
  id: RecordId;
  title?: ProductText;
  /** What one costs from now on; absent when the reward has left the bag. */
  points?: number;
}

/** The rewards that a store has chosen and not ordered yet, and what they take of its points. Saved. */
export interface RewardCartState {
  rewardsData: RewardCartLine[];
  /** All units of all lines. */
  rewardsCount: number;
  /** The lines with what they cost, the highest taxed ones first. */
  cartRewardsData: (RewardLineRecord & { totalPoints: number })[];
  totalCartPoints: CheckoutPoints;
  /** Points left of the balance that pays; unknown before the first change of the bag. */
  remainingPoints?: number;
  /** Whether some reward of the bag costs more than the remaining points. */
  showPointsValidation: boolean;
  rewardsExceedingPoints: RewardLineRecord[];
  zatcaConfig: ZatcaConfig;
  /** A bag holds one kind of reward. */
  rewardCartType?: string;
  news?: BagNews[];
}
