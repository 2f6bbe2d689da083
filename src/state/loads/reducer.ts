import { createAction, createReducer, nanoid } from '@reduxjs/toolkit';
import type { RootState } from '../root-state';
import { isStoreKnown, resetOnStoreChange } from '../store-change';
import { logoutUserSuccess } from '../user/actions';

export type LoadName =
  | 'bagPrices'
  | 'brands'
  | 'carts'
  // With the brands, for the new design; 'productCategories' are those of the classic one.
  | 'categories'
  | 'content'
  // How much credit the store has used, by route type.
  | 'credit'
  // The credit that can stop an order, from the BFF; 'orderCredit' is the main API's.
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
  // The categories that are delivery routes.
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

export type LoadStatus = 'pending' | 'fulfilled' | 'rejected';

/** The loads of the current store. Empty after every switch of stores. */
export interface LoadsState {
  storeId?: string;
  /** Status of the newest request of each load. */
  statuses: Partial<Record<LoadName, LoadStatus>>;
  /** The newest request of each load. Responses to older ones are dropped. */
  requestIds: Partial<Record<LoadName, string>>;
  /** Cached values that can be shown offline, by load and parameters. */
  cachedResponses: Partial<Record<string, unknown>>;
}

const prepareRequest = (name: LoadName) => ({ payload: { name, requestId: nanoid() } });

/** Makes this request the newest one of its load. */
export const loadStarted = createAction('loads/started', prepareRequest);
/**
 * The data is loaded, by this load or in another way. Responses to pending requests are dropped.
 */
export const loadFulfilled = createAction('loads/fulfilled', prepareRequest);
export const loadFailed = createAction<LoadName>('loads/failed');
/** The next visit loads again. */
export const loadInvalidated = createAction<LoadName>('loads/invalidated');
/** Whatever was loaded before counts as not loaded. */
export const newDayStarted = createAction('loads/newDayStarted');

export const responseCached = createAction<{ key: string; value: unknown }>('loads/responseCached');

const initialState: LoadsState = { statuses: {}, requestIds: {}, cachedResponses: {} };

export default createReducer(initialState, (builder) => {
  builder
    .addCase(loadStarted, (state, { payload }) => {
      state.requestIds[payload.name] = payload.requestId;
      state.statuses[payload.name] = 'pending';
    })
    .addCase(loadFulfilled, (state, { payload }) => {
      state.requestIds[payload.name] = payload.requestId;
      state.statuses[payload.name] = 'fulfilled';
    })
    .addCase(loadFailed, (state, { payload }) => {
      delete state.requestIds[payload];
      state.statuses[payload] = 'rejected';
    })
    .addCase(loadInvalidated, (state, { payload }) => {
      delete state.requestIds[payload];
      delete state.statuses[payload];
    })
    .addCase(newDayStarted, (state) => {
      const statuses = Object.entries(state.statuses);
      state.statuses = Object.fromEntries(statuses.filter(([, status]) => status !== 'fulfilled'));
    })
    .addCase(responseCached, (state, { payload }) => {
      state.cachedResponses[payload.key] = payload.value;
    })
    .addCase(logoutUserSuccess, ({ storeId }) => ({ ...initialState, storeId }))
    .addMatcher(isStoreKnown, (state, action) => resetOnStoreChange(state, action, initialState));
});

type WithLoads = Pick<RootState, 'loads'>;

/** The newest request of this load has no response yet. */
export const isLoadPending = ({ loads }: WithLoads, name: LoadName): boolean =>
  loads.statuses[name] === 'pending';

/** The newest request of this load has brought its data. */
export const isLoaded = ({ loads }: WithLoads, name: LoadName): boolean =>
  loads.statuses[name] === 'fulfilled';

/** The newest request of this load got no usable response. */
export const hasLoadFailed = ({ loads }: WithLoads, name: LoadName): boolean =>
  loads.statuses[name] === 'rejected';

/** True when this load needn't be started: it is pending or fulfilled. */
export const isLoadedOrLoading = (state: WithLoads, name: LoadName): boolean =>
  isLoadPending(state, name) || isLoaded(state, name);
