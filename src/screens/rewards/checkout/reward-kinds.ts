import { REWARDS_FILTER_TYPE, RewardsType, TurkeyRewardsType } from '#/constants';

/** The data that an order for one type of reward needs. */
interface RewardRequirements {
  /** True if the reward is sent to a phone number, through its network operator ("vendor"). */
  needsReceiver?: boolean;
  /** True if the reward is sent by post. */
  needsAddress?: boolean;
  /** True if the reward is a payment card, which has its own format and terms. */
  isCard?: boolean;
}

const needs = new Map<string, RewardRequirements>([
  [RewardsType.Cash, { needsReceiver: true }],
  [RewardsType.TangibleProducts, { needsAddress: true }],
  [REWARDS_FILTER_TYPE.VISA_CARDS.toLowerCase(), { isCard: true }],
]);

/** Returns the type in lower case, since servers differ in how they write it. */
export const readKind = (rewardType = '') => rewardType.toLowerCase();

export const getRewardRequirements = (rewardType: string | undefined): RewardRequirements =>
  needs.get(readKind(rewardType)) ?? {};

const coded: readonly string[] = [
  RewardsType.DigitalCoupon,
  RewardsType.TrevaloVoucher,
  TurkeyRewardsType.DigitalCoupon,
];

/** Returns true if the response to an order contains the codes of such a reward. */
export const hasCodes = (rewardType: string | undefined) => coded.includes(readKind(rewardType));
