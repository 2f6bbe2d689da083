import type { ApiConfig } from '#/api/api-config';
import { AllOrdersAPI } from '#/api/endpoints/orders';
import { withDefaultVersion } from '#/api/endpoints/routes';
import { getRemoteFlags } from '#/api/remote-flags';
import { asList, requestOrUndefined } from '#/api/request-safely';
import type { RecordId } from '#/domain/pricing/types';
import type { OrderHistoryRecord } from '../order/types';
import {
  getContentKey,
  getWriteKey,
  haveCommonProducts,
  parseWriteKey,
  sendOnce,
  type WriteRequest,
} from '../send-once';
import type { AppThunk } from '../thunk';
import { isAddedSince } from '../unconfirmed-writes/send-without-duplicates';
import { orderAnswered, orderFailed, orderSent } from './actions';
import { maxUnconfirmedAgeMs, type OpenOrder } from './reducer';

// An order that has failed may be there all the same, when only its response was lost. No server can
// tell a repeated request from the next order of the same goods, so the app looks into the history
// before it sends them again. What is open is saved, since the app may be closed before the response
// is there.

/** Milliseconds that an order waits for the history. */
const historyTimeoutMs = 5_000;

/** Milliseconds after which a slow server has placed an order, or never will. */
const maxPlacingMs = 2 * 60_000;

export interface SubmissionResult {
  success: boolean;
  /** Whether nothing was sent, because the basket was ordered already, before it was changed. */
  hasEarlierOrder?: boolean;
  /** Whether the app has given up waiting, while the server may still place the order. */
  isTimedOut?: boolean;
  /** Payload of `orderAnswered`, which is dispatched once the user has heard of the order. */
  answered?: { key: string; ids: string[] };
}

export interface Submission<Result> extends Pick<WriteRequest, 'contentKey'> {
  /** Type of the order, by which the history is searched for it. */
  orderType: string;
  /** Sends the order. Throws only when the server has refused it for good. */
  send: () => Promise<Result>;
  /** Picks what this order has led to from the orders that are new; undefined when one is missing. */
  findPlaced: (added: OrderHistoryRecord[]) => OrderHistoryRecord[] | undefined;
  describePlaced: (placed: readonly OrderHistoryRecord[]) => Result;
  readIds: (result: Result) => string[];
  notPlaced: Result;
}

function readRecentOrders(orderType: string, config: ApiConfig) {
  const isBFF = getRemoteFlags().orderHistoryBFF;
  const query = { isBFF, orderType, offset: 0, limit: 10 };
  return requestOrUndefined(
    () =>
      AllOrdersAPI.getOrder(query, { ...withDefaultVersion(config), timeout: historyTimeoutMs }),
    // Some say nothing of their lines.
    ({ orders }) => asList(orders)?.map((order) => ({ ...order, items: order.items ?? [] })),
  );
}

const readId = ({ id }: { id: RecordId }) => String(id);

type Ordered = Pick<Submission<unknown>, 'contentKey' | 'orderType'>;
export type Wanted = Ordered & Pick<Submission<unknown>, 'findPlaced'>;

interface Search {
  /** The newest orders, where the history can tell. */
  recent?: OrderHistoryRecord[];
  /**
   * Whether some of the goods were sent a short while ago, and nobody can tell what became of them:
   * the history is out of reach, or the server may still be placing them.
   */
  isUnknown: boolean;
  /** What the same goods have led to after all. */
  placed?: OrderHistoryRecord[];
  /** Doubtful orders of a basket that was changed since, with what they have led to. */
  others: { key: string; ids: string[] }[];
}

const getKey = ({ contentKey, orderType }: Ordered, { STOREID: storeId }: ApiConfig) =>
  getWriteKey({ kind: orderType, storeId, contentKey });

