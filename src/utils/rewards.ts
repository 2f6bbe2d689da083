import { DateFormat, REWARDS_FILTER_TYPE } from '#/constants';
import type { CustomAddress } from '#/types/account';
import type { DateInput } from '#/types/common';
import type { RewardBuyer } from '#/types/rewards';
import { parseDate, parseDay } from './dates/parse-date';
import { toNumber } from './decimals';
import { escapeHtml } from './texts';

interface CatalogueReward {
  rewardType?: string;
  points?: number | null;
  inStock?: boolean;
}

/**
 * Returns true if the store has enough points for one of the manufacturer's own products. Not used
 * by the app.
 */
export function isTrevaloProductAvailable(
  rewards: readonly CatalogueReward[] | null | undefined,
  totalRewardPoints: number,
): boolean {
  const voucherType = REWARDS_FILTER_TYPE.TREVALO_VOUCHER.toLowerCase();
  return (rewards ?? []).some(
    ({ rewardType, points, inStock }) =>
      rewardType?.toLowerCase() === voucherType && inStock && (points ?? 0) <= totalRewardPoints,
  );
}

interface IdentifiedProduct {
  id: string | number;
}

/** Counts the reward products that aren't in the basket yet. */
export function getRewardProductsAvailableCount(
  rewardProducts: readonly IdentifiedProduct[],
  basketRewardProducts: readonly IdentifiedProduct[],
): number {
  const basketIds = new Set(basketRewardProducts.map(({ id }) => String(id)));
  return rewardProducts.filter(({ id }) => !basketIds.has(String(id))).length;
}

export function isRewardsProductAdded(
  isFreeGoodReward: boolean,
  cartLines: readonly { product?: { isRewardProduct?: boolean } | null }[] | null | undefined,
): boolean {
  return isFreeGoodReward && (cartLines ?? []).some((line) => line.product?.isRewardProduct);
}

interface BonusOffer {
  alertDisplayCount?: unknown;
  orderCount?: unknown;
  orderLimit?: unknown;
}

/**
 * Returns true if a store has placed enough orders for a bonus, and the pop-up about it should be
 * shown.
 */
export function showBonusRewardModal(offer: BonusOffer): boolean {
  const [alerts, orders, limit] = [offer.alertDisplayCount, offer.orderCount, offer.orderLimit];
  return toNumber(alerts) > 0 && toNumber(orders) > 0 && toNumber(orders) >= toNumber(limit);
}

interface DeliveryAddress {
  isSelected?: boolean;
  data?: Partial<CustomAddress> | null;
}

/** Returns the selected delivery address of a reward order. */
export function findSelectedAddressData<T extends DeliveryAddress>(
  addresses: readonly T[] | null | undefined,
): T | undefined {
  return addresses?.find(({ isSelected }) => isSelected);
}

interface RewardOrderForm {
  /** The cardholder of a digital card. */
  IDNumber?: string;
  DOB?: DateInput;
}

/**
 * Returns the delivery address of a reward and, for a card, its format and the fields of a digital
 * card. Returns an empty record if the reward goes to the store's own address.
 */
function prepareVisaRequest(
  address: DeliveryAddress | undefined,
  { IDNumber, DOB }: RewardOrderForm,
  rewardCartType: string,
  visaRewardType: string,
): RewardBuyer {
  const cardFields: RewardBuyer = {
    rewardType: rewardCartType,
    rewardFormat: visaRewardType,
    IDNumber: IDNumber || undefined,
    DOB: DOB ? parseDate(DOB)?.format(DateFormat.GGGG_MM_DD) : undefined,
  };
  return { ...address?.data, ...(visaRewardType && cardFields) };
}

/** Returns where and how a reward is delivered, as the order contains it. */
export function createAddress({
  addresses,
  data,
  rewardCartType = '',
  visaRewardType = '',
  phoneNumber = '',
}: {
  addresses?: readonly DeliveryAddress[] | null;
  data?: RewardOrderForm | null;
  rewardCartType?: string;
  visaRewardType?: string;
  /** The account's phone number, for an address without one. */
  phoneNumber?: string;
}): RewardBuyer {
  const address = findSelectedAddressData(addresses);
  const request = prepareVisaRequest(address, data ?? {}, rewardCartType, visaRewardType);
  if (Object.keys(request).length === 0) return request;
  return { ...request, phoneNumber: request.phoneNumber || phoneNumber };
}

interface DateRange {
  startDate?: string | null;
  endDate?: string | null;
  /** True if the dates are Gregorian even in a country with another calendar. */
  rangeSelection?: boolean;
}

/** Returns the orders of a period, including its first and last day. */
export function applyfilterDate<Order extends { orderDate?: DateInput }>(
  { startDate, endDate, rangeSelection }: DateRange,
  orders: readonly Order[],
): readonly Order[] {
  if (!startDate && !endDate) return orders;
  const pattern = rangeSelection ? DateFormat.GGGG_MM_DD : 'YYYY-MM-DD';
  return orders.filter(({ orderDate }) => {
    const day = parseDay(orderDate)?.format(pattern);
    return day !== undefined && day >= (startDate ?? '') && (!endDate || day <= endDate);
  });
}

/** A link for a text that is rendered as HTML. */
export function BoldTextWithLink(
  text: string,
  link: string,
  fontSize: number | null = null,
  fontFamily: string | null = null,
): string {
  const fontStyle =
    fontSize && fontFamily ? `fontSize:${fontSize}px;fontFamily:${fontFamily}` : 'fontWeight:700';
  const style = escapeHtml(`${fontStyle};textDecoration:none`);
  return `<span><a href="${escapeHtml(link)}" style="${style}">${escapeHtml(text)}</a></span>`;
}

const webAddress =
  /^(?:https?:\/\/)?([a-z\d.-]+)(?::\d+)?(?:\/[-a-z\d%_.~+/]*)?(?:\?[-;&a-z\d%_.~+=]*)?(?:#[-a-z\d_]*)?$/i;

function isHost(host: string): boolean {
  const labels = host.split('.');
  if (labels.length === 4 && labels.every((label) => /^\d{1,3}$/.test(label))) return true;
  const isNamed = labels.every((label) => label && !label.startsWith('-') && !label.endsWith('-'));
  return isNamed && labels.length > 1 && /^[a-z]{2,}$/i.test(labels.at(-1) ?? '');
}

/** Returns true if a voucher's text consists only of web addresses, separated by commas. */
export function checkIsUrl(text: string): boolean {
  return text.split(',').every((part) => isHost(webAddress.exec(part.trim())?.[1] ?? ''));
}
