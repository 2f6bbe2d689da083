import { createReducer } from '@reduxjs/toolkit';
import type { RecordId } from '#/domain/pricing/types';
import { rehydrated } from '../rehydrated';
import {
  addToCartSuccess,
  cartExpirationDateSuccess,
  orderAnswered,
  orderFailed,
  orderSent,
  rewardsReserved,
  rewardsSettled,
  updateCartSuccess,
} from './actions';

/** An order that went out, and of which nobody has heard since. */
export interface OpenOrder {
  sentAt: number;
  /** The orders that were there before it, where the history could tell. */
  knownIds?: string[];
  /** Whether its request has ended, so that the server isn't busy with it any longer. */
  hasEnded?: boolean;
}

/** An order of rewards that has its points and waits for its cash. */
export interface ReservedRewards {
  /** The goods as `getContentKey` writes them. */
  contentKey: string;
  orderId?: RecordId;
  /** Unknown until the order has a response: nobody can tell whether it has its points. */
  orderNumber?: RecordId;
  sentAt?: number;
  /** The store's points before they were taken: the cash is worked out from them. */
  balance: number;
  /** Whether the payment page says that the cash is paid, which the server hasn't confirmed yet. */
  isPaid?: boolean;
}

/** Milliseconds in which the same goods are the same order, and not the next one. */
export const maxUnconfirmedAgeMs = 30 * 60_000;

/** What the older cart still keeps. Goods, notes and rewards are in slices of their own. Saved. */
export interface OrderCartState {
  productCount: number;
  expirationDate: number | null;
  /** Orders that may be on their way, by store and goods. */
  openOrders: Record<string, OpenOrder>;
  /** The last orders that the user was told of. */
  placedIds: string[];
  /** Rewards that wait for their cash, by store. */
  reservedRewards: Record<string, ReservedRewards>;
}

const initialState: OrderCartState = {
  productCount: 0,
  expirationDate: null,
  openOrders: {},
  placedIds: [],
  reservedRewards: {},
};

/** Number of placed ids to keep: enough to know the recent orders of several stores again. */
const keptIds = 50;

export default createReducer(initialState, (builder) => {
  builder
    .addCase(addToCartSuccess, (state, { payload }) => {
      state.productCount = payload.productCount ?? 0;
    })
    .addCase(updateCartSuccess, (state, { payload }) => {
      state.productCount = payload.productCount ?? 0;
      state.expirationDate = payload.expirationDate ?? null;
    })
    .addCase(cartExpirationDateSuccess, (state, { payload }) => {
      state.expirationDate = payload;
    })
    .addCase(orderSent, (state, { payload: { key, ...order } }) => {
      const open = Object.entries(state.openOrders).filter(
        ([, { sentAt }]) => order.sentAt - sentAt < maxUnconfirmedAgeMs,
      );
      state.openOrders = { ...Object.fromEntries(open), [key]: order };
    })
    .addCase(orderFailed, (state, { payload: { key } }) => {
      const order = state.openOrders[key];
      if (order) order.hasEnded = true;
    })
    .addCase(orderAnswered, (state, { payload: { key, ids } }) => {
      delete state.openOrders[key];
      state.placedIds = [...ids, ...state.placedIds].slice(0, keptIds);
    })
    .addCase(rewardsReserved, (state, { payload: { storeId, ...reserved } }) => {
      state.reservedRewards[storeId] = reserved;
    })
    .addCase(rewardsSettled, (state, { payload }) => {
      delete state.reservedRewards[payload.storeId];
    })
    // Earlier versions of the app have saved fewer fields.
    .addCase(rehydrated, (state, { payload }) => ({ ...state, ...payload?.cart }));
});
