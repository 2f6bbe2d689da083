import type { ApiConfig } from '#/api/api-config';
import { OrderAPI, type OrderSubmission } from '#/api/endpoints/orders';
import { parseFailure } from '#/api/failures';
import { cancelled } from '#/api/http';
import { OrderType, responseStatus } from '#/constants';
import { GetCartRewards, GetRewardCartItem, inEnglish } from '#/domain/pricing/cart/reward-orders';
import type { RewardCartItem, RewardOrderRequest } from '#/domain/pricing/types';
import type { LocalisedText } from '../global/types';
import type { OrderHistoryRecord } from '../order/types';
import { getContentKey } from '../send-once';
import type { AppThunk } from '../thunk';
import { orderAnswered } from './actions';
import { lookForOrder, type SubmissionResult, submitOnce, type Wanted } from './submissions';

interface RewardOrderParameters {
  request?: RewardOrderRequest;
  rewardOrderBFFEnabled?: boolean;
}

export interface RewardCheckoutResult extends SubmissionResult {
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
    const { body, message = '' } = parseFailure(error);
    return {
      success: false,
      msg: message,
      data: body,
      ...(error === cancelled && { isTimedOut: true }),
    };
  }
}

/** Describes rewards by their names, since the history has other ids than the rewards. */
const describeRewards = (rewards: { name: string; quantity?: number }[]) =>
  getContentKey(rewards.map(({ name, quantity }) => ({ id: name, quantity })));

/** What the history is searched for, to tell whether these rewards are ordered. */
function findRewardOrder(cartItems: readonly RewardCartItem[]): Wanted {
  const rewards = describeRewards(
    cartItems.map(({ rewardName, quantity }) => ({ name: rewardName, quantity })),
  );
  return {
    contentKey: getContentKey(cartItems),
    orderType: OrderType.REWARDS,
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
  };
}

/** Whether the rewards of the bag are ordered already, by an order whose response was lost. */
export const lookForBagOrder =
  (config: ApiConfig): ReturnType<typeof lookForOrder> =>
  (dispatch, getState) => {
    const { rewardsData } = getState().rewardCart;
    const order = findRewardOrder(GetRewardCartItem(GetCartRewards(rewardsData)));
    return dispatch(lookForOrder(order, config));
  };

const readCodes = ({ items = [] }: OrderHistoryRecord): string =>
  items
    .flatMap(({ counponInfo }): { code?: string }[] =>
      Array.isArray(counponInfo) ? counponInfo : [],
    )
    .map(({ code }) => code)
    .filter(Boolean)
    .join(',');

/** Places a reward order once: points are not taken twice. It fails only without a request. */
export const RewardOrderCheckoutAction =
  (
    { request, ...options }: RewardOrderParameters,
    config: ApiConfig,
  ): AppThunk<Promise<RewardCheckoutResult>> =>
  async (dispatch) => {
    if (!request) throw 'Order request not found!';
    const [{ cartItems }] = request;
    const submission = submitOnce<RewardCheckoutResult>(
      {
        ...findRewardOrder(cartItems),
        send: () => submitRewards({ ...options, request }, config),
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
        readIds: ({ data }) =>
          'Internal' in data ? (data.Internal ?? []).map(({ orderId }) => String(orderId)) : [],
        notPlaced: { success: false, msg: '', data: [] },
      },
      config,
    );
    const { answered, ...result } = await dispatch(submission);
    if (answered) dispatch(orderAnswered(answered));
    return result;
  };
