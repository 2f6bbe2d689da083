import type { ApiConfig } from '#/api/api-config';
import type { BffCatalogue } from '#/api/endpoints/catalogue';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { InstrumentationKeys } from '#/constants';
import { monitor } from '#/platform/monitor';
import {
  calculateCacheAge,
  isValidCachedProduct,
  loadProductCache,
  saveProductCache,
} from '#/sync/product-cache';
import type { CacheRecord } from '#/sync/response-cache';
import { invokeAsync } from '#/utils/deferred';
import { isCurrentStore } from '../current-store';
import { isLoadedOrLoading, loadFulfilled } from '../loads/reducer';
import type { AppThunk } from '../thunk';
import { createSessionCheck } from '../user/session';
import { type BffLoadResult, extractProductBffResponse } from './bff-response';
import { type BffCatalogueRequest, buildCatalogueQuery, getAllProductsBFFAction } from './loading';

const storedKeys = {
  isCacheEnabled: 'enable_Offline_Cache_Products',
  /** True while the cache may be outdated: until it has a response from after a sign-in or an order. */
  freshLogin: 'fresh_login',
  lastDatabaseTime: 'product_last_db_timestamp',
  /** The background sync repeats this request. */
  request: 'product_api_req_params',
} as const;

/** Hours after which the background sync renews the cache. */
const maxCacheAgeHours = 3;

/** Delay in milliseconds before the cache is written, so that the catalogue is shown first. */
const cacheDelayMs = 1_000;

const isCacheEnabled = () => getLocalItem(storedKeys.isCacheEnabled) === true;

type Load = AppThunk<Promise<BffLoadResult | null>>;
type CachedCatalogue = CacheRecord<BffCatalogue> & { data: BffCatalogue };

const syncProductFromApi =
  (request: BffCatalogueRequest, config: ApiConfig): Load =>
  async (dispatch, getState) => {
    monitor.setUserData('text', InstrumentationKeys.ProductDataSource, 'api');
    setLocalItem(storedKeys.request, buildCatalogueQuery(getState(), request.bffVersion));
    const isSameSession = createSessionCheck();
    const result = await dispatch(getAllProductsBFFAction(request, config));
    const save = async () => {
      if (!result || !isSameSession()) return;
      // Browsers and users of several stores never read the cache.
      const isCached = isCacheEnabled();
      if (isCached) await saveProductCache(result.data, result.storeId);
      if (isSameSession()) setLocalItem(storedKeys.freshLogin, !isCached);
    };
    invokeAsync(save, cacheDelayMs);
    return result;
  };

function readCached(
  { data, metadata }: CachedCatalogue,
  { freeGoodRewardFlag, isBffMultipleCartPersist, versionToStale }: BffCatalogueRequest,
  { API_SITE_ID: siteId, STOREID: storeId }: ApiConfig,
): BffLoadResult {
  setLocalItem(storedKeys.lastDatabaseTime, metadata.lastUpdated);
  const age = calculateCacheAge(metadata.lastUpdated);
  if (age) monitor.setUserData('text', InstrumentationKeys.ProductDataCacheAge, age);
  monitor.setUserData('text', InstrumentationKeys.ProductDataSource, 'cache');
  return {
    ...extractProductBffResponse({ response: { data }, siteId, storeId }),
    freeGoodRewardFlag,
    isBffMultipleCartPersist,
    versionToStale,
  };
}

const isReadable = (record: CacheRecord<BffCatalogue> | null): record is CachedCatalogue =>
  Boolean(record?.data);

interface CachedCatalogueRequest extends BffCatalogueRequest {
  /** True after an order has used up promotions that are still in the cached catalogue. */
  isOutdated?: boolean;
}

/** Loads the store's catalogue from the cache while that is fresh, otherwise from the server. */
export const getCatalogueAction =
  ({ isOutdated, ...request }: CachedCatalogueRequest, config: ApiConfig): Load =>
  async (dispatch, getState) => {
    const sync = () => dispatch(syncProductFromApi(request, config));
    if (!isCacheEnabled()) return sync();
    if (isOutdated) setLocalItem(storedKeys.freshLogin, true);
    // The cached catalogue may be another user's.
    if (getLocalItem(storedKeys.freshLogin) === true) return sync();
    const record = await loadProductCache(config.STOREID);
    if (!isReadable(record)) return sync();
    const { productApiVersion = request.versionToStale } = getState().product;
    const isFresh =
      isValidCachedProduct(record, maxCacheAgeHours) &&
      new Date(record.metadata.timestamp).toDateString() === new Date().toDateString() &&
      productApiVersion === request.versionToStale;
    if (!isCurrentStore(getState(), config.STOREID)) return null;
    if (isFresh) {
      dispatch(loadFulfilled('products'));
      return readCached(record, request, config);
    }
    const synced = await sync();
    // Offline, an old catalogue is better than none, unless a newer load has brought one. It keeps
    // its version, so that the next load replaces it.
    return synced || isLoadedOrLoading(getState(), 'products')
      ? synced
      : readCached(record, { ...request, versionToStale: productApiVersion }, config);
  };
