import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { getStoreName, type SiteId } from '#/constants';
import { getCountryFlags } from '#/domain/pricing/country-flags';
import { isSameId } from '#/domain/pricing/look-ups';
import { isEnrolled, onlyCollects, onlyOrders } from '#/utils/stores';
import { updateCartAction, updateRewardCartAction } from '../checkout/order-cart';
import { emptyCartAction } from '../product-cart/changes';
import type { AppThunk } from '../thunk';
import { logUserActivityAction } from '../user/points';
import { storeFetchSuccess } from './actions';
import { setPermissionForAFHStore } from './helpers';
import type { StoreData, StoreRecord, StoreState } from './types';

export interface StoreOptions {
  /** Whether the store of the list becomes the current one again, with its new data. */
  updateCurrentStore?: boolean;
  /** The user has just signed in. */
  isLogin?: boolean;
  firstLogin?: boolean;
  useRewardsBFF?: boolean;
  useCurrentAsDefault?: boolean;
}

/** What account actions tell about the stores of a response. */
export interface StoreRequest {
  options?: StoreOptions;
  currentStoreId?: string;
  /** Whether, among several stores, the one that the user works in counts as the default one. */
  useCurrentAsDefault?: boolean;
  /** Whether rights of away-from-home stores are rewritten. */
  updateDOPermissionAFH?: boolean;
}

const hasId = (id: string | undefined) => (store: StoreRecord) => isSameId(store.storeId, id);

/** Most callers know nothing of the current store: what they leave out is filled in here. */
function completeRequest(
  request: StoreRequest,
  stores: readonly StoreRecord[],
  store: StoreState,
  siteId: SiteId,
) {
  const { options = {}, updateDOPermissionAFH } = request;
  const currentStoreId = request.currentStoreId ?? store.currentStoreId;
  const isListed = stores.some(hasId(currentStoreId));
  const isWanted = request.useCurrentAsDefault || options.useCurrentAsDefault || !options.isLogin;
  return {
    options,
    currentStoreId,
    // Otherwise the user would work in one store with the rights of another one.
    useCurrentAsDefault: isListed && isWanted,
    updateDOPermissionAFH: updateDOPermissionAFH ?? getCountryFlags(siteId).updateDOPermissionAFH,
  };
}

type CompleteRequest = ReturnType<typeof completeRequest>;

/** Where enrolment is checked, a store whose status is still unknown can't be worked in. */
function findDefaultStore(
  stores: readonly StoreRecord[],
  { useCurrentAsDefault, currentStoreId }: CompleteRequest,
  isEnrolmentChecked: boolean,
): StoreRecord {
  const isEligible = (store: StoreRecord) => !isEnrolmentChecked || isEnrolled(store);
  const store =
    useCurrentAsDefault && stores.length > 1
      ? stores.find(hasId(currentStoreId))
      : stores.find((candidate) => candidate.default && isEligible(candidate));
  if (!store) throw new Error('No store of the account can be worked in');
  return store;
}

/** The user has one store, and it is another one than before. */
function isReplaced(
  stores: readonly StoreRecord[],
  { storeId }: StoreRecord,
  { currentStoreId }: CompleteRequest,
): boolean {
  return stores.length === 1 && !isSameId(storeId, currentStoreId);
}

function describeStores(
  stores: readonly StoreRecord[],
  request: CompleteRequest,
  siteId: SiteId,
  heldStores: readonly StoreRecord[] = [],
): Required<StoreData> {
  const { isJiraStatusAPICall } = getCountryFlags(siteId);
  const { options, updateDOPermissionAFH } = request;
  const describe = (store: StoreRecord) => {
    // Accounts say nothing of enrolments: what is known of them stays until they are asked for again.
    const { enrolledJiraStatus, issueLink } = heldStores.find(hasId(store.storeId)) ?? {};
    const rights = setPermissionForAFHStore(store, updateDOPermissionAFH);
    return { enrolledJiraStatus, issueLink, ...store, ...rights };
  };
  const defaultStore = findDefaultStore(stores, request, isJiraStatusAPICall);
  const isOnlyOne = stores.length === 1 && options.updateCurrentStore === false;
  return {
    stores: stores.map((store) => ({ ...describe(store), name: getStoreName(store) })),
    defaultStore: {
      salesBlockStatus: false,
      creditBlock: 'no',
      ...describe(defaultStore),
    },
    // An only store is always the current one.
    options:
      isOnlyOne || isReplaced(stores, defaultStore, request)
        ? { ...options, updateCurrentStore: true }
        : options,
  };
}

