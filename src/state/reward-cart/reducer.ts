import { createReducer } from '@reduxjs/toolkit';
import { updateRewardCartSuccess } from '../checkout/actions';
import { rehydrated } from '../rehydrated';
import {
  bagNewsRead,
  bagRenewed,
  emptyCart,
  updateCartProductQuantitySuccess,
  updateCartSuccess,
} from './actions';
import {
  countRewards,
  emptyBag,
  handleCart,
  refreshCartValuesOnZatcaSwitch,
  renewBag,
} from './bag';

export default createReducer(emptyBag, (builder) => {
  builder
    .addCase(updateCartSuccess, (state, { payload }) => handleCart(state, payload))
    .addCase(updateCartProductQuantitySuccess, (state, { payload }) =>
      refreshCartValuesOnZatcaSwitch(state, payload),
    )
    .addCase(bagRenewed, (state, { payload }) => renewBag(state, payload))
    .addCase(bagNewsRead, (state) => {
      delete state.news;
    })
    .addCase(emptyCart, () => emptyBag)
    // Replaces all rewards; `updateCartSuccess` changes one.
    .addCase(updateRewardCartSuccess, (_state, { payload: rewards }) => {
      const rewardsData = rewards.map((item) => ({ id: item.id, item, quantity: item.quantity }));
      return { ...emptyBag, rewardsData, rewardsCount: countRewards(rewardsData) };
    })
    // Earlier versions of the app have saved the lines alone.
    .addCase(rehydrated, (state, { payload }) =>
      payload?.rewardCart ? { ...emptyBag, ...payload.rewardCart } : state,
    );
});
