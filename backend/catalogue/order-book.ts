import type { Dayjs } from 'dayjs';
import { ORDER_STATUS } from '../../src/constants';
import type { OrderHistoryRecord } from '../../src/state/order/types';
import type { StoreRecord } from '../../src/state/store/types';
import type { BackendContext } from '../context';
import { changePoints } from '../points';
import { routeState } from '../state';
import { getMonth, getToday } from './deliveries';
import { createHistory } from './history';
import { addUp } from './money';
import { getBook, type KeptOrder } from './order-records';

const getLastNumber = routeState(() => ({ value: 4_500_300_000 }));

export function takeOrderNumber(context: BackendContext): string {
  const last = getLastNumber(context);
  last.value += 1;
  return String(last.value);
}

export function getOrders(context: BackendContext, store: StoreRecord): KeptOrder[] {
  const book = getBook(context);
  const known = book.get(store.storeId);
  if (known) return known;
  const orders = createHistory(context, store);
  book.set(store.storeId, orders);
  return orders;
}

/** What a store has ordered today or this month. */
export function getOrdersOfThis(
  unit: 'day' | 'month',
  context: BackendContext,
  store: StoreRecord,
): KeptOrder[] {
  const start = unit === 'day' ? getToday(context).startOf(unit) : getMonth(context).start;
  return getOrders(context, store).filter(({ placedAt }) => !placedAt.isBefore(start));
}

/** Forgets all orders, so that the stores start over with those that they have behind them. */
export function forgetOrders(context: BackendContext): void {
  getBook(context).clear();
}

/** Names an order as the history of points does. */
export const nameOrder = (orderNumber = '') => ({
  en: `Order ${orderNumber}`,
  es: `Pedido ${orderNumber}`,
  ar: `الطلب ${orderNumber}`,
});

/** Gives the stores the points of orders that have arrived meanwhile. */
export function settleOrders(context: BackendContext): void {
  const now = getToday(context);
  const stores = context.state.users.flatMap(({ customer }) => customer.contact ?? []);
  for (const [storeId, orders] of getBook(context)) {
    const store = stores.find((candidate) => candidate.storeId === storeId);
    for (const order of orders) {
      if (!store || order.pointsToCome === 0 || order.arrivesAt.isAfter(now)) continue;
      const points = order.pointsToCome;
      order.pointsToCome = 0;
      const title = nameOrder(order.record.orderNumber);
      changePoints(context, store, { points, slug: 'reward-points::product-purchase', title });
    }
  }
}

const endings: readonly string[] = [ORDER_STATUS.CANCELLED, ORDER_STATUS.REJECTED];

function getStatus({ leavesAt, arrivesAt, outcome }: KeptOrder, now: Dayjs): string {
  if (endings.includes(outcome) || !arrivesAt.isAfter(now)) return outcome;
  return leavesAt.isAfter(now) ? ORDER_STATUS.INPROGRESS : ORDER_STATUS.IN_TRANSIT;
}

const day = (date: Dayjs) => date.format('YYYY-MM-DD');

/** The order as it is now. */
export function describeOrder(order: KeptOrder, now: Dayjs): OrderHistoryRecord {
  const orderStatus = getStatus(order, now);
  const hasArrived = orderStatus === order.outcome;
  const isDelivered = hasArrived && !endings.includes(orderStatus);
  return {
    ...order.record,
    orderStatus,
    orderDate: day(order.placedAt),
    ...(hasArrived && { deliveryDate: day(order.arrivesAt) }),
    deliveredPoints: isDelivered ? order.record.estimatedPoints : 0,
    invoiceDownload: isDelivered,
  };
}

/** What the store has yet to pay: invoices are due after thirty days. */
export function getUsedCredit(
  context: BackendContext,
  store: StoreRecord,
  routeTypeId?: string,
): number {
  const since = getToday(context).subtract(30, 'day');
  const open = getOrders(context, store).filter(
    ({ payment, placedAt, outcome, record }) =>
      (!routeTypeId || record.routeTypeId === routeTypeId) &&
      payment === 'credit' &&
      placedAt.isAfter(since) &&
      !endings.includes(outcome),
  );
  return addUp(open.map(({ total }) => total));
}
