import type { RecordId, RewardLineRecord } from '#/domain/pricing/types';

export interface RewardCartLine {
  id: RecordId;
  item: RewardLineRecord;
  quantity: number;
}

/** The rewards that a store has chosen and not ordered yet. Saved. */
export interface RewardCartState {
  rewardsData: RewardCartLine[];
  /** All units of all lines. */
  rewardsCount: number;
}
