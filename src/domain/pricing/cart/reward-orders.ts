import { LanguageCodes, OrderType, RewardsType } from '#/constants';
import type { AcceptedDocument } from '#/types/account';
import type { RecordId } from '#/types/common';
import type { ProductText } from '#/types/products';
import type {
  Beneficiary,
  RewardBuyer,
  RewardCartItem,
  RewardLineRecord,
  RewardOrderRecord,
  RewardOrderRequest,
  TopUpPaymentConfig,
} from '#/types/rewards';
import { GetCurrentDateInServerFormat } from '#/utils/dates/current-date';
import {
  add,
  convertToFixed,
  multiply,
  percentOf,
  subtract,
  sumOf,
  toNumber,
  toPositiveNumber,
} from '#/utils/decimals';
import { getLanguageWithFallback } from '#/utils/languages';
import { FormatPoints, NumberToCurrency } from '../currency';
import { GetLocalDeviceDateTimeFormat } from './order-request';

/** How rewards reach the store. */
const DeliveryMethod = { Shipment: 'Shipment' } as const;

type Rewards = readonly RewardLineRecord[] | null | undefined;

/** Converts the reward bag to lines: the reward of each entry with its quantity. */
export function GetCartRewards(
  entries:
    | readonly { id: RecordId; item?: Partial<RewardLineRecord> | null; quantity: number }[]
    | null
    | undefined,
): RewardLineRecord[] {
  return (entries ?? []).map(({ id, item, quantity }) => ({
    ...item,
    id: item?.id ?? id,
    points: toNumber(item?.points),
    quantity,
  }));
}

/** Not used by the app. */
export function GetCashRewardTotal(rewards: Rewards): number {
  const cash = rewards?.filter(({ rewardType }) => rewardType?.toLowerCase() === RewardsType.Cash);
  return sumOf(cash, ({ value, quantity }) =>
    multiply(toNumber(value), toPositiveNumber(quantity)),
  );
}

function getLinePoints({ points, quantity }: RewardLineRecord): number {
  return multiply(toPositiveNumber(points), toPositiveNumber(quantity));
}

interface TopUpValue {
  points: number;
  topUpAmount: number;
  topUpAmountWithoutTax?: number;
  topUpTax?: number;
}

/**
 * Calculates the cash that replaces missing points. Despite its name, `pointsPerCurrencyUnit` is the
 * price of one point here.
 */
export function CalculateTopUpValue(
  available: number,
  needed: number,
  pointsPerCurrencyUnit = 1,
  taxRate = 0,
): TopUpValue {
  if (needed <= available) return { points: needed, topUpAmount: 0 };
  const rate = toPositiveNumber(pointsPerCurrencyUnit);
  const topUpAmountWithoutTax = multiply(subtract(needed, available), rate);
  const topUpTax = percentOf(toPositiveNumber(taxRate), topUpAmountWithoutTax);
  const topUpAmount = add(topUpAmountWithoutTax, topUpTax);
  return { points: available, topUpAmount, topUpAmountWithoutTax, topUpTax };
}

export function GetPointsWithTopUpDisplay(
  points: number,
  amount: number,
  currencyType = '',
  currencyCode = '',
  pointsLabel = '',
): string {
  const parts = [
    points > 0 ? `${FormatPoints(points, currencyType)} ${pointsLabel}` : '',
    amount > 0 ? NumberToCurrency(amount, { currencyType, currencyCode }) : '',
  ];
  return parts.filter(Boolean).join(' + ');
}

/**
 * Distributes the store's points over its rewards, starting with the highest tax, and charges cash
 * for the rest. Sorts the given list and changes its lines, so the caller must pass a copy.
 */
export function GetCheckOutTopUpAmount(
  rewards: RewardLineRecord[],
  availablePoints: number,
  {
    enabled = false,
    pointsPerCurrencyUnit = 1,
    currencyType = '',
    currencyCode,
    pointsLabel = '',
  }: TopUpPaymentConfig,
): number {
  rewards.sort((a, b) => toNumber(b.taxRate) - toNumber(a.taxRate));
  let remaining = toPositiveNumber(availablePoints);
  let total = 0;
  for (const reward of rewards) {
    const needed = getLinePoints(reward);
    reward.totalPointDisplay = `${FormatPoints(needed, currencyType)} ${pointsLabel}`;
    if (!enabled) continue;
    reward.topUpPoints = needed;
    if (needed <= remaining) {
      remaining = subtract(remaining, needed);
      delete reward.topUpTax;
      delete reward.topUpAmount;
      delete reward.topUpAmountWithoutTax;
      continue;
    }
    const { points, ...topUp } = CalculateTopUpValue(
      remaining,
      needed,
      pointsPerCurrencyUnit,
      reward.taxRate,
    );
    Object.assign(reward, topUp, { topUpPoints: points });
    reward.totalPointDisplay = GetPointsWithTopUpDisplay(
      points,
      topUp.topUpAmount,
      currencyType,
      currencyCode,
      pointsLabel,
    );
    remaining = 0;
    total = add(total, topUp.topUpAmount);
  }
  return total;
}

