import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CartEvaluation } from '#/api/endpoints/cart';
import { forgetWithStore } from '../store-change';

/** What the server's last look at a cart has found. Not saved. */
export interface EvaluateCartState {
  /** The store that all of this belongs to. */
  storeId?: string;
  isOutOfStock: boolean;
  isPromotionUpdated: boolean;
}

const initialState: EvaluateCartState = { isOutOfStock: false, isPromotionUpdated: false };

const slice = createSlice({
  name: 'evaluateCart',
  initialState,
  reducers: {
    evaluateCartSuccess(state, { payload }: PayloadAction<CartEvaluation>) {
      state.isOutOfStock = payload.outOfStock ?? false;
      state.isPromotionUpdated = payload.promotionChange ?? false;
    },
  },
  extraReducers: forgetWithStore(initialState),
});

export const { evaluateCartSuccess: evaluateCartSuccessAction } = slice.actions;
export default slice.reducer;
