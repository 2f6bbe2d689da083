import { DateFormat, REWARDS_FILTER_TYPE } from '#/constants';
import { type DateInput, readDate } from './dates/read-date';
import { readNumber } from './decimals';

interface CatalogueReward {
  rewardType?: string;
  points?: number | null;
  inStock?: boolean;
}

/** Whether the store can take one of the maker's own products with its points. */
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

/** How many reward products are not in the basket yet. */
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

/** Whether a store has placed enough orders for a bonus, and is to hear of it. */
export function showBonusRewardModal(offer: BonusOffer): boolean {
  const [alerts, orders, limit] = [offer.alertDisplayCount, offer.orderCount, offer.orderLimit];
  return (
    readNumber(alerts) > 0 && readNumber(orders) > 0 && readNumber(orders) >= readNumber(limit)
  );
}

interface DeliveryAddress {
  isSelected?: boolean;
  data?: object | null;
}

/** The chosen one of a reward order's delivery addresses. */
export function findSelectedAddressData<T extends DeliveryAddress>(
  addresses: readonly T[] | null | undefined,
): T | undefined {
  return addresses?.find(({ isSelected }) => isSelected);
}

interface RewardOrderForm {
  /** Holder of a digital card. */
  IDNumber?: string;
  DOB?: DateInput;
}

/**
 * Where a reward goes, and for a card its format with what a digital one needs. Empty when the
 * store's own address does.
 */
function prepareVisaRequest(
  address: DeliveryAddress | undefined,
  { IDNumber, DOB }: RewardOrderForm,
  rewardCartType: string,
  visaRewardType: string,
): Record<string, unknown> {
  const cardFields = {
    rewardType: rewardCartType,
    rewardFormat: visaRewardType,
    ...(IDNumber && { IDNumber }),
    ...(DOB && { DOB: readDate(DOB)?.format(DateFormat.GGGG_MM_DD) }),
  };
  return { ...address?.data, ...(visaRewardType && cardFields) };
}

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
  phoneNumber?: string;
}): Record<string, unknown> {
  const address = findSelectedAddressData(addresses);
  const request = prepareVisaRequest(address, data ?? {}, rewardCartType, visaRewardType);
  return Object.keys(request).length > 0 ? { ...request, phoneNumber } : request;
}
