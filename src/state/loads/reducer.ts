import { createAction, createReducer, nanoid } from '@reduxjs/toolkit';
import { isStoreKnown, keepForStore } from '../new-store';
import type { RootState } from '../root-state';
import { logoutUserSuccess } from '../user/actions';

/** What is loaded for a store. */
export type LoadName =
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
  /** By load its last question. One that failed is gone. */
  questions: Partial<Record<LoadName, string>>;
}

/** Marks a load. Whatever the same load has asked for before is void from now on. */
export const loadStarted = createAction('loads/started', (name: LoadName) => ({
  payload: { name, question: nanoid() },
}));
/** Takes the mark back: the next visit loads again. */
export const loadForgotten = createAction<LoadName>('loads/forgotten');

const initialState: LoadsState = { questions: {} };

export default createReducer(initialState, (builder) => {
  builder
    .addCase(loadStarted, (state, { payload }) => {
      state.questions[payload.name] = payload.question;
    })
    .addCase(loadForgotten, (state, { payload }) => {
      delete state.questions[payload];
    })
    .addCase(logoutUserSuccess, ({ storeId }) => ({ ...initialState, storeId }))
    .addMatcher(isStoreKnown, (state, action) => keepForStore(state, action, initialState));
});

/** Whether this is loaded for the current store, or on its way. */
export const isLoaded = ({ loads }: Pick<RootState, 'loads'>, name: LoadName): boolean =>
  loads.questions[name] !== undefined;
