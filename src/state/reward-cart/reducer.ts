import { createReducer, type Reducer } from '@reduxjs/toolkit';
import { updateRewardCartSuccess } from '../checkout/actions';
import { rehydrated, rehydrateSlice } from '../rehydrated';
import { resetOnStoreChange } from '../store-change';
import {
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
import type { RewardCartState } from './types';

const reduceBag = createReducer(emptyBag, (builder) => {
  builder
    .addCase(updateCartSuccess, (state, { payload }) => handleCart(state, payload))
    .addCase(updateCartProductQuantitySuccess, (state, { payload }) =>
      refreshCartValuesOnZatcaSwitch(state, payload),
    )
    .addCase(bagRenewed, (state, { payload }) => renewBag(state, payload))
    .addCase(emptyCart, () => emptyBag)
    // Replaces all rewards; `updateCartSuccess` changes one.
    .addCase(updateRewardCartSuccess, (_state, { payload: rewards }) => {
      const rewardsData = rewards.map((item) => ({ id: item.id, item, quantity: item.quantity }));
      return { ...emptyBag, rewardsData, rewardsCount: countRewards(rewardsData) };
    })
    // Earlier versions of the app have saved the lines alone.
    .addCase(rehydrated, (state, { payload }) =>
      payload?.rewardCart ? rehydrateSlice(emptyBag, payload.rewardCart, payload) : state,
    );
});

/** A changed bag is a new one, which still belongs to the same store. */
const rewardCartReducer: Reducer<RewardCartState> = (state = emptyBag, action) => {
  const bag = reduceBag(state, action);
  const ownBag = bag === state ? bag : { storeId: state.storeId, ...bag };
  return resetOnStoreChange(ownBag, action, emptyBag);
};

export default rewardCartReducer;
