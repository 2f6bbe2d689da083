import { createAction, createReducer, nanoid } from '@reduxjs/toolkit';
import { isStoreKnown, keepForStore } from '../new-store';
import type { RootState } from '../root-state';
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
  questions: Partial<Record<LoadName, string>>;
  /** The loads whose last question has failed. */
  failures: Partial<Record<LoadName, true>>;
  /** What can be read again without a connection, by what was asked. */
  answers: Partial<Record<string, unknown>>;
}

/** Marks a load. Whatever the same load has asked for before is void from now on. */
export const loadStarted = createAction('loads/started', (name: LoadName) => ({
  payload: { name, question: nanoid() },
}));
/** Takes the mark back: the next visit loads again. */
export const loadForgotten = createAction<LoadName>('loads/forgotten');
/** Forgets a load whose question has failed, and lets its screens say why they have nothing to show. */
export const loadFailed = createAction<LoadName>('loads/failed');

export const answerKept = createAction<{ question: string; value: unknown }>('loads/answerKept');

const initialState: LoadsState = { questions: {}, failures: {}, answers: {} };

export default createReducer(initialState, (builder) => {
  builder
    .addCase(loadStarted, (state, { payload }) => {
      state.questions[payload.name] = payload.question;
      delete state.failures[payload.name];
    })
    .addCase(loadForgotten, (state, { payload }) => {
      delete state.questions[payload];
      delete state.failures[payload];
    })
    .addCase(loadFailed, (state, { payload }) => {
      delete state.questions[payload];
      state.failures[payload] = true;
    })
    .addCase(answerKept, (state, { payload }) => {
      state.answers[payload.question] = payload.value;
    })
    .addCase(logoutUserSuccess, ({ storeId }) => ({ ...initialState, storeId }))
    .addMatcher(isStoreKnown, (state, action) => keepForStore(state, action, initialState));
});

/** Whether this is loaded for the current store, or on its way. */
export const isLoaded = ({ loads }: Pick<RootState, 'loads'>, name: LoadName): boolean =>
  loads.questions[name] !== undefined;

/** Whether this was asked for in the current store, without an answer that could be used. */
export const hasFailed = ({ loads }: Pick<RootState, 'loads'>, name: LoadName): boolean =>
  loads.failures[name] === true;
