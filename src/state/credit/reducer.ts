import { createAction, createReducer } from '@reduxjs/toolkit';
import type { CreditInfoRecord } from '#/types/orders';
import { isStoreKnown, resetOnStoreChange } from '../store-change';
import { logoutUserSuccess } from '../user/actions';
import type { CreditState, SeenMessages } from './types';

/** Marks credit messages as shown, or as to be shown again. */
export const setSeenMessages = createAction<Partial<SeenMessages>>('credit/setSeenMessages');
export const userCreditInfoSuccess = createAction<{ creditInfoData: CreditInfoRecord[] }>(
  'credit/userCreditInfoSuccess',
);
export const userCreditInfoError = createAction<string | undefined>('credit/userCreditInfoError');

const initialState: CreditState = {
  creditBlockMessageWasSeen: false,
  creditOverdueMessageWasSeen: false,
  overdueInvoicesBlockMessageWasSeen: false,
  orderProgressBlockMessageWasSeen: false,
  creditUsageMessageWasSeen: false,
  userCreditInfo: [],
};

export default createReducer(initialState, (builder) => {
  builder
    .addCase(setSeenMessages, (state, { payload }) => Object.assign(state, payload))
    .addCase(userCreditInfoSuccess, (state, { payload }) => {
      state.userCreditInfo = payload.creditInfoData;
    })
    .addCase(userCreditInfoError, (state, { payload }) => {
      state.userCreditInfo = [];
      state.userCreditInfoErrorMsg = payload;
    })
    .addCase(logoutUserSuccess, () => initialState)
    .addMatcher(isStoreKnown, (state, action) => resetOnStoreChange(state, action, initialState));
});
