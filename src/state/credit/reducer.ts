import { createAction, createReducer } from '@reduxjs/toolkit';
import type { CreditInfoRecord } from '#/types/orders';
import { toNumber } from '#/utils/decimals';
import { isStoreKnown, resetOnStoreChange } from '../store-change';
import { logoutUserSuccess } from '../user/actions';
import type { CreditState, SeenMessages } from './types';

/** Marks credit messages as shown, or as to be shown again. */
export const setSeenMessages = createAction<Partial<SeenMessages>>('credit/setSeenMessages');
export const userCreditInfoSuccess = createAction<{ creditInfoData: CreditInfoRecord[] }>(
  'credit/userCreditInfoSuccess',
);
export const userCreditInfoError = createAction<string | undefined>('credit/userCreditInfoError');

/** The used amount can be missing, and so can the limit: then the route has no credit to show. */
const readCredits = (records: CreditInfoRecord[]) =>
  records
    .filter(({ creditLimitAmount: limit }) => limit !== null && limit !== undefined)
    .map((record) => ({
      ...record,
      creditUsedAmount: toNumber(record.creditUsedAmount),
      creditLimitAmount: toNumber(record.creditLimitAmount),
    }));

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
      state.userCreditInfo = readCredits(payload.creditInfoData);
    })
    .addCase(userCreditInfoError, (state, { payload }) => {
      state.userCreditInfo = [];
      state.userCreditInfoErrorMsg = payload;
    })
    .addCase(logoutUserSuccess, () => initialState)
    .addMatcher(isStoreKnown, (state, action) => resetOnStoreChange(state, action, initialState));
});
