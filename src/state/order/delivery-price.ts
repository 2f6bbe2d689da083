import { CountrySiteId, getCountryFlags, ORDER_STATUS, type SiteId } from '#/constants';
import type { OrderHistoryItem, OrderHistoryRecord } from '#/types/orders';
import { toNumber } from '#/utils/decimals';
import { excludeVAT } from '#/utils/sites';

const dispatched: readonly string[] = [
  ORDER_STATUS.DELIVERED,
  ORDER_STATUS.REJECTED,
  ORDER_STATUS.PARTIALLYACCEPTED,
  ORDER_STATUS.PARTIALLY_DELIVERED,
  ORDER_STATUS.IN_TRANSIT,
];

/** True when the delivered quantities count and not the ordered ones. */
export function isOrderDispatched(
  orderStatus: string | undefined,
  siteId: SiteId,
  enableNetPrice = false,
): boolean {
  const isNetSite = enableNetPrice || Number(siteId) === CountrySiteId.Colombia;
  return isNetSite && dispatched.includes(orderStatus?.toLowerCase() ?? '');
}

function getDeliveryPrice(order: OrderHistoryRecord, siteId: SiteId, enableNetPrice: boolean) {
  const { subtotal, totalNetPrice, totalPrice, orderStatus } = order;
  if (excludeVAT(siteId) && toNumber(subtotal)) {
    const withLevy = toNumber(totalNetPrice) || toNumber(totalPrice);
    return getCountryFlags(siteId).includeSugarLevy ? withLevy : subtotal;
  }
  // Mostly the two are equal, so either is better than an order for nothing.
  return isOrderDispatched(orderStatus, siteId, enableNetPrice)
    ? (totalNetPrice ?? totalPrice)
    : (totalPrice ?? totalNetPrice);
}

/** The item's ordered and its delivered amount. Where one is missing, it has the other. */
export function getItemAmounts({ finalPrice, finalNetPrice }: OrderHistoryItem) {
  return {
    gross: toNumber(finalPrice ?? finalNetPrice),
    net: toNumber(finalNetPrice ?? finalPrice),
  };
}

/** Returns the item's share of the order's `deliveryPrice`, calculated by the same rules. */
export function getItemPrice(
  item: OrderHistoryItem,
  { orderStatus, subtotal }: Pick<OrderHistoryRecord, 'orderStatus' | 'subtotal'>,
  siteId: SiteId,
  enableNetPrice = false,
): number {
  const { gross, net } = getItemAmounts(item);
  if (excludeVAT(siteId) && toNumber(subtotal)) {
    return getCountryFlags(siteId).includeSugarLevy ? net : toNumber(item.subTotal ?? gross);
  }
  return isOrderDispatched(orderStatus, siteId, enableNetPrice) ? net : gross;
}

/** Returns the orders with the total that every list shows. */
export function UpdateDeliveryPrice(
  orders: readonly OrderHistoryRecord[] | null | undefined,
  siteId: SiteId,
  enableNetPrice = false,
): OrderHistoryRecord[] {
  return (orders ?? []).map((order) => ({
    ...order,
    deliveryPrice: getDeliveryPrice(order, siteId, enableNetPrice),
  }));
}
