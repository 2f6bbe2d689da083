import type { ApiConfig } from '#/api/api-config';
import { AllOrdersAPI } from '#/api/endpoints/orders';
import { withDefaultVersion } from '#/api/endpoints/routes';
import { getRemoteFlags } from '#/api/remote-flags';
import { asList, requestOrUndefined } from '#/api/request-safely';
import { checkInternetStatus } from '#/platform/connectivity';
import type { RecordId } from '#/types/common';
import type { OrderHistoryRecord } from '#/types/orders';
import {
  getContentKey,
  getWriteKey,
  haveCommonProducts,
  parseWriteKey,
  sendOnce,
  type WriteRequest,
} from '../send-once';
import type { AppThunk } from '../thunk';

import { maxProcessingMs } from '../unconfirmed-writes/reducer';
import { isAddedSince } from '../unconfirmed-writes/send-without-duplicates';
import { orderFailed, orderResultSeen, orderSent } from './actions';
import { maxUnconfirmedAgeMs, type OpenOrder } from './reducer';

// Retries of an order after a lost response. The server may have placed the order, and can't tell a
// repeated request from the next order of the same products, so the app checks the order history
// before it sends them again. Orders without a response are saved, since the app may be closed
// before it arrives.

/** How long an order waits for the history. */
const historyTimeoutMs = 5_000;

/** Milliseconds for which a prefetched history is recent enough for an order. */
const maxPrefetchAgeMs = 5 * 60_000;

export interface SubmissionResult {
  success: boolean;
  /**
   * True when nothing was sent because the basket had already been ordered before it was changed.
   */
  hasEarlierOrder?: boolean;
  /**
   * True when the order may have been placed, or may still be: its response or the history is
   * missing.
   */
  isUnconfirmed?: boolean;
  /** Payload of the action that the caller dispatches once the user has seen the result. */
  seenResult?: { key: string; ids: string[] };
}

export interface Submission<Result> extends Pick<WriteRequest, 'contentKey'> {
  /** Type of the order, by which the history is searched for it. */
  orderType: string;
  /** Sends the order. Throws only when the server has finally rejected it. */
  send: () => Promise<Result>;
  /**
   * Picks the orders that belong to this submission from the new orders of the history; undefined
   * when one is missing.
   */
  findPlaced: (added: OrderHistoryRecord[]) => OrderHistoryRecord[] | undefined;
  describePlaced: (placed: readonly OrderHistoryRecord[]) => Result;
  readIds: (result: Result) => string[];
  notPlaced: Result;
}

type RecentOrders = OrderHistoryRecord[] | undefined;

function readRecentOrders(orderType: string, config: ApiConfig): Promise<RecentOrders> {
  const isBFF = getRemoteFlags().orderHistoryBFF;
  const query = { isBFF, orderType, offset: 0, limit: 10 };
  return requestOrUndefined(
    () =>
      AllOrdersAPI.getOrder(query, { ...withDefaultVersion(config), timeout: historyTimeoutMs }),
    // Some orders come without their items.
    ({ orders }) => asList(orders)?.map((order) => ({ ...order, items: order.items ?? [] })),
  );
}

let prefetched:
  | { orderType: string; storeId: string; startedAt: number; recent: Promise<RecentOrders> }
  | undefined;

/**
 * Loads the newest orders when a checkout opens. If the response to the order is lost, the app
 * looks for an order that wasn't among them. They must be loaded before the order is sent, and this
 * way the user doesn't have to wait.
 */
export const prefetchRecentOrders =
  ({ orderType }: { orderType: string }, config: ApiConfig): AppThunk =>
  () => {
    const recent = readRecentOrders(orderType, config);
    prefetched = { orderType, storeId: config.STOREID, startedAt: Date.now(), recent };
  };

async function getPrefetched(orderType: string, config: ApiConfig): Promise<RecentOrders> {
  if (!prefetched || Date.now() - prefetched.startedAt > maxPrefetchAgeMs) return undefined;
  const isSame = prefetched.orderType === orderType && prefetched.storeId === config.STOREID;
  return isSame ? prefetched.recent : undefined;
}

const readId = ({ id }: { id: RecordId }) => String(id);

type Ordered = Pick<Submission<unknown>, 'contentKey' | 'orderType'>;
export type LostOrderQuery = Ordered & Pick<Submission<unknown>, 'findPlaced'>;

interface Search {
  /** The newest orders, if the history could be loaded. */
  recent?: OrderHistoryRecord[];
  /**
   * True if some of the products were ordered a short while ago with an unknown result: the history
   * can't be loaded, or the server may still be placing the order.
   */
  isUnknown: boolean;
  /** The orders that were placed with the same products. */
  placed?: OrderHistoryRecord[];
  /**
   * Orders without a response from before the basket was changed, with the ids of the orders that
   * were placed.
   */
  others: { key: string; ids: string[] }[];
}

const getKey = ({ contentKey, orderType }: Ordered, { STOREID: storeId }: ApiConfig) =>
  getWriteKey({ kind: orderType, storeId, contentKey });

/** Lists the orders without a response that have products of this basket, by their keys. */
function listUnconfirmed(
  openOrders: Record<string, OpenOrder>,
  { contentKey, orderType }: Ordered,
  config: ApiConfig,
): [string, OpenOrder][] {
  return Object.entries(openOrders).filter(([key, { sentAt }]) => {
    const last = parseWriteKey(key);
    const isSameKind = last.kind === orderType && last.storeId === config.STOREID;
    return (
      isSameKind &&
      haveCommonProducts(last.contentKey, contentKey) &&
      Date.now() - sentAt < maxUnconfirmedAgeMs
    );
  });
}

