import { createReducer } from '@reduxjs/toolkit';
import { updateRewardCartSuccess } from '../cart/actions';
import { emptyCart } from './actions';
import type { RewardCartState } from './types';

const initialState: RewardCartState = { rewardsData: [], rewardsCount: 0 };

export default createReducer(initialState, (builder) => {
  builder
    .addCase(emptyCart, () => initialState)
    .addCase(updateRewardCartSuccess, (_state, { payload: rewards }) => ({
      rewardsData: rewards.map((item) => ({ id: item.id, item, quantity: item.quantity })),
      rewardsCount: rewards.reduce((count, { quantity }) => count + quantity, 0),
    }));
});
