import { RewardsType } from '#/constants';
import { GetCartRewards, GetCheckoutRewardPoints } from '#/domain/pricing/cart/reward-orders';
import type { RecordId, RewardLineRecord, TopUpPaymentConfig } from '#/domain/pricing/types';
import type { PointsSummary } from '../store/types';
import type { RewardCartLine, RewardCartState, ZatcaConfig } from './types';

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
  /** One more than there are, whatever the quantity says. */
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

/** Works everything out that follows from the lines. */
function fillBag(
  rewardsData: RewardCartLine[],
  { topUpPaymentConfig, totalRewardPoints = 0, pointsSummary = {}, isZatcaEnabled }: BagPayment,
  choice: ZatcaConfig,
): RewardCartState {
  if (rewardsData.length === 0) {
    const zatcaConfig = { ...choice, zatcaType: null };
    return { ...emptyBag, remainingPoints: totalRewardPoints, zatcaConfig };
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
  const remainingPoints = isPaid ? balance - points : balance;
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
  };
}

export function handleCart(
  { rewardsData: lines, zatcaConfig }: RewardCartState,
  { id, item = {}, quantity = 0, isAdd = false, ...payment }: BagChange,
): RewardCartState {
  const held = lines.find((line) => line.id === id);
  const wanted = isAdd && held ? held.quantity + 1 : quantity;
  const changed = held
    ? lines.map((line) => (line.id === id ? { ...line, quantity: wanted } : line))
    : [...lines, { id, item, quantity: wanted }];
  return fillBag(
    changed.filter((line) => line.quantity > 0),
    payment,
    zatcaConfig,
  );
}

/** The other balance may be a small one: it begins with one unit of each reward. */
export function refreshCartValuesOnZatcaSwitch(
  { rewardsData, zatcaConfig }: RewardCartState,
  { zatcaType, ...payment }: BagPayment & Pick<ZatcaConfig, 'zatcaType'>,
): RewardCartState {
  const lines = rewardsData.map((line) => ({ ...line, quantity: 1 }));
  return fillBag(lines, payment, { ...zatcaConfig, zatcaType });
}