export interface CheckoutPoints {
  points: number;
  totalTopUpAmount: number;
  totalAmountDisplay: string;
}

/**
 * Calculates the points and the cash that a reward bag costs. Sorts and changes the list like
 * `GetCheckOutTopUpAmount`.
 */
export function GetCheckoutRewardPoints(
  rewards: RewardLineRecord[],
  topUpPaymentConfig: TopUpPaymentConfig = {},
  availablePoints = 0,
): CheckoutPoints {
  if (rewards.length === 0) return { points: 0, totalTopUpAmount: 0, totalAmountDisplay: '' };
  const { enabled, currencyType, currencyCode, pointsLabel } = topUpPaymentConfig;
  const needed = sumOf(rewards, getLinePoints);
  const totalTopUpAmount = GetCheckOutTopUpAmount(rewards, availablePoints, topUpPaymentConfig);
  const points = enabled ? Math.min(needed, toPositiveNumber(availablePoints)) : needed;
  return {
    points,
    totalTopUpAmount,
    totalAmountDisplay: GetPointsWithTopUpDisplay(
      points,
      totalTopUpAmount,
      currencyType,
      currencyCode,
      pointsLabel,
    ),
  };
}

export function inEnglish(text: ProductText | undefined): string {
  return (typeof text === 'string' ? text : getLanguageWithFallback(text, LanguageCodes.en)) ?? '';
}

type PointFields = Pick<RewardCartItem, 'taxRate' | 'pointsPerItem' | 'totalPoints'>;

const getPointFields = (reward: RewardLineRecord): PointFields => ({
  taxRate: reward.taxRate,
  pointsPerItem: reward.points,
  totalPoints: getLinePoints(reward),
});

export function GetRewardCartItem(rewards: Rewards, isExtended = false): RewardCartItem[] {
  return (rewards ?? []).map(
    (reward): RewardCartItem => ({
      id: reward.id,
      quantity: reward.quantity,
      deliveryMethod: DeliveryMethod.Shipment,
      rewardType: reward.rewardType,
      rewardName: inEnglish(reward.title),
      externalId: reward.productId,
      rewardValue: reward.value,
      rewardCode: reward.rewardCode,
      rewardDescription: inEnglish(reward.shortDescription),
      ...(isExtended && getPointFields(reward)),
    }),
  );
}

type TopUpFields = Pick<RewardOrderRecord, 'isResereved' | 'pointDeduction' | 'topUpPaymentAmount'>;

const getTopUpFields = ({ points, totalTopUpAmount }: CheckoutPoints): TopUpFields => ({
  isResereved: true,
  pointDeduction: points,
  topUpPaymentAmount: convertToFixed(totalTopUpAmount, 2).toFixed(2),
});

/**
 * Creates the order that the reward checkout sends. `soldTo` is the delivery address. Doesn't change
 * the given lines.
 */
export function CreateRewardOrder(
  rewards: Rewards,
  vendorId?: RecordId | null,
  soldTo?: RewardBuyer | null,
  topUpPaymentConfig: TopUpPaymentConfig = {},
  availablePoints = 0,
  termsAccepted: AcceptedDocument[] | null = null,
  beneficiary: Partial<Beneficiary> | null = null,
  sendTotalPointsForRewards = false,
  sendLocalDeviceDateTime = false,
  rewardPointConfigType: string | null = null,
): RewardOrderRequest {
  const { enabled = false } = topUpPaymentConfig;
  const copies = (rewards ?? []).map((reward) => ({ ...reward }));
  const checkout = enabled
    ? GetCheckoutRewardPoints(copies, topUpPaymentConfig, availablePoints)
    : null;
  return [
    {
      orderType: OrderType.REWARDS,
      orderDate: sendLocalDeviceDateTime
        ? GetLocalDeviceDateTimeFormat()
        : GetCurrentDateInServerFormat(),
      totalPoints: sumOf(rewards, getLinePoints),
      browserCart: true,
      cartItems: GetRewardCartItem(rewards, enabled || sendTotalPointsForRewards),
      rewardPointConfigType,
      ...(vendorId && { vendorId }),
      ...(beneficiary && { beneficiary }),
      ...(soldTo && { soldTo }),
      ...(termsAccepted && { termsAccepted }),
      ...(checkout && getTopUpFields(checkout)),
    },
  ];
}