/** The orders of this basket, as it is or as it was, of which nobody has heard, by their keys. */
function listDoubtful(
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

/** Whether some of these goods were ordered a short while ago, and the user has not heard of it. */
export const hasOpenOrder =
  (order: Ordered, config: ApiConfig): AppThunk<boolean> =>
  (_dispatch, getState) =>
    listDoubtful(getState().cart.openOrders, order, config).length > 0;

const searchHistory =
  (order: Wanted, config: ApiConfig): AppThunk<Promise<Search>> =>
  async (_dispatch, getState) => {
    const recent = await readRecentOrders(order.orderType, config);
    const { openOrders, placedIds } = getState().cart;
    const ownKey = getKey(order, config);
    const doubtful = listDoubtful(openOrders, order, config).map(([key, last]) => ({
      key,
      isUnderWay: !last.hasEnded && Date.now() - last.sentAt < maxPlacingMs,
      added: (recent ?? []).filter(
        (entry) =>
          !placedIds.includes(readId(entry)) &&
          isAddedSince(last, { id: entry.id, date: entry.orderDate }),
      ),
    }));
    const own = doubtful.find(({ key }) => key === ownKey);
    const others = doubtful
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
      isUnknown: isUnderWay || (doubtful.length > 0 && !recent),
      placed: own && order.findPlaced(own.added),
      others: others.filter(({ ids }) => ids.length > 0),
    };
  };

/**
 * What speaks against sending an order: its basket is ordered already, as it is or as it was before a
 * change, or nobody can tell. A user who has heard of the order before the change may send this one too.
 */
export type Obstacle = 'placed' | 'otherPlaced' | 'unknown';

function judge({ isUnknown, others, placed }: Search): Obstacle | undefined {
  if (placed) return 'placed';
  if (isUnknown) return 'unknown';
  return others.length > 0 ? 'otherPlaced' : undefined;
}

const findObstacle =
  (
    order: Wanted,
    config: ApiConfig,
  ): AppThunk<Promise<Pick<Search, 'placed' | 'recent'> & { obstacle?: Obstacle }>> =>
  async (dispatch) => {
    const search = await dispatch(searchHistory(order, config));
    const obstacle = judge(search);
    if (obstacle === 'otherPlaced') {
      for (const { key, ids } of search.others) dispatch(orderAnswered({ key, ids }));
    }
    return { obstacle, placed: search.placed, recent: search.recent };
  };

/** Like `findLostOrder`, for a caller who only wants to know: the next order still hears of it. */
export const lookForOrder =
  (order: Wanted, config: ApiConfig): AppThunk<Promise<Obstacle | undefined>> =>
  async (dispatch) => {
    if (!dispatch(hasOpenOrder(order, config))) return undefined;
    return judge(await dispatch(searchHistory(order, config)));
  };

/** What speaks against sending an order, for a caller who asks for money before it goes out. */
export const findLostOrder =
  (order: Wanted, config: ApiConfig): AppThunk<Promise<Obstacle | undefined>> =>
  async (dispatch) => {
    if (!dispatch(hasOpenOrder(order, config))) return undefined;
    return (await dispatch(findObstacle(order, config))).obstacle;
  };

/** Sends an order once, however often and after whatever failure it is asked for. */
export const submitOnce =
  <Result extends SubmissionResult>(
    order: Submission<Result>,
    config: ApiConfig,
  ): AppThunk<Promise<Result>> =>
  (dispatch) => {
    const key = getKey(order, config);
    const answer = (result: Result): Result => ({
      ...result,
      answered: { key, ids: order.readIds(result) },
    });
    return sendOnce(
      { kind: order.orderType, storeId: config.STOREID, contentKey: order.contentKey },
      async () => {
        const { obstacle, placed, recent } = await dispatch(findObstacle(order, config));
        if (placed) return answer(order.describePlaced(placed));
        if (obstacle) return { ...order.notPlaced, hasEarlierOrder: obstacle === 'otherPlaced' };
        dispatch(orderSent({ key, sentAt: Date.now(), knownIds: recent?.map(readId) }));
        try {
          const result = await order.send();
          if (result.success) return answer(result);
          if (!result.isTimedOut) dispatch(orderFailed({ key }));
          // Told of a failure, the user may change the basket, which nobody would know again then.
          const late = recent && (await dispatch(searchHistory(order, config))).placed;
          return late ? answer(order.describePlaced(late)) : result;
        } catch (error) {
          dispatch(orderAnswered({ key, ids: [] }));
          throw error;
        }
      },
    );
  };
