import type { ApiConfig } from '#/api/api-config';
import { AllOrdersAPI } from '#/api/endpoints/orders';
import { growthBook } from '#/api/remote-flags';
import { growthBookFeatureFlags as flags, ORDER_MODE, responseStatus } from '#/constants';
import { readNumber, sumOf } from '#/domain/pricing/exact';
import type { PlaceOrderRequestRecord } from '#/domain/pricing/types';
import { type CheckoutResult, checkoutAction } from '#/state/cart/checkout';
import type { OrderHistoryRecord } from '#/state/order/types';
import type { AppThunk } from '#/state/thunk';
import { getResponseOrderIds } from '#/utils/products';

// An order that has failed may be there all the same, when only its answer was lost. The server knows
// it again by its request, but not for long, and not when the user pays anew: then the history tells.

/** Milliseconds in which the same goods are the same order, and not the next one. */
const longestDoubt = 30 * 60_000;

/** Milliseconds that an order waits for the history. */
const longestWait = 5_000;

interface Attempt {
  goods: string;
  sentAt: number;
  /** The orders that were there before it. */
  knownIds: ReadonlySet<string>;
}

let failed: Attempt | undefined;

/** What is ordered, and for whom; not how it is paid. */
function describeGoods(request: readonly PlaceOrderRequestRecord[]): string {
  return JSON.stringify(
    request.map(({ cartItems, soldToCustomerId }) => [soldToCustomerId, cartItems]),
  );
}

async function readRecentOrders(config: ApiConfig): Promise<OrderHistoryRecord[] | undefined> {
  const isBFF = growthBook.isOn(flags.ORDER_HISTORY_BFF);
  const query = { isBFF, orderType: ORDER_MODE.ALL, offset: 0, limit: 10 };
  const answer = await AllOrdersAPI.getOrder(query, {
    ...config,
    timeout: longestWait,
  }).catch(() => null);
  return answer?.status === responseStatus.OK ? (answer.data.orders ?? []) : undefined;
}

/** The orders that the attempt has led to, the internal one first; nothing when one is missing. */
function findPlaced(
  { knownIds }: Attempt,
  request: readonly PlaceOrderRequestRecord[],
  recent: readonly OrderHistoryRecord[],
): OrderHistoryRecord[] | undefined {
  const added = recent.filter(({ id }) => !knownIds.has(String(id)));
  const placed = request.flatMap((order) => {
    const place = added.findIndex(({ totalPrice }) => readNumber(totalPrice) === order.totalPrice);
    return place < 0 ? [] : added.splice(place, 1);
  });
  return placed.length === request.length ? placed : undefined;
}

const notPlaced: CheckoutResult = { success: false, msg: '', estimatedPoints: null };

type Order = Parameters<typeof checkoutAction>[0] & { request: PlaceOrderRequestRecord[] };

const place =
  (order: Order, config: ApiConfig): AppThunk<Promise<CheckoutResult>> =>
  async (dispatch) => {
    const { request } = order;
    const goods = describeGoods(request);
    const isRepeated = failed?.goods === goods && Date.now() - failed.sentAt < longestDoubt;
    const attempt = isRepeated ? failed : undefined;
    const recent = await readRecentOrders(config);
    if (attempt && !recent) return notPlaced;
    const placed = attempt && recent && findPlaced(attempt, request, recent);
    failed = undefined;
    if (placed) {
      return {
        success: true,
        msg: 'Success',
        estimatedPoints: sumOf(placed, ({ estimatedPoints }) => readNumber(estimatedPoints)),
        internalOrderIds: getResponseOrderIds(placed.map(({ id }) => ({ orderId: id }))),
        externalOrderIds: '',
      };
    }
    const sentAt = Date.now();
    const result = await dispatch(checkoutAction(order, config));
    if (!result.success && recent) {
      failed = { goods, sentAt, knownIds: new Set(recent.map(({ id }) => String(id))) };
    }
    return result;
  };

let running: Promise<CheckoutResult> | undefined;

/** Places the orders of a basket once, however often and after whatever failure it is asked to. */
export const placeOrdersAction =
  (order: Order, config: ApiConfig): AppThunk<Promise<CheckoutResult>> =>
  (dispatch) => {
    running ??= dispatch(place(order, config)).finally(() => {
      running = undefined;
    });
    return running;
  };
