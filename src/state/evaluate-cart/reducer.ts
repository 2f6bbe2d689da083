import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CartEvaluation } from '#/api/endpoints/cart';
import { forgetWithStore } from '../store-change';

/** Result of the server's last evaluation of a cart. Not saved. */
export interface EvaluateCartState {
  /** The store that this state belongs to. */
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
