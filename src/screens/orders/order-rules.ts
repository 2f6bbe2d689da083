import {
  CountrySiteId,
  ORDER_MODE,
  ORDER_STATUS,
  removeNegativeSign,
  type SiteId,
} from '#/constants';
import type { OrderHistoryRecord } from '#/state/order/types';
import { onlyCollects } from '#/utils/stores';

/** The two lists of a history with tabs. */
export type HistoryTab = typeof ORDER_MODE.ONLINE | typeof ORDER_STATUS.DELIVERED;

/** The list that an order was chosen from. */
export interface OrderPlace {
  /** The history has tabs. */
  OrderHistory_YourOrders_Tabs: boolean;
  selectedTab: HistoryTab;
  API_SITE_ID: SiteId;
}

export const isCEStore = (permission?: string | null) => onlyCollects(permission);

const isDeliveredTab = ({ OrderHistory_YourOrders_Tabs: hasTabs, selectedTab }: OrderPlace) =>
  hasTabs && selectedTab === ORDER_STATUS.DELIVERED;

export const isSalesRepOrder = ({ orderType }: OrderHistoryRecord) =>
  orderType?.toUpperCase() === ORDER_MODE.SALESREP;

/** Orders that never came, or went back. */
const notDelivered: readonly string[] = [
  ORDER_STATUS.RETURN,
  ORDER_STATUS.CANCELLED,
  ORDER_STATUS.REJECTED,
];

/** The status to show: what a representative sold, and what is among the delivered, has arrived. */
export function getOrderStatus(order: OrderHistoryRecord, place: OrderPlace): string {
  const orderStatus = order.orderStatus ?? '';
  const isPoland = Number(place.API_SITE_ID) === CountrySiteId.Poland;
  const hasArrived = isDeliveredTab(place) || (isSalesRepOrder(order) && !isPoland);
  return hasArrived && !notDelivered.includes(orderStatus.toLowerCase())
    ? ORDER_STATUS.DELIVERED
    : orderStatus;
}

/** Whether the list shows the status of orders. Lists of delivered ones do so only in Turkey. */
export function checkShowOrderStatus(place: OrderPlace): boolean {
  return !isDeliveredTab(place) || Number(place.API_SITE_ID) === CountrySiteId.Turkey;
}

/** An order's total; that of a return with a minus where the country shows it so. */
export function getDeliveryPrice(
  { deliveryPrice = 0, isReturnOrder }: OrderHistoryRecord,
  currencyFormat: (amount: string | number) => string,
  isShowNegativeOrderPrice: boolean,
): string {
  const amount = currencyFormat(removeNegativeSign(deliveryPrice || 0));
  return isShowNegativeOrderPrice && isReturnOrder ? `- ${amount}` : amount;
}

/** Whether the day of its delivery is an order's date in this list. One on its way has none yet. */
export function isDatedByDelivery(
  { deliveryDate }: OrderHistoryRecord,
  place: OrderPlace,
  showOfflineOrdersInVoice: boolean,
): boolean {
  return Boolean(deliveryDate) && (showOfflineOrdersInVoice || isDeliveredTab(place));
}

/** The delivery has been announced: it has left. */
export const isAnnounced = ({ lastAckType, orderStatus }: OrderHistoryRecord) =>
  lastAckType === 'ASN' && orderStatus === ORDER_STATUS.INPROGRESS;
