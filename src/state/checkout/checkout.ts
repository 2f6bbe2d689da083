import type { ApiConfig } from '#/api/api-config';
import { OrderAPI, type OrderSubmission } from '#/api/endpoints/orders';
import { parseFailure } from '#/api/failures';
import { cancelled } from '#/api/http';
import { asList } from '#/api/request-safely';
import { ORDER_MODE, OrderPaymentMethod, responseStatus } from '#/constants';
import { isSameId } from '#/domain/pricing/look-ups';
import type { PlaceOrderRequestRecord, RecordId } from '#/domain/pricing/types';
import { sumOf, toNumber } from '#/utils/decimals';
import { getResponseOrderIds } from '#/utils/products';
import { isRecord } from '#/utils/records';
import { loadInvalidated } from '../loads/reducer';
import type { OrderHistoryRecord } from '../order/types';
import { getBaseMessage } from '../overlay/error-texts';
import { cartOrdered } from '../product-cart/actions';
import { getExtraData } from '../product-cart/snapshot';
import { getContentKey } from '../send-once';
import { updateLastOrderPaymentMethod } from '../store/actions';
import type { AppThunk } from '../thunk';
import { checkoutSuccess } from './actions';
import { findLostOrder, type Submission, type SubmissionResult, submitOnce } from './submissions';

interface OrderParameters {
  /** The internal order, and for a split cart the external one. */
  request?: PlaceOrderRequestRecord[];
  isBFFEnabled?: boolean;
  isBffMultipleCartPersist?: boolean;
  /** Whether the order is placed, and only looked for: sent again it would lack its payment. */
  isPlaced?: boolean;
}

type Order = OrderParameters & Required<Pick<OrderParameters, 'request'>>;

export interface CheckoutResult extends SubmissionResult {
  /** The server's code for a refusal, if it gave one. */
  msg: string;
  /** Products that the order was refused for, since there aren't enough of them. */
  shortProducts?: RecordId[];
  /** Whether the server has read the order and won't take it, for a reason that it doesn't name. */
  isRefused?: boolean;
  estimatedPoints: number | null;
  /** The day on which the whole order comes; undefined where nobody knows, or on two days. */
  deliveryDate?: string;
  /** Ids separated by commas, as those of the external orders are. */
  internalOrderIds?: string;
  externalOrderIds?: string;
}

const notPlaced: CheckoutResult = { success: false, msg: '', estimatedPoints: null };

function hasOrder({ External, Internal }: OrderSubmission): boolean {
  return Boolean(Internal?.[0]?.orderId || External?.[0]?.orderId);
}

function findCommonDay(
  orders: readonly { estimatedDeliveryDate?: string | null }[],
): string | undefined {
  const [day, ...others] = new Set(orders.map((order) => order.estimatedDeliveryDate));
  return others.length === 0 && day ? day : undefined;
}

/** The checkout tells the user the amount that the store must stay below. */
function throwIfOverLimit(error: unknown): void {
  const { body, errorCode } = parseFailure(error);
  if (errorCode === responseStatus.MAXIMUM_ORDER_LIMIT_EXCEED) throw { ...notPlaced, ...body };
}

/** A refusal is no lost response: the same order would be refused each time. */
function throwIfRefused(error: unknown): void {
  const isOverLimit = parseFailure(error).errorCode === responseStatus.MAXIMUM_ORDER_LIMIT_EXCEED;
  const isRefused = isRecord(error) && error.status === responseStatus.BAD_REQUEST;
  if (isRefused && !isOverLimit) throw { ...notPlaced, isRefused };
}

