import dayjs from 'dayjs';
import type { ApiConfig } from '#/api/api-config';
import { AllOrdersAPI } from '#/api/endpoints/orders';
import { getRemoteFlags } from '#/api/remote-flags';
import { responseStatus } from '#/constants';
import type { RecordId } from '#/domain/pricing/types';
import { readDay } from '#/utils/dates/read-date';
import { type Errand, getErrandKey, sendOnce } from '../once';
import type { OrderHistoryRecord } from '../order/types';
import type { AppThunk } from '../thunk';
import { orderAnswered, orderSent } from './actions';
import { longestDoubt, type OpenOrder } from './reducer';

// An order that has failed may be there all the same, when only its answer was lost. The server knows
// it again by its request, but not for long, and not when the user pays anew: then the history tells.
// What is open is saved, since the app may be closed before the answer is there.

/** Milliseconds that an order waits for the history. */
const longestWait = 5_000;

export interface Submission<Result> extends Pick<Errand, 'goods'> {
  /** By which the history finds it. */
  orderType: string;
  /** Throws only when the server has refused the order for good. */
  send: () => Promise<Result>;
  /** Picks what it has led to from the orders that are new; nothing when one is missing. */
  findPlaced: (added: OrderHistoryRecord[]) => OrderHistoryRecord[] | undefined;
  describePlaced: (placed: readonly OrderHistoryRecord[]) => Result;
  readIds: (result: Result) => string[];
  notPlaced: Result;
}

async function readRecentOrders(
  orderType: string,
  config: ApiConfig,
): Promise<OrderHistoryRecord[] | undefined> {
  const isBFF = getRemoteFlags().orderHistoryBFF;
  const query = { isBFF, orderType, offset: 0, limit: 10 };
  const answer = await AllOrdersAPI.getOrder(query, {
    ...config,
    timeout: longestWait,
  }).catch(() => null);
  const orders = answer?.status === responseStatus.OK ? answer.data?.orders : undefined;
  return Array.isArray(orders) ? orders : undefined;
}

/** Whether the order can be the one that went out then. Without a list from before its day tells. */
function isAddedSince({ knownIds, sentAt }: OpenOrder, { id, orderDate }: OrderHistoryRecord) {
  if (knownIds) return !knownIds.includes(String(id));
  return !readDay(orderDate)?.isBefore(dayjs(sentAt), 'day');
}

const readId = ({ id }: { id: RecordId }) => String(id);

type Wanted = Pick<Submission<unknown>, 'goods' | 'orderType' | 'findPlaced'>;

interface Search {
  /** The newest orders, where the history can tell. */
  recent?: OrderHistoryRecord[];
  /** The same goods went out a short while ago, and nobody has heard of them since. */
  isDoubtful: boolean;
  /** What they have led to after all. */
  placed?: OrderHistoryRecord[];
}

const getKey = ({ goods, orderType }: Wanted, { STOREID: storeId }: ApiConfig) =>
  getErrandKey({ kind: orderType, storeId, goods });

const searchHistory =
  (order: Wanted, config: ApiConfig): AppThunk<Promise<Search>> =>
  async (_dispatch, getState) => {
    const recent = await readRecentOrders(order.orderType, config);
    const { openOrders, placedIds } = getState().cart;
    const last = openOrders[getKey(order, config)];
    if (!last || Date.now() - last.sentAt >= longestDoubt) return { recent, isDoubtful: false };
    const added = recent?.filter(
      (entry) => !placedIds.includes(readId(entry)) && isAddedSince(last, entry),
    );
    return { recent, isDoubtful: true, placed: added && order.findPlaced(added) };
  };

/**
 * Whether these goods were ordered already, though nobody has said so. Whoever asks for money before
 * the order goes out looks here first.
 */
export const findLostOrder =
  (order: Wanted, config: ApiConfig): AppThunk<Promise<'none' | 'placed' | 'unknown'>> =>
  async (dispatch, getState) => {
    if (!getState().cart.openOrders[getKey(order, config)]) return 'none';
    const { isDoubtful, placed, recent } = await dispatch(searchHistory(order, config));
    if (placed) return 'placed';
    return isDoubtful && !recent ? 'unknown' : 'none';
  };

/** Sends an order once, however often and after whatever failure it is asked for. */
export const submitOnce =
  <Result extends { success: boolean }>(
    order: Submission<Result>,
    config: ApiConfig,
  ): AppThunk<Promise<Result>> =>
  (dispatch) => {
    const key = getKey(order, config);
    const close = (ids: string[]) => dispatch(orderAnswered({ key, ids }));
    return sendOnce(
      { kind: order.orderType, storeId: config.STOREID, goods: order.goods },
      async () => {
        const { isDoubtful, placed, recent } = await dispatch(searchHistory(order, config));
        if (placed) {
          close(placed.map(readId));
          return order.describePlaced(placed);
        }
        if (isDoubtful && !recent) return order.notPlaced;
        dispatch(orderSent({ key, sentAt: Date.now(), knownIds: recent?.map(readId) }));
        try {
          const result = await order.send();
          if (result.success) {
            close(order.readIds(result));
            return result;
          }
          // Told of a failure, the user may change the basket, which nobody would know again then.
          const late = recent && (await dispatch(searchHistory(order, config))).placed;
          if (!late) return result;
          close(late.map(readId));
          return order.describePlaced(late);
        } catch (error) {
          close([]);
          throw error;
        }
      },
    );
  };
