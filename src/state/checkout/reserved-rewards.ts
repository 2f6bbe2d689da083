import type { ApiConfig } from '#/api/api-config';
import { ORDER_STATUS, OrderType } from '#/constants';
import { isRecord } from '#/utils/records';
import { getRewardOrderDetailAction, updateRewardOrderAction } from '../order/services';
import type { OrderHistoryRecord } from '../order/types';
import type { RootState } from '../root-state';
import { getContentKey, sendOnce } from '../send-once';
import type { AppThunk } from '../thunk';
import { rewardsSettled } from './actions';
import { maxUnconfirmedAgeMs, type ReservedRewards } from './reducer';

// Rewards that cost more points than the store has are set aside first, and paid for then. As long as
// nobody knows how that has ended, the same bag leads back to the same order: points are taken once.

export const selectBagGoods = ({ rewardCart }: RootState) => getContentKey(rewardCart.rewardsData);

/** What was set aside for the current store. */
export const selectReservedRewards = ({ cart, store }: RootState): ReservedRewards | undefined =>
  cart.reservedRewards[store.currentStore?.storeId ?? ''];

/** Whether the rewards of the bag have their points already, or may have them. */
export function isBagHeld(state: RootState): boolean {
  const { contentKey, orderNumber, sentAt = 0 } = selectReservedRewards(state) ?? {};
  const isRecent = Boolean(orderNumber) || Date.now() - sentAt < maxUnconfirmedAgeMs;
  return contentKey === selectBagGoods(state) && isRecent;
}

/**
 * The points that the bag is paid from. Those that an order of it has taken already still count, and
 * so do those that go back before another bag is ordered: the cash must not be asked for them too.
 */
export function selectBagBalance(state: RootState): number {
  const { balance, isPaid, orderNumber } = selectReservedRewards(state) ?? {};
  const isKept = isBagHeld(state) || (Boolean(orderNumber) && !isPaid);
  return Math.floor((isKept ? balance : state.user.userRewardPoints) ?? 0);
}

/** Reads the order of reserved rewards; undefined when it can't be read, or was given up. */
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

/** What the server says to what the payment page has reported. Only that counts. */
export type Verdict = 'confirmed' | 'rejected' | 'noResponse';

/** Tells the server how the payment has ended. A failure gives the points back. */
export const reportPaymentAction =
  (
    { reserved, report }: { reserved: ReservedRewards; report: object },
    config: ApiConfig,
  ): AppThunk<Promise<Verdict>> =>
  (dispatch) => {
    const { contentKey, orderId, orderNumber } = reserved;
    const { STOREID: storeId } = config;
    return sendOnce({ kind: `payment of ${orderNumber}`, storeId, contentKey }, async () => {
      const request = { ...report, orderId, orderNumber };
      const { success, data } = await dispatch(updateRewardOrderAction({ request }, config));
      if (!success || !isRecord(data)) return 'noResponse';
      if (data.success === false) return 'rejected';
      dispatch(rewardsSettled({ storeId }));
      return 'confirmed';
    });
  };
