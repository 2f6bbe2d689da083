import { createReducer } from '@reduxjs/toolkit';
import { addToCartSuccess, cartExpirationDateSuccess, updateCartSuccess } from './actions';

/** What the older cart still keeps. Goods, notes and rewards are in slices of their own. Saved. */
export interface OrderCartState {
  productCount: number;
  expirationDate: number | null;
}

const initialState: OrderCartState = { productCount: 0, expirationDate: null };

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
    });
});
