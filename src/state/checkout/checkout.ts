import type { ApiConfig } from '#/api/api-config';
import { OrderAPI, type OrderSubmission } from '#/api/endpoints/orders';
import { isRejection, parseFailure } from '#/api/failures';
import { asList } from '#/api/request-safely';
import { ORDER_MODE, OrderPaymentMethod, responseStatus } from '#/constants';
import type { CardPaymentResult } from '#/domain/pricing/cart/order-request';
import { isSameId } from '#/domain/pricing/memoize';
import type { CartLineRecord } from '#/types/carts';
import type { RecordId } from '#/types/common';
import type { OrderHistoryRecord, PlaceOrderRequestRecord } from '#/types/orders';
import { sumOf, toNumber } from '#/utils/decimals';
import { getResponseOrderIds } from '#/utils/products';
import { isRecord } from '#/utils/records';
import { isCurrentStore } from '../current-store';
import { loadInvalidated } from '../loads/reducer';
import { getBaseMessage } from '../overlay/error-texts';
import { cartOrdered, nextOrderAllowed } from '../product-cart/actions';
import { checkCart, dropGoneCart, keepAddedLines } from '../product-cart/server-carts';
import { getExtraData } from '../product-cart/snapshot';
import { getContentKey, isForSameProducts } from '../send-once';
import { updateLastOrderPaymentMethod } from '../store/actions';
import type { AppThunk } from '../thunk';
import { isWithin } from '../unconfirmed-writes/age';
import { maxRetryAgeMs, maxUnconfirmedAgeMs } from '../unconfirmed-writes/reducer';
import { checkoutSuccess, paymentHeld, paymentsReleased } from './actions';
import type { OrderTerms } from './reducer';
import {
  getOrderKey,
  type Obstacle,
  type Ordered,
  reportLostOrder,
  type Submission,
  type SubmissionResult,
  submitOnce,
} from './submissions';

interface OrderParameters {
  /** The internal order, and for a split cart the external one. */
  request?: PlaceOrderRequestRecord[];
  isBFFEnabled?: boolean;
  isBffMultipleCartPersist?: boolean;
  /**
   * True when the order is already placed and only has to be found: sent again it would lack its
   * payment.
   */
  isPlaced?: boolean;
}

type Order = OrderParameters & Required<Pick<OrderParameters, 'request'>>;

export interface CheckoutResult extends SubmissionResult {
  /** Error code of the server, if there is one. */
  msg: string;
  /** Products that are out of stock, which is why the order was rejected. */
  shortProducts?: RecordId[];
  /** True if the server has rejected the order without giving a reason. */
  isRefused?: boolean;
  /** True if the basket was ordered or emptied meanwhile, which is why it is empty here now, too. */
  isBasketGone?: boolean;
  /** True if the amount on the card is still held, and pays for the next attempt. */
  isPaymentKept?: boolean;
  /** True if an amount that was held for an earlier attempt is released, as this order is paid otherwise. */
  isPaymentReleased?: boolean;
  estimatedPoints: number | null;
  /**
   * The day on which the whole order is delivered; undefined if it is unknown or there are two
   * days.
   */
  deliveryDate?: string;
  /** Ids separated by commas, as those of the external orders are. */
  internalOrderIds?: string;
  externalOrderIds?: string;
  /** True if an order whose response was lost is already paid, whatever the user has chosen now. */
  isPaidByCard?: boolean;
  /** True if such an order was sent with another payment, or another note, than the last press. */
  hasOtherPayment?: boolean;
  hasOtherNote?: boolean;
}

const notPlaced: CheckoutResult = { success: false, msg: '', estimatedPoints: null };
const basketGone: CheckoutResult = { ...notPlaced, isBasketGone: true };

function hasOrder({ External, Internal }: OrderSubmission): boolean {
  return Boolean(Internal?.[0]?.orderId || External?.[0]?.orderId);
}

function findCommonDay(
  orders: readonly { estimatedDeliveryDate?: string | null }[],
): string | undefined {
  const [day, ...others] = new Set(orders.map((order) => order.estimatedDeliveryDate));
  return others.length === 0 && day ? day : undefined;
}

/** Throws the server's error, so that the checkout can show the limit that the order exceeds. */
function throwIfOverLimit(error: unknown): void {
  const { body, errorCode } = parseFailure(error);
  if (errorCode === responseStatus.MAXIMUM_ORDER_LIMIT_EXCEED) throw { ...notPlaced, ...body };
}

const isCartOrdered = (failure: unknown): boolean => {
  const { body, errorCode } = parseFailure(failure);
  return [errorCode, body.msg].includes(responseStatus.ORDER_CART_ORDERED);
};

/** Statuses of a server that takes the same order a little later. */
const busyStatuses: readonly unknown[] = [425, responseStatus.TOO_MANY_REQUESTS];

/**
 * Throws the result of an order that the server has rejected without a known reason. It isn't lost:
 * the same order would be rejected each time.
 */
