import { RewardsType } from '#/constants';
import { GetCartRewards, GetCheckoutRewardPoints } from '#/domain/pricing/cart/reward-orders';
import type { RewardItem } from '#/domain/pricing/rewards';
import type { RecordId, RewardLineRecord, TopUpPaymentConfig } from '#/domain/pricing/types';
import { toNumber } from '#/utils/decimals';
import type { PointsSummary } from '../store/types';
import type { BagNews, RewardCartLine, RewardCartState, ZatcaConfig } from './types';

/** What the store can pay with. */
export interface BagPayment {
  topUpPaymentConfig?: TopUpPaymentConfig;
  totalRewardPoints?: number;
  pointsSummary?: PointsSummary;
  /** The country keeps two balances. */
  isZatcaEnabled?: boolean;
}

export interface BagChange extends BagPayment {
  id: RecordId;
  item?: Partial<RewardLineRecord>;
  /** 0 takes the reward out. */
  quantity?: number;
  /** Adds one reward to those in the bag, whatever `quantity` says. */
  isAdd?: boolean;
}

export const emptyBag: RewardCartState = {
  rewardsData: [],
  rewardsCount: 0,
  cartRewardsData: [],
  totalCartPoints: { points: 0, totalTopUpAmount: 0, totalAmountDisplay: '' },
  showPointsValidation: false,
  rewardsExceedingPoints: [],
  zatcaConfig: { zatcaType: null, loyalty: false, engagement: false },
};

export const countRewards = (lines: readonly RewardCartLine[]) =>
  lines.reduce((count, { quantity }) => count + quantity, 0);

/** The user's choice stays, even where that balance no longer suffices. */
function chooseBalance(
  reward: RewardLineRecord | undefined,
  points: number,
  { loyalty = 0, engagement = 0 }: PointsSummary,
  chosen: ZatcaConfig['zatcaType'],
): ZatcaConfig {
  const canLoyaltyPay = Boolean(reward?.isLoyalty) && loyalty >= points;
  const canEngagementPay = Boolean(reward?.isEngagement) && engagement >= points;
  const payable = canLoyaltyPay ? 'loyalty' : canEngagementPay ? 'engagement' : null;
  return {
    zatcaType: chosen ?? payable,
    loyalty: !canLoyaltyPay,
    engagement: !canEngagementPay,
  };
}

const isBonus = ({ item }: RewardCartLine) =>
  item.rewardType?.toLowerCase() === RewardsType.BonusProducts;

/** A bonus joins rewards of any kind, and they join it. */
const findKind = (lines: readonly RewardCartLine[]) =>
  (lines.find((line) => !isBonus(line)) ?? lines[0])?.item.rewardType;

type Bag = Pick<RewardCartState, 'news' | 'rewardsData' | 'zatcaConfig'>;

/**
 * All that follows from the lines of a bag. The points and the rate may have changed since it was last
 * filled: whoever shows or orders it asks here, with what the store has now.
 */
export function workOutBag(
  { news, rewardsData, zatcaConfig: choice }: Bag,
  { topUpPaymentConfig, totalRewardPoints = 0, pointsSummary = {}, isZatcaEnabled }: BagPayment,
): RewardCartState {
  if (rewardsData.length === 0) {
    const zatcaConfig = { ...choice, zatcaType: null };
    return { ...emptyBag, remainingPoints: totalRewardPoints, zatcaConfig, news };
  }
  const rewards = GetCartRewards(rewardsData);
  const totalCartPoints = GetCheckoutRewardPoints(rewards, topUpPaymentConfig, totalRewardPoints);
  const { points } = totalCartPoints;
  const zatcaConfig = isZatcaEnabled
    ? chooseBalance(rewards[0], points, pointsSummary, choice.zatcaType)
    : choice;
  const { zatcaType } = zatcaConfig;
  const balance = isZatcaEnabled ? (zatcaType && pointsSummary[zatcaType]) || 0 : totalRewardPoints;
  const isPaid = totalRewardPoints !== 0 && (!isZatcaEnabled || zatcaType !== null);
  const remainingPoints = Math.floor(isPaid ? balance - points : balance);
  const rewardsExceedingPoints =
    totalRewardPoints === 0 ? [] : rewards.filter((reward) => reward.points > remainingPoints);
  return {
    rewardsData,
    rewardsCount: countRewards(rewardsData),
    cartRewardsData: rewards.map((reward) => ({ ...reward, totalPoints: points })),
    totalCartPoints,
    remainingPoints,
    showPointsValidation: rewardsExceedingPoints.length > 0 && !topUpPaymentConfig?.enabled,
    rewardsExceedingPoints,
    zatcaConfig,
    rewardCartType: findKind(rewardsData),
    news,
  };
}

