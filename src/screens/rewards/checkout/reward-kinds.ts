import { REWARDS_FILTER_TYPE, RewardsType, TurkeyRewardsType } from '#/constants';

/** What an order of one kind of reward has to say. */
export interface KindNeeds {
  /** Goes to a phone number, through a provider. */
  needsReceiver?: boolean;
  /** Comes by post. */
  needsAddress?: boolean;
  /** A payment card, with a format and terms of its own. */
  isCard?: boolean;
}

const needs = new Map<string, KindNeeds>([
  [RewardsType.Cash, { needsReceiver: true }],
  [RewardsType.TangibleProducts, { needsAddress: true }],
  [REWARDS_FILTER_TYPE.VISA_CARDS.toLowerCase(), { isCard: true }],
]);

/** Kinds are written in small and in large letters. */
export const readKind = (rewardType = '') => rewardType.toLowerCase();

export const getKindNeeds = (rewardType: string | undefined): KindNeeds =>
  needs.get(readKind(rewardType)) ?? {};

const coded: readonly string[] = [
  RewardsType.DigitalCoupon,
  RewardsType.TrevaloVoucher,
  TurkeyRewardsType.DigitalCoupon,
];

/** Kinds whose codes come with the order. */
export const hasCodes = (rewardType: string | undefined) => coded.includes(readKind(rewardType));
