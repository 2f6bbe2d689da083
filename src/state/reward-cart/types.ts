import type { RewardLineRecord } from '#/domain/pricing/types';

/** The rewards that a store has chosen and not ordered yet. Saved. */
export interface RewardCartState {
  rewardsData: RewardLineRecord[];
  /** All units of all lines. */
  rewardsCount: number;
}
