import type { ApiConfig } from '#/api/api-config';
import type { PaymentUpdate } from '#/api/endpoints/orders';
import { getRemoteFlags } from '#/api/remote-flags';
import { ORDER_STATUS, OrderType } from '#/constants';
import type { OrderHistoryRecord } from '#/types/orders';
import { isRecord } from '#/utils/records';
import { isCurrentStore } from '../current-store';
import { getRewardOrderDetailAction, updateRewardOrderAction } from '../order/services';
import type { RootState } from '../root-state';
import { getContentKey, sendOnce } from '../send-once';
import type { AppThunk } from '../thunk';
import { isWithin } from '../unconfirmed-writes/age';
import { maxRetryAgeMs } from '../unconfirmed-writes/reducer';
import { getRewardPointSuccess } from '../user/actions';
import { getRewardPointsAction } from '../user/points';
import { rewardsSettled } from './actions';
import type { ReservedRewards } from './reducer';

// Rewards that cost more points than the store has are reserved first and then paid for. Until the
// result of the payment is known, the same bag leads to the same order, so that points are deducted
// only once.

export const selectBagContentKey = ({ rewardCart }: RootState) =>
  getContentKey(rewardCart.rewardsData);

export const selectReservedRewards = ({ cart, store }: RootState): ReservedRewards | undefined =>
  cart.reservedRewards[store.currentStore?.storeId ?? ''];

/** True when the points for the rewards in the bag have been deducted, or may have been. */
export function isBagReserved(state: RootState): boolean {
  const { contentKey, orderNumber, sentAt = 0 } = selectReservedRewards(state) ?? {};
  const isRecent = Boolean(orderNumber) || isWithin(sentAt, maxRetryAgeMs);
  return contentKey === selectBagContentKey(state) && isRecent;
}

/**
 * The points that are available for the bag. Points that an order of the same bag has already
 * deducted still count, and so do points that are refunded before another bag is ordered: the user
 * must not pay cash for them too.
 */
export function selectBagBalance(state: RootState): number {
  const { balance, isPaid, orderNumber } = selectReservedRewards(state) ?? {};
  const isKept = isBagReserved(state) || (Boolean(orderNumber) && !isPaid);
  return Math.floor((isKept ? balance : state.user.userRewardPoints) ?? 0);
}

/** Loads the order of reserved rewards; undefined when the request fails. */
export const readReservedOrderAction =
  (
    { orderNumber, isBFF }: Pick<ReservedRewards, 'orderNumber'> & { isBFF: boolean },
    config: ApiConfig,
  ): AppThunk<Promise<OrderHistoryRecord | 'cancelled' | undefined>> =>
  async (dispatch) => {
    const query = { isBFF, orderType: OrderType.REWARDS, orderNumber };
    const { success, data } = await dispatch(getRewardOrderDetailAction(query, config));
    const orders = success && isRecord(data) && Array.isArray(data.orders) ? data.orders : [];
    const order: OrderHistoryRecord | undefined = orders[0];
    return order?.orderStatus?.toLowerCase() === ORDER_STATUS.CANCELLED ? 'cancelled' : order;
  };

/**
 * The server's response to the result that the payment page has reported. Only this response
 * counts.
 */
export type Verdict = 'confirmed' | 'rejected' | 'noResponse';

/**
 * Reports the result of the payment to the server. After a failed payment the points are refunded.
 */
export const reportPaymentAction =
  (
    { reserved, report }: { reserved: ReservedRewards; report: PaymentUpdate },
    config: ApiConfig,
  ): AppThunk<Promise<Verdict>> =>
  (dispatch) => {
    const { contentKey, orderId, orderNumber } = reserved;
    const { STOREID: storeId } = config;
    return sendOnce({ kind: `payment of ${orderNumber}`, storeId, contentKey }, async () => {
      const request: PaymentUpdate = { ...report, orderId, orderNumber };
      const { success, data } = await dispatch(updateRewardOrderAction({ request }, config));
      if (!success || !isRecord(data)) return 'noResponse';
      if (data.success === false) return 'rejected';
      dispatch(rewardsSettled({ storeId }));
      return 'confirmed';
    });
  };

/** Reports of a payment without a payment page: nothing was left to pay, or the user has left it. */
export const paid = { success: true, data: { status: 'success' } };
export const unpaid = { success: false, data: { status: 'failure' } };

/** 'free' means that no rewards are reserved any longer; 'ordered' that they were paid already. */
export type Release = 'free' | 'ordered' | 'noResponse';

/**
 * Returns the reserved rewards and gets their points back, because the user no longer wants this
 * bag. Those that are paid already are ordered: the payment page may have been closed before it could
 * say so. After a request without a response the store can't order others.
 */
export const releaseRewardsAction =
  (_request: object, config: ApiConfig): AppThunk<Promise<Release>> =>
  async (dispatch, getState) => {
    const reserved = selectReservedRewards(getState());
    if (!reserved?.orderNumber) return 'free';
    const { STOREID: storeId } = config;
    const send = ({ data }: typeof paid) =>
      dispatch(reportPaymentAction({ reserved, report: data }, config));
    const refund = reserved.isPaid ? 'rejected' : await send(unpaid);
    // The server refuses to take rewards back if it has received the money.
    const verdict = refund === 'rejected' ? await send(paid) : refund;
    const { orderHistoryBFF: isBFF, useRewardsBFF } = getRemoteFlags();
    if (verdict === 'noResponse') {
      // A server may take no report about an order that it has cancelled by itself.
      const { orderNumber } = reserved;
      const order = await dispatch(readReservedOrderAction({ orderNumber, isBFF }, config));
      if (order !== 'cancelled') return 'noResponse';
    }
    dispatch(rewardsSettled({ storeId }));
    const release = refund === 'rejected' && verdict === 'confirmed' ? 'ordered' : 'free';
    if (!isCurrentStore(getState(), storeId)) return release;
    // Shows the balance from before the order until the new one is loaded.
    if (refund === 'confirmed') dispatch(getRewardPointSuccess({ points: reserved.balance }));
    void dispatch(getRewardPointsAction({ storeId, useRewardsBFF }, config));
    return release;
  };
