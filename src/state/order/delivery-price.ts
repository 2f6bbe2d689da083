import { CountrySiteId, ORDER_STATUS, type SiteId } from '#/constants';
import { getSwitches } from '#/domain/pricing/site-switches';
import { readNumber } from '#/utils/decimals';
import { excludeVAT } from '#/utils/sites';
import type { OrderHistoryRecord } from './types';

const dispatched: readonly string[] = [
  ORDER_STATUS.DELIVERED,
  ORDER_STATUS.REJECTED,
  ORDER_STATUS.PARTIALLYACCEPTED,
  ORDER_STATUS.PARTIALLY_DELIVERED,
  ORDER_STATUS.IN_TRANSIT,
];

/** Whether what was delivered counts, not what was ordered. */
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
  if (excludeVAT(siteId) && readNumber(subtotal)) {
    const withLevy = readNumber(totalNetPrice) || readNumber(totalPrice);
    return getSwitches(siteId).includeSugarLevy ? withLevy : subtotal;
  }
  return isOrderDispatched(orderStatus, siteId, enableNetPrice) ? totalNetPrice : totalPrice;
}

/** The orders with the total that every list shows. */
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
