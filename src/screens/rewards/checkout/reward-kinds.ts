import { REWARDS_FILTER_TYPE, RewardsType, TurkeyRewardsType } from '#/constants';

/** What an order of one kind of reward has to say. */
export interface KindNeeds {
  /** Goes to a phone number, through a provider. */
  needsReceiver?: boolean;
  /** Whether the reward comes by post. */
  needsAddress?: boolean;
  /** Whether the reward is a payment card, with a format and terms of its own. */
  isCard?: boolean;
}

const needs = new Map<string, KindNeeds>([
  [RewardsType.Cash, { needsReceiver: true }],
  [RewardsType.TangibleProducts, { needsAddress: true }],
  [REWARDS_FILTER_TYPE.VISA_CARDS.toLowerCase(), { isCard: true }],
]);

/** The kind in small letters, since servers write it in small and in large ones. */
export const readKind = (rewardType = '') => rewardType.toLowerCase();

export const getKindNeeds = (rewardType: string | undefined): KindNeeds =>
  needs.get(readKind(rewardType)) ?? {};

const coded: readonly string[] = [
  RewardsType.DigitalCoupon,
  RewardsType.TrevaloVoucher,
  TurkeyRewardsType.DigitalCoupon,
];

/** Whether rewards of this kind bring their codes with the order. */
export const hasCodes = (rewardType: string | undefined) => coded.includes(readKind(rewardType));