export function handleCart(
  bag: Bag,
  { id, item = {}, quantity = 0, isAdd = false, ...payment }: BagChange,
): RewardCartState {
  const lines = bag.rewardsData;
  const held = lines.find((line) => line.id === id);
  const wanted = isAdd && held ? held.quantity + 1 : quantity;
  const changed = held
    ? lines.map((line) => (line.id === id ? { ...line, quantity: wanted } : line))
    : [...lines, { id, item, quantity: wanted }];
  const rewardsData = changed.filter((line) => line.quantity > 0);
  return workOutBag({ ...bag, rewardsData }, payment);
}

/** The bag paid from the other balance. It may be small: one unit of each reward stays. */
export function refreshCartValuesOnZatcaSwitch(
  { rewardsData, zatcaConfig, news }: Bag,
  { zatcaType, ...payment }: BagPayment & Pick<ZatcaConfig, 'zatcaType'>,
): RewardCartState {
  const lines = rewardsData.map((line) => ({ ...line, quantity: 1 }));
  return workOutBag(
    { rewardsData: lines, zatcaConfig: { ...zatcaConfig, zatcaType }, news },
    payment,
  );
}

/** The bag as a catalogue has it: each reward as it is today, without those that can't be had. */
export function handleInStockRewards({
  prevCarts = [],
  rewards,
}: {
  prevCarts?: readonly RewardCartLine[];
  rewards: readonly (RewardCartLine['item'] & { inStock?: boolean })[];
}): Pick<RewardCartState, 'rewardsCount' | 'rewardsData'> {
  const available = new Map(
    rewards.filter(({ inStock }) => inStock).map((reward) => [String(reward.id), reward]),
  );
  const rewardsData = prevCarts.flatMap((line) => {
    const item = available.get(String(line.id));
    return item ? [{ ...line, item }] : [];
  });
  return { rewardsData, rewardsCount: countRewards(rewardsData) };
}

/** What a user has to hear: rewards that have left the bag, and those that cost more or less now. */
function compareLines(before: readonly RewardCartLine[], after: readonly RewardCartLine[]) {
  return before.flatMap(({ id, item }): BagNews[] => {
    const { title } = item;
    const now = after.find((line) => line.id === id);
    if (!now) return [{ id, title }];
    const points = toNumber(now.item.points);
    return points === toNumber(item.points) ? [] : [{ id, title, points }];
  });
}

export interface BagRenewal extends BagPayment {
  rewards: readonly RewardItem[];
  /** Whether this is the whole catalogue: a reward that it doesn't have is not to be had. */
  isWhole: boolean;
  /** Whether the whole list of bonuses is there, too: a bonus that it doesn't have is not to be had. */
  hasBonuses: boolean;
}

/** Compares the bag with a catalogue that has just come. What that says nothing of stays as it is. */
export function renewBag(
  bag: Bag,
  { hasBonuses, isWhole, rewards, ...payment }: BagRenewal,
): RewardCartState {
  const listed = new Set(rewards.map(({ id }) => String(id)));
  const untold = bag.rewardsData
    .filter((line) => !listed.has(String(line.id)) && !(isBonus(line) ? hasBonuses : isWhole))
    .map(({ id, item }) => ({ ...item, id, inStock: true }));
  const { rewardsData } = handleInStockRewards({
    prevCarts: bag.rewardsData,
    rewards: [...rewards, ...untold],
  });
  const fresh = compareLines(bag.rewardsData, rewardsData);
  const older = (bag.news ?? []).filter((one) => !fresh.some(({ id }) => id === one.id));
  const news = [...older, ...fresh];
  return workOutBag({ ...bag, rewardsData, news: news.length > 0 ? news : undefined }, payment);
}
