import type { ApiConfig } from '#/api/api-config';
import { OrderAPI, type OrderSubmission } from '#/api/endpoints/orders';
import { readFailure } from '#/api/failures';
import { OrderPaymentMethod, responseStatus } from '#/constants';
import type { PlaceOrderRequestRecord, RewardOrderRequest } from '#/domain/pricing/types';
import { readNumber, sumOf } from '#/utils/decimals';
import { getResponseOrderIds } from '#/utils/products';
import { showOverlayAction } from '../overlay/actions';
import { getBaseMessage } from '../overlay/error-texts';
import { getExtraData } from '../product-cart/snapshot';
import { updateLastOrderPaymentMethod } from '../store/actions';
import type { AppThunk } from '../thunk';
import { checkoutSuccess } from './actions';

const noRequest = 'Order request not found!';

/** An order goes out once: who asks while one is under way gets the result of that one. */
export function createLatch<Result>() {
  let running: Promise<Result> | null = null;
  return (start: () => Promise<Result>): Promise<Result> => {
    running ??= start().finally(() => {
      running = null;
    });
    return running;
  };
}

interface OrderParameters {
  /** The internal order, and for a split cart the external one. */
  request?: PlaceOrderRequestRecord[];
  isBFFEnabled?: boolean;
  isBffMultipleCartPersist?: boolean;
}

export interface CheckoutResult {
  success: boolean;
  msg: string;
  estimatedPoints: number | null;
  /** Separated by commas. */
  internalOrderIds?: string;
  externalOrderIds?: string;
}

const notPlaced: CheckoutResult = { success: false, msg: '', estimatedPoints: null };

function hasOrder({ External, Internal }: OrderSubmission): boolean {
  return Boolean(Internal?.[0]?.orderId || External?.[0]?.orderId);
}

/** The checkout tells the user the amount that the store must stay below. */
function throwIfOverLimit(error: unknown): void {
  const { body, errorCode } = readFailure(error);
  if (errorCode === responseStatus.MAXIMUM_ORDER_LIMIT_EXCEED) throw { ...notPlaced, ...body };
}

function submit(
  {
    request,
    isBffMultipleCartPersist,
    isBFFEnabled,
  }: OrderParameters & Required<Pick<OrderParameters, 'request'>>,
  config: ApiConfig,
): AppThunk<Promise<CheckoutResult>> {
  return async (dispatch, getState) => {
    const answer = await OrderAPI.submitOrder({ request, isBFFEnabled }, config).catch(
      (error: unknown) => {
        throwIfOverLimit(error);
        return null;
      },
    );
    if (!answer) {
      dispatch(showOverlayAction());
      const msg = getBaseMessage(responseStatus.INTERNAL_SERVER_ERROR) ?? '';
      return { ...notPlaced, msg };
    }
    const { data } = answer;
    if (answer.status !== responseStatus.OK || !hasOrder(answer.data)) {
      throwIfOverLimit(answer);
      dispatch(showOverlayAction(data, true));
      return { ...notPlaced, msg: data?.msg ?? '' };
    }

    const { External = [], Internal = [] } = answer.data;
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
      estimatedPoints: sumOf([...Internal, ...External], ({ estimatedPoints }) =>
        readNumber(estimatedPoints),
      ),
      internalOrderIds: getResponseOrderIds(Internal),
      externalOrderIds: getResponseOrderIds(External),
    };
  };
}

const orderLatch = createLatch<CheckoutResult>();

/**
 * Places an order. It fails only without a request, and with what the server answers when the store
 * has ordered as much as it may in one day.
 */
export const checkoutAction =
  (
    { request, ...options }: OrderParameters,
    config: ApiConfig,
  ): AppThunk<Promise<CheckoutResult>> =>
  async (dispatch) => {
    if (!request) throw { msg: noRequest };
    return orderLatch(() => dispatch(submit({ ...options, request }, config)));
  };

interface RewardOrderParameters {
  request?: RewardOrderRequest;
  rewardOrderBFFEnabled?: boolean;
}

export interface RewardCheckoutResult {
  success: boolean;
  msg: string;
  /** What the server answered, whether it placed the order or not. */
  data: OrderSubmission | [];
}

async function submitRewards(
  { request, rewardOrderBFFEnabled }: RewardOrderParameters & { request: RewardOrderRequest },
  config: ApiConfig,
): Promise<RewardCheckoutResult> {
  try {
    const answer = await OrderAPI.submitOrder({ request, rewardOrderBFFEnabled }, config);
    const data: OrderSubmission = answer.data ?? {};
    const success = answer.status === responseStatus.OK && Boolean(data.Internal?.[0]?.orderId);
    return { success, msg: success ? 'Success' : (data.msg ?? ''), data };
  } catch (error) {
    const { body, message = '' } = readFailure(error);
    return { success: false, msg: message, data: body };
  }
}

const rewardOrderLatch = createLatch<RewardCheckoutResult>();

export const RewardOrderCheckoutAction =
  (
    { request, ...options }: RewardOrderParameters,
    config: ApiConfig,
  ): AppThunk<Promise<RewardCheckoutResult>> =>
  async () => {
    if (!request) throw noRequest;
    return rewardOrderLatch(() => submitRewards({ ...options, request }, config));
  };
