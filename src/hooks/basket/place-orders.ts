import type { ApiConfig } from '#/api/api-config';
import { AllOrdersAPI } from '#/api/endpoints/orders';
import { growthBook } from '#/api/remote-flags';
import {
  growthBookFeatureFlags as flags,
  ORDER_MODE,
  OrderType,
  responseStatus,
} from '#/constants';
import { inEnglish } from '#/domain/pricing/cart/reward-orders';
import type { PlaceOrderRequestRecord, RewardOrderRequest } from '#/domain/pricing/types';
import {
  type CheckoutResult,
  checkoutAction,
  createLatch,
  type RewardCheckoutResult,
  RewardOrderCheckoutAction,
} from '#/state/cart/checkout';
import type { LocalisedText } from '#/state/global/types';
import type { OrderHistoryRecord } from '#/state/order/types';
import type { AppThunk } from '#/state/thunk';
import { readNumber, sumOf } from '#/utils/decimals';
import { getResponseOrderIds } from '#/utils/products';

// An order that has failed may be there all the same, when only its answer was lost. The server knows
// it again by its request, but not for long, and not when the user pays anew: then the history tells.

/** Milliseconds in which the same goods are the same order, and not the next one. */
const longestDoubt = 30 * 60_000;

/** Milliseconds that an order waits for the history. */
const longestWait = 5_000;

interface Submission<Result> {
  /** What is ordered, and for whom; not how it is paid. */
  goods: string;
  /** By which the history finds it. */
  orderType: string;
  send: () => Promise<Result>;
  /** Picks what it has led to from the orders that are new; nothing when one is missing. */
  findPlaced: (added: OrderHistoryRecord[]) => OrderHistoryRecord[] | undefined;
  describePlaced: (placed: readonly OrderHistoryRecord[]) => Result;
  notPlaced: Result;
}

interface Attempt {
  goods: string;
  sentAt: number;
  /** The orders that were there before it. */
  knownIds: ReadonlySet<string>;
}

/** By the type of the order. */
const failed = new Map<string, Attempt>();

async function readRecentOrders(
  orderType: string,
  config: ApiConfig,
): Promise<OrderHistoryRecord[] | undefined> {
  const isBFF = growthBook.isOn(flags.ORDER_HISTORY_BFF);
  const query = { isBFF, orderType, offset: 0, limit: 10 };
  const answer = await AllOrdersAPI.getOrder(query, {
    ...config,
    timeout: longestWait,
  }).catch(() => null);
  return answer?.status === responseStatus.OK ? (answer.data.orders ?? []) : undefined;
}

async function submitOnce<Result extends { success: boolean }>(
  { goods, orderType, send, findPlaced, describePlaced, notPlaced }: Submission<Result>,
  config: ApiConfig,
): Promise<Result> {
  const last = failed.get(orderType);
  const isRepeated = last?.goods === goods && Date.now() - last.sentAt < longestDoubt;
  const recent = await readRecentOrders(orderType, config);
  if (isRepeated && !recent) return notPlaced;
  const placed =
    isRepeated && recent && findPlaced(recent.filter(({ id }) => !last.knownIds.has(String(id))));
  failed.delete(orderType);
  if (placed) return describePlaced(placed);
  const sentAt = Date.now();
  const result = await send();
  if (!result.success && recent) {
    const knownIds = new Set(recent.map(({ id }) => String(id)));
    failed.set(orderType, { goods, sentAt, knownIds });
  }
  return result;
}

type Order = Parameters<typeof checkoutAction>[0] & { request: PlaceOrderRequestRecord[] };

const orderLatch = createLatch<CheckoutResult>();

/** Places the orders of a basket once, however often and after whatever failure it is asked to. */
export const placeOrdersAction =
  (order: Order, config: ApiConfig): AppThunk<Promise<CheckoutResult>> =>
  (dispatch) => {
    const { request } = order;
    const submission: Submission<CheckoutResult> = {
      goods: JSON.stringify(
        request.map(({ cartItems, soldToCustomerId }) => [soldToCustomerId, cartItems]),
      ),
      orderType: ORDER_MODE.ALL,
      send: () => dispatch(checkoutAction(order, config)),
      findPlaced(added) {
        const placed = request.flatMap(({ totalPrice }) => {
          const place = added.findIndex((one) => readNumber(one.totalPrice) === totalPrice);
          return place < 0 ? [] : added.splice(place, 1);
        });
        return placed.length === request.length ? placed : undefined;
      },
      describePlaced: (placed) => ({
        success: true,
        msg: 'Success',
        estimatedPoints: sumOf(placed, ({ estimatedPoints }) => readNumber(estimatedPoints)),
        internalOrderIds: getResponseOrderIds(placed.map(({ id }) => ({ orderId: id }))),
        externalOrderIds: '',
      }),
      notPlaced: { success: false, msg: '', estimatedPoints: null },
    };
    return orderLatch(() => submitOnce(submission, config));
  };

interface RewardOrder {
  request: RewardOrderRequest;
  rewardOrderBFFEnabled?: boolean;
}

/** By names: the history has other ids than the rewards. */
const describeRewards = (rewards: { name: string; quantity?: number }[]): string =>
  rewards
    .map(({ name, quantity }) => `${quantity} ${name}`)
    .sort()
    .join();

const readCodes = ({ items = [] }: OrderHistoryRecord): string =>
  items
    .flatMap(({ counponInfo }): { code?: string }[] =>
      Array.isArray(counponInfo) ? counponInfo : [],
    )
    .map(({ code }) => code)
    .filter(Boolean)
    .join(',');

const rewardLatch = createLatch<RewardCheckoutResult>();

/** The same for the reward bag: points are not taken twice. */
export const placeRewardsAction =
  (order: RewardOrder, config: ApiConfig): AppThunk<Promise<RewardCheckoutResult>> =>
  (dispatch) => {
    const [{ cartItems }] = order.request;
    const rewards = describeRewards(
      cartItems.map(({ rewardName, quantity }) => ({ name: rewardName, quantity })),
    );
    const submission: Submission<RewardCheckoutResult> = {
      goods: JSON.stringify([config.STOREID, cartItems]),
      orderType: OrderType.REWARDS,
      send: () => dispatch(RewardOrderCheckoutAction(order, config)),
      findPlaced(added) {
        const placed = added.find(({ items = [] }) => {
          const found = items.map(({ name, quantity }) => ({
            name: inEnglish(name as LocalisedText),
            quantity,
          }));
          return describeRewards(found) === rewards;
        });
        return placed && [placed];
      },
      describePlaced: (placed) => ({
        success: true,
        msg: 'Success',
        data: {
          Internal: placed.map((order) => ({
            orderId: order.id,
            orderNumber: order.orderNumber,
            voucherCode: readCodes(order),
          })),
        },
      }),
      notPlaced: { success: false, msg: '', data: [] },
    };
    return rewardLatch(() => submitOnce(submission, config));
  };