/**
 * True when some of these products were ordered a short while ago and the user hasn't seen the
 * result.
 */
export const hasOpenOrder =
  (order: Ordered, config: ApiConfig): AppThunk<boolean> =>
  (_dispatch, getState) =>
    listUnconfirmed(getState().cart.openOrders, order, config).length > 0;

const searchHistory =
  (order: LostOrderQuery, config: ApiConfig): AppThunk<Promise<Search>> =>
  async (_dispatch, getState) => {
    const recent = await readRecentOrders(order.orderType, config);
    const { openOrders, placedIds } = getState().cart;
    const ownKey = getKey(order, config);
    const unconfirmedOrders = listUnconfirmed(openOrders, order, config).map(([key, last]) => ({
      key,
      isUnderWay: !last.hasEnded && Date.now() - last.sentAt < maxProcessingMs,
      added: (recent ?? []).filter(
        (entry) =>
          !placedIds.includes(readId(entry)) &&
          isAddedSince(last, { id: entry.id, date: entry.orderDate }),
      ),
    }));
    const own = unconfirmedOrders.find(({ key }) => key === ownKey);
    const others = unconfirmedOrders
      .filter(({ key }) => key !== ownKey)
      .map(({ key, isUnderWay, added }) => {
        const { contentKey } = parseWriteKey(key);
        const found = added.filter(({ items = [] }) =>
          haveCommonProducts(getContentKey(items), contentKey),
        );
        return { key, isUnderWay, ids: found.map(readId) };
      });
    const isUnderWay =
      own?.isUnderWay || others.some((other) => other.isUnderWay && other.ids.length === 0);
    return {
      recent,
      isUnknown: isUnderWay || (unconfirmedOrders.length > 0 && !recent),
      placed: own && order.findPlaced(own.added),
      others: others.filter(({ ids }) => ids.length > 0),
    };
  };

/**
 * Reasons not to send an order: the basket is already ordered, in its present state or before a
 * change, or this is unknown. A user who was told about the order from before the change may send
 * this one too.
 */
export type Obstacle = 'placed' | 'otherPlaced' | 'unknown';

function toObstacle({ isUnknown, others, placed }: Search): Obstacle | undefined {
  if (placed) return 'placed';
  if (isUnknown) return 'unknown';
  return others.length > 0 ? 'otherPlaced' : undefined;
}

/**
 * Finds a reason not to send an order, for a caller that tells the user. Marks orders from before a
 * change of the basket as reported, so that the next order can be sent.
 */
const reportObstacle =
  (
    order: LostOrderQuery,
    config: ApiConfig,
  ): AppThunk<Promise<Pick<Search, 'placed' | 'recent'> & { obstacle?: Obstacle }>> =>
  async (dispatch) => {
    if (!dispatch(hasOpenOrder(order, config))) {
      const recent = await getPrefetched(order.orderType, config);
      if (recent) return { recent };
    }
    const search = await dispatch(searchHistory(order, config));
    const obstacle = toObstacle(search);
    if (obstacle === 'otherPlaced') {
      for (const { key, ids } of search.others) dispatch(orderResultSeen({ key, ids }));
    }
    return { obstacle, placed: search.placed, recent: search.recent };
  };

/** Finds a reason not to send an order. Changes nothing: the next order still reports it. */
export const findLostOrder =
  (order: LostOrderQuery, config: ApiConfig): AppThunk<Promise<Obstacle | undefined>> =>
  async (dispatch) => {
    if (!dispatch(hasOpenOrder(order, config))) return undefined;
    return toObstacle(await dispatch(searchHistory(order, config)));
  };

/** Like `reportObstacle`, for callers that take a payment before they send the order. */
export const reportLostOrder =
  (order: LostOrderQuery, config: ApiConfig): AppThunk<Promise<Obstacle | undefined>> =>
  async (dispatch) => {
    if (!dispatch(hasOpenOrder(order, config))) return undefined;
    return (await dispatch(reportObstacle(order, config))).obstacle;
  };

/** Sends an order exactly once, however often it is called and whatever has failed before. */
export const submitOnce =
  <Result extends SubmissionResult>(
    order: Submission<Result>,
    config: ApiConfig,
  ): AppThunk<Promise<Result>> =>
  (dispatch) => {
    const key = getKey(order, config);
    const withSeenResult = (result: Result): Result => ({
      ...result,
      seenResult: { key, ids: order.readIds(result) },
    });
    return sendOnce(
      { kind: order.orderType, storeId: config.STOREID, contentKey: order.contentKey },
      async () => {
        // Any later failure leaves open whether the server has got the order.
        if (!(await checkInternetStatus())) {
          return { ...order.notPlaced, isUnconfirmed: dispatch(hasOpenOrder(order, config)) };
        }
        const { obstacle, placed, recent } = await dispatch(reportObstacle(order, config));
        if (placed) return withSeenResult(order.describePlaced(placed));
        if (obstacle) {
          const hasEarlierOrder = obstacle === 'otherPlaced';
          return { ...order.notPlaced, hasEarlierOrder, isUnconfirmed: !hasEarlierOrder };
        }
        dispatch(orderSent({ key, sentAt: Date.now(), knownIds: recent?.map(readId) }));
        try {
          const result = await order.send();
          if (result.success) return withSeenResult(result);
          if (!result.isUnconfirmed) dispatch(orderFailed({ key }));
          // After an error message the user may change the basket, and then this order could no
          // longer be recognised.
          const placedAnyway = recent && (await dispatch(searchHistory(order, config))).placed;
          return placedAnyway ? withSeenResult(order.describePlaced(placedAnyway)) : result;
        } catch (error) {
          dispatch(orderResultSeen({ key, ids: [] }));
          throw error;
        }
      },
    );
  };