function submit(
  { request, isBffMultipleCartPersist, isBFFEnabled }: Order,
  config: ApiConfig,
): AppThunk<Promise<CheckoutResult>> {
  return async (dispatch, getState) => {
    const answer = await OrderAPI.submitOrder({ request, isBFFEnabled }, config).catch(
      (error: unknown) => {
        throwIfRefused(error);
        throwIfOverLimit(error);
        return error === cancelled ? 'timedOut' : null;
      },
    );
    // That an order has failed, and why, is told by whoever has sent it.
    if (!answer || answer === 'timedOut') {
      const msg = getBaseMessage(responseStatus.INTERNAL_SERVER_ERROR) ?? '';
      return { ...notPlaced, msg, ...(answer && { isTimedOut: true }) };
    }
    const { data } = answer;
    if (answer.status !== responseStatus.OK || !hasOrder(answer.data ?? {})) {
      throwIfOverLimit(answer);
      return {
        ...notPlaced,
        msg: data?.msg ?? '',
        shortProducts: asList(data?.products as RecordId[] | undefined),
      };
    }

    const { External, Internal } = answer.data;
    const isCard = Boolean(request[0]?.paymentTransactionCardLastFourDigits);
    const lastOrderPaymentMethod = OrderPaymentMethod[isCard ? 'CARD' : 'COD'];
    try {
      dispatch(updateLastOrderPaymentMethod(lastOrderPaymentMethod));
      dispatch(
        checkoutSuccess({
          payload: { data: answer.data, request, isBffMultipleCartPersist, lastOrderPaymentMethod },
          extraData: getExtraData(getState()),
        }),
      );
    } catch {
      // The order is placed. Told otherwise, the user would place it again.
    }
    return {
      success: true,
      msg: 'Success',
      estimatedPoints: sumOf([...(Internal ?? []), ...(External ?? [])], ({ estimatedPoints }) =>
        toNumber(estimatedPoints),
      ),
      deliveryDate: findCommonDay([...(Internal ?? []), ...(External ?? [])]),
      internalOrderIds: getResponseOrderIds(Internal),
      externalOrderIds: getResponseOrderIds(External),
    };
  };
}

/** What the store has asked for. Gifts follow from it, and may be others a moment later. */
const describeOrdered = (lines: readonly { id: string | number; quantity?: number }[]) =>
  getContentKey(lines.filter((line) => !('isPromotional' in line && line.isPromotional)));

/** Whether the history's order is this one. Prices may have changed, and lines be left out. */
function isOrderOf(
  { cartItems, totalPrice }: PlaceOrderRequestRecord,
  { items = [], ...order }: OrderHistoryRecord,
): boolean {
  const isListed = items.every((item) => cartItems.some(({ id }) => isSameId(id, item.id)));
  const isSamePrice = toNumber(order.totalPrice) === totalPrice;
  return (isListed && isSamePrice) || describeOrdered(items) === describeOrdered(cartItems);
}

const createSubmission =
  (order: Order, config: ApiConfig): AppThunk<Submission<CheckoutResult>> =>
  (dispatch) => ({
    contentKey: describeOrdered(order.request.flatMap(({ cartItems }) => cartItems)),
    orderType: ORDER_MODE.ALL,
    send: async () => (order.isPlaced ? notPlaced : dispatch(submit(order, config))),
    findPlaced(added) {
      const placed = order.request.flatMap((part) => {
        const place = added.findIndex((entry) => isOrderOf(part, entry));
        return place < 0 ? [] : added.splice(place, 1);
      });
      return placed.length === order.request.length ? placed : undefined;
    },
    describePlaced: (placed) => ({
      success: true,
      msg: 'Success',
      estimatedPoints: sumOf(placed, ({ estimatedPoints }) => toNumber(estimatedPoints)),
      deliveryDate: findCommonDay(placed),
      internalOrderIds: getResponseOrderIds(placed.map(({ id }) => ({ orderId: id }))),
      externalOrderIds: '',
    }),
    readIds: ({ externalOrderIds = '', internalOrderIds = '' }) =>
      [...internalOrderIds.split(','), ...externalOrderIds.split(',')].filter(Boolean),
    notPlaced,
  });

/**
 * Places the orders of a basket once, however often and after whatever failure it is asked to. It fails
 * only without a request, and with what the server answers when the store has ordered as much as it
 * may in one day.
 */
export const checkoutAction =
  (
    { request, ...options }: OrderParameters,
    config: ApiConfig,
  ): AppThunk<Promise<CheckoutResult>> =>
  async (dispatch) => {
    if (!request) throw { msg: 'Order request not found!' };
    const submission = dispatch(createSubmission({ ...options, request }, config));
    const result = await dispatch(submitOnce(submission, config));
    if (result.success) {
      // Vouchers that have gone out with the order are used up.
      dispatch(loadInvalidated('rewardProducts'));
      const routeTypeId = request[0]?.routeTypeId;
      if (routeTypeId) dispatch(cartOrdered({ storeId: config.STOREID, routeTypeId }));
    }
    return result;
  };

/** Whether these orders, or those before a change, are placed already, though no response came. */
export const findLostOrderAction =
  (order: Order, config: ApiConfig): ReturnType<typeof findLostOrder> =>
  (dispatch) =>
    dispatch(findLostOrder(dispatch(createSubmission(order, config)), config));