function throwIfRefused(error: unknown): void {
  const isOverLimit = parseFailure(error).errorCode === responseStatus.MAXIMUM_ORDER_LIMIT_EXCEED;
  const isBusy = isRecord(error) && busyStatuses.includes(error.status);
  const isRefused = isRejection(error) && !isBusy;
  if (isRefused && !isOverLimit) throw { ...notPlaced, isRefused };
}

function submit(
  { request, isBffMultipleCartPersist, isBFFEnabled }: Order,
  config: ApiConfig,
): AppThunk<Promise<CheckoutResult>> {
  return async (dispatch, getState) => {
    const [order] = request;
    let response: Awaited<ReturnType<typeof OrderAPI.submitOrder>>;
    let added: CartLineRecord[];
    try {
      const cart = await dispatch(checkCart(order?.cartId, config));
      if (cart.isGone) return basketGone;
      added = cart.added;
      response = await OrderAPI.submitOrder({ request, isBFFEnabled }, config);
    } catch (error) {
      if (isCartOrdered(error)) return basketGone;
      throwIfRefused(error);
      throwIfOverLimit(error);
      // The caller shows the error message.
      const msg = getBaseMessage(responseStatus.INTERNAL_SERVER_ERROR) ?? '';
      return { ...notPlaced, msg, isUnconfirmed: !isRejection(error) };
    }
    const { data } = response;
    if (response.status !== responseStatus.OK || !hasOrder(response.data ?? {})) {
      if (isCartOrdered(response)) return basketGone;
      throwIfOverLimit(response);
      return {
        ...notPlaced,
        msg: data?.msg ?? '',
        isUnconfirmed: !isRejection(response),
        shortProducts: asList(data?.products as RecordId[] | undefined),
      };
    }

    const { External, Internal } = response.data;
    if (order?.routeTypeId) void dispatch(keepAddedLines(order.routeTypeId, added, config));
    const isCard = Boolean(order?.paymentTransactionCardLastFourDigits);
    const lastOrderPaymentMethod = OrderPaymentMethod[isCard ? 'CARD' : 'COD'];
    try {
      dispatch(updateLastOrderPaymentMethod(lastOrderPaymentMethod));
      dispatch(
        checkoutSuccess({
          payload: {
            data: response.data,
            request,
            isBffMultipleCartPersist,
            lastOrderPaymentMethod,
          },
          extraData: getExtraData(getState()),
        }),
      );
    } catch {
      // The order is placed. If it were reported as failed, the user would place it again.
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

/**
 * Key of the ordered products. Gifts are left out, since they depend on the products and may change
 * at any time.
 */
const getOrderedKey = (lines: readonly { id: string | number; quantity?: number }[]) =>
  getContentKey(lines.filter((line) => !('isPromotional' in line && line.isPromotional)));

/**
 * True when the order from the history is this one. Prices may have changed, and lines may be
 * missing.
 */
function isOrderOf(
  { cartItems, totalPrice }: PlaceOrderRequestRecord,
  { items = [], ...order }: OrderHistoryRecord,
): boolean {
  const isListed = items.every((item) => cartItems.some(({ id }) => isSameId(id, item.id)));
  const isSamePrice = toNumber(order.totalPrice) === totalPrice;
  return (isListed && isSamePrice) || getOrderedKey(items) === getOrderedKey(cartItems);
}

const readTerms = ([order]: readonly PlaceOrderRequestRecord[]): OrderTerms => ({
  paymentType: order?.paymentType,
  note: order?.customerRemarksText,
});

const findOrder = ({ request }: Pick<Order, 'request'>): Ordered => ({
  contentKey: getOrderedKey(request.flatMap(({ cartItems }) => cartItems)),
  orderType: ORDER_MODE.ALL,
});

const createSubmission =
  (order: Order, config: ApiConfig): AppThunk<Submission<CheckoutResult>> =>
  (dispatch) => ({
    terms: readTerms(order.request),
    ...findOrder(order),
    partCount: order.request.length,
    send: async () =>
      order.isPlaced ? { ...notPlaced, isUnconfirmed: true } : dispatch(submit(order, config)),
    findPlaced: (added) =>
      order.request.flatMap((part) => {
        const index = added.findIndex((entry) => isOrderOf(part, entry));
        return index < 0 ? [] : added.splice(index, 1);
      }),
    // Orders from before an update of the app were saved without their terms.
    createResult: (placed, sent = readTerms(order.request)) => ({
      success: true,
      msg: 'Success',
      estimatedPoints: sumOf(placed, ({ estimatedPoints }) => toNumber(estimatedPoints)),
      deliveryDate: findCommonDay(placed),
      // The history doesn't tell the warehouses apart. Two ids are read as those of both orders.
      internalOrderIds: getResponseOrderIds(placed.map(({ id }) => ({ orderId: id }))),
      externalOrderIds: '',
      isPaidByCard: placed.some((found) => Boolean(found.paymentTransactionCardLastFourDigits)),
      hasOtherPayment: sent.paymentType !== readTerms(order.request).paymentType,
      hasOtherNote: sent.note !== readTerms(order.request).note,
    }),
    readIds: ({ externalOrderIds = '', internalOrderIds = '' }) =>
      [...internalOrderIds.split(','), ...externalOrderIds.split(',')].filter(Boolean),
    notPlaced,
  });

/** Removes what was ordered or emptied on another device from the basket. */
const dropGoneBasket =
  ([order]: readonly PlaceOrderRequestRecord[], { STOREID }: ApiConfig): AppThunk =>
  (dispatch, getState) => {
    const { routeTypeId } = order ?? {};
    if (routeTypeId && isCurrentStore(getState(), STOREID)) dispatch(dropGoneCart(routeTypeId));
  };

/** Lets the next press order the basket, after an order of some of its products got through. */
const allowNextOrder =
  ([order]: readonly PlaceOrderRequestRecord[], { STOREID: storeId }: ApiConfig): AppThunk =>
  (dispatch) => {
    const { routeTypeId } = order ?? {};
    if (routeTypeId) dispatch(nextOrderAllowed({ storeId, routeTypeId }));
  };

/** Lists the amounts that are held on a card for products of this order, and that it hasn't used. */
const listUnusedPayments =
  (
    request: PlaceOrderRequestRecord[],
    { isPaidByCard }: CheckoutResult,
    config: ApiConfig,
  ): AppThunk<string[]> =>
  (_dispatch, getState) => {
    const { cart, user } = getState();
    const orderKey = getOrderKey(findOrder({ request }), config);
    const unused = Object.entries(cart.heldPayments).filter(([key, held]) => {
      const { heldAt, payment, userId } = held;
      const isUsed =
        payment.paymentId === request[0]?.paymentTransactionId ||
        (isPaidByCard && key === orderKey);
      const isOfUser = userId === user.userMobile && isWithin(heldAt, maxUnconfirmedAgeMs);
      return !isUsed && isOfUser && isForSameProducts(key, orderKey);
    });
    return unused.map(([key]) => key);
  };

/**
 * Places the orders of a basket exactly once, however often it is called and whatever has failed
 * before. Rejects only when there is no request, when the server rejects the order with an error
 * status, or with the server's response when the store has reached its daily limit.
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
    if (result.isBasketGone) dispatch(dropGoneBasket(request, config));
    if (result.hasEarlierOrder && !result.isUnconfirmed) dispatch(allowNextOrder(request, config));
    if (result.success) {
      // Vouchers that were sent with the order are used up.
      dispatch(loadInvalidated('rewardProducts'));
      const routeTypeId = request[0]?.routeTypeId;
      if (routeTypeId) dispatch(cartOrdered({ storeId: config.STOREID, routeTypeId }));
      const unused = dispatch(listUnusedPayments(request, result, config));
      if (unused.length === 0) return result;
      dispatch(paymentsReleased(unused));
      return { ...result, isPaymentReleased: true };
    }
    const isPaymentKept = dispatch(findHeldPaymentAction({ request }, config)) !== undefined;
    return isPaymentKept ? { ...result, isPaymentKept } : result;
  };

/**
 * Finds a reason not to charge a card for these orders: they, or those from before a change of the
 * basket, were placed although their response was lost, or the basket is gone.
 */
export const findObstacleAction =
  (order: Order, config: ApiConfig): AppThunk<Promise<Obstacle | 'basketGone' | undefined>> =>
  async (dispatch) => {
    const submission = dispatch(createSubmission(order, config));
    const obstacle = await dispatch(reportLostOrder(submission, config));
    if (obstacle === 'otherPlaced') dispatch(allowNextOrder(order.request, config));
    if (obstacle) return obstacle;
    const { isGone } = await dispatch(checkCart(order.request[0]?.cartId, config));
    if (!isGone) return undefined;
    dispatch(dropGoneBasket(order.request, config));
    return 'basketGone';
  };

const getAmount = (request: readonly PlaceOrderRequestRecord[]) =>
  sumOf(request, ({ totalPrice }) => totalPrice);

/**
 * Saves the payment of an order before that is sent. If the server never gets the order, the next
 * attempt is paid with it, and the card isn't charged again.
 */
export const holdPaymentAction =
  (
    { request, payment }: Pick<Order, 'request'> & { payment: CardPaymentResult },
    config: ApiConfig,
  ): AppThunk =>
  (dispatch, getState) => {
    const key = getOrderKey(findOrder({ request }), config);
    const { userMobile: userId } = getState().user;
    dispatch(paymentHeld({ key, userId, payment, amount: getAmount(request), heldAt: Date.now() }));
  };

/** Returns the payment that is held for the same order, if there is one. */
export const findHeldPaymentAction =
  (
    { request }: Pick<Order, 'request'>,
    config: ApiConfig,
  ): AppThunk<CardPaymentResult | undefined> =>
  (_dispatch, getState) => {
    const { cart, user } = getState();
    const held = cart.heldPayments[getOrderKey(findOrder({ request }), config)];
    if (!held || held.userId !== user.userMobile || held.amount !== getAmount(request)) return;
    return isWithin(held.heldAt, maxRetryAgeMs) ? held.payment : undefined;
  };
