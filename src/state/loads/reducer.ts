import { createAction, createReducer, nanoid } from '@reduxjs/toolkit';
import type { RootState } from '../root-state';
import { isStoreKnown, resetOnStoreChange } from '../store-change';
import { logoutUserSuccess } from '../user/actions';

/** What is loaded for a store. */
export type LoadName =
  | 'bagPrices'
  | 'brands'
  | 'carts'
  | 'categories'
  | 'content'
  | 'credit'
  | 'creditRecord'
  | 'deliveryCriteria'
  | 'deliveryDates'
  | 'deliveryEstimate'
  | 'estimatedPoints'
  | 'favourites'
  | 'firstPosition'
  | 'gameLeaderBoard'
  | 'games'
  | 'latestPoints'
  | 'mustHaveProducts'
  | 'nextActions'
  | 'notificationFilter'
  | 'notificationSearch'
  | 'notifications'
  | 'offers'
  | 'orderCredit'
  | 'orderDetails'
  | 'orders'
  | 'perfectStore'
  | 'points'
  | 'pointsHistory'
  | 'productCategories'
  | 'products'
  | 'productSearch'
  | 'promotions'
  | 'racksAndCoolers'
  | 'rewardHistory'
  | 'rewardProducts'
  | 'rewards'
  | 'routes'
  | 'salesHistory'
  | 'salesTargets'
  | 'shelfPhotos'
  | 'shelfPhotoTasks'
  | 'signInPoints'
  | 'similarProducts'
  | 'smartOrder'
  | 'smartOrderStatus'
  | 'splitRules'
  | 'storeExecution'
  | 'suggestedOrder'
  | 'suggestedSkus'
  | 'supportIssues'
  | 'supportProviders'
  | 'supportRatings'
  | 'supportTickets'
  | 'targetProducts'
  | 'tier'
  | 'unratedTicket';

/** What of the current store is loaded, or on its way. Empty in every store that has just been entered. */
export interface LoadsState {
  storeId?: string;
  /** The last question of each load. One that failed is gone. */
  requestIds: Partial<Record<LoadName, string>>;
  /** The loads whose last question has failed. */
  failures: Partial<Record<LoadName, true>>;
  /** What can be read again without a connection, by what was asked. */
  cachedResponses: Partial<Record<string, unknown>>;
}

/** Marks a load. Whatever the same load has asked for before is void from now on. */
export const loadStarted = createAction('loads/started', (name: LoadName) => ({
  payload: { name, question: nanoid() },
}));
/** Takes the mark back: the next visit loads again. */
export const loadInvalidated = createAction<LoadName>('loads/forgotten');
/** Forgets a load whose question has failed, and lets its screens say why they have nothing to show. */
export const loadFailed = createAction<LoadName>('loads/failed');

export const responseCached = createAction<{ question: string; value: unknown }>(
  'loads/answerKept',
);

const initialState: LoadsState = { requestIds: {}, failures: {}, cachedResponses: {} };

export default createReducer(initialState, (builder) => {
  builder
    .addCase(loadStarted, (state, { payload }) => {
      state.requestIds[payload.name] = payload.question;
      delete state.failures[payload.name];
    })
    .addCase(loadInvalidated, (state, { payload }) => {
      delete state.requestIds[payload];
      delete state.failures[payload];
    })
    .addCase(loadFailed, (state, { payload }) => {
      delete state.requestIds[payload];
      state.failures[payload] = true;
    })
    .addCase(responseCached, (state, { payload }) => {
      state.cachedResponses[payload.question] = payload.value;
    })
    .addCase(logoutUserSuccess, ({ storeId }) => ({ ...initialState, storeId }))
    .addMatcher(isStoreKnown, (state, action) => resetOnStoreChange(state, action, initialState));
});

/** Whether this is loaded for the current store, or on its way. */
export const isLoadedOrLoading = ({ loads }: Pick<RootState, 'loads'>, name: LoadName): boolean =>
  loads.requestIds[name] !== undefined;

/** Whether this was asked for in the current store, without a response that could be used. */
export const hasLoadFailed = ({ loads }: Pick<RootState, 'loads'>, name: LoadName): boolean =>
  loads.failures[name] === true;