export const emptyProductCart = (): AppThunk => (dispatch) => {
  dispatch(updateCartAction({ cartItems: [], count: 0 }));
  void dispatch(emptyCartAction());
};

/** Empties the baskets of a store that the user has no more. */
const emptyCartsOfOtherStore =
  (defaultStore: StoreRecord): AppThunk =>
  (dispatch) => {
    if (!onlyCollects(defaultStore.permissions)) dispatch(emptyProductCart());
    if (!onlyOrders(defaultStore.permissions)) dispatch(updateRewardCartAction([]));
  };

/** Notes a sign-in, which earns points, unless the last one noted in this run was of the same store. */
const logSignIn =
  ({ storeId }: StoreRecord, options: StoreOptions, config: ApiConfig): AppThunk =>
  (dispatch) => {
    const { isLogin, firstLogin, useRewardsBFF } = options;
    if (!isLogin || CacheService.getCache(CONSTANTS.loginPointsStoreId) === storeId) return;
    CacheService.setCache(CONSTANTS.loginPointsStoreId, storeId);
    const activity = { activityType: 'login', isLogin, firstLogin, useRewardsBFF } as const;
    void dispatch(logUserActivityAction({ storeId, ...activity }, { ...config }));
  };

/** Makes the stores of an account response ready for the slice, and has the baskets follow them. */
const prepareStores =
  (
    stores: readonly StoreRecord[],
    givenRequest: StoreRequest,
    config: ApiConfig,
    take: (data: StoreData) => void,
  ): AppThunk<StoreData> =>
  (dispatch, getState) => {
    const { store } = getState();
    const request = completeRequest(givenRequest, stores, store, config.API_SITE_ID);
    const data = describeStores(stores, request, config.API_SITE_ID, store.allStores);
    const { defaultStore } = data;
    take(data);
    if (isReplaced(stores, defaultStore, request)) dispatch(emptyCartsOfOtherStore(defaultStore));
    dispatch(logSignIn(defaultStore, request.options, config));
    return data;
  };

/** The account load stores the result together with the account. Fails when no store can be used. */
export const updateAndFormatStoreData = (
  stores: readonly StoreRecord[],
  request: StoreRequest,
  config: ApiConfig,
): AppThunk<StoreData> => prepareStores(stores, request, config, () => {});

/** The stores of an account response come into the slice. Fails when no store can be used. */
export const fetchStoreSuccess =
  (stores: readonly StoreRecord[], request: StoreRequest, config: ApiConfig): AppThunk =>
  (dispatch) => {
    dispatch(
      prepareStores(stores, request, config, (data) => {
        dispatch(storeFetchSuccess(data));
      }),
    );
  };

/** Puts the given stores into the state, with what is now known of their enrolment. */
export const updateStoreWithJiraDetails =
  (stores: readonly StoreRecord[], givenRequest: StoreRequest, siteId: SiteId): AppThunk =>
  (dispatch, getState) => {
    if (stores.length === 0) return;
    const request = completeRequest(givenRequest, stores, getState().store, siteId);
    const described = stores.map((store) => ({
      ...store,
      ...setPermissionForAFHStore(store, request.updateDOPermissionAFH),
      name: getStoreName(store),
    }));
    const defaultStore = described.find(hasId(request.currentStoreId));
    dispatch(storeFetchSuccess({ stores: described, defaultStore, options: request.options }));
  };
