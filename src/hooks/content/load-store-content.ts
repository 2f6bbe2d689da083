import { getLocalItem, setLocalItem } from '#/api/storage';
import { InstrumentationKeys } from '#/constants';
import { monitor } from '#/platform/monitor';
import { createSessionCheck } from '#/state/user/session';
import { calculateCacheAge, isValidCachedProduct } from '#/sync/product-cache';
import { loadAPICacheContent, syncDataContent } from '#/sync/response-cache';
import type { ContentItem } from '#/types/content';

type ContentList = ContentItem[] | undefined;

interface StoreHeader {
  storeId: string;
  storeType?: string;
}

const storedKeys = {
  storeConfig: 'storeConfig',
  isCacheEnabled: 'enable_Offline_Cache_Content_By_Store',
  oldestCache: 'Content_Stale_Threshold_Hours_ByStore',
  /**
   * True while the cache may be outdated: until it has a response from after a sign-in, a finished
   * activity or a change of the language.
   */
  freshLogin: 'fresh_login_content',
  lastDatabaseTime: 'content_last_db_timestamp',
  header: 'content-header-config-with-token',
} as const;

const cachePrefix = 'content-token';

/**
 * Maximum age of the store's content in hours, until the country's own setting is loaded. Since the
 * age is counted in whole hours, 0.5 means less than one.
 */
const defaultMaxCacheAgeHours = 0.5;

/**
 * Stores which store the background sync keeps up to date. Does nothing without a store, since an
 * empty record would never be replaced.
 */
export function saveStoreConfig({ storeId, storeType }: StoreHeader): void {
  if (!storeId || getLocalItem(storedKeys.storeConfig)) return;
  setLocalItem(storedKeys.storeConfig, { STOREID: storeId, storeType });
}

interface StoreContentSources {
  header: StoreHeader;
  /** Requests the content from the server even if the cache is fresh. */
  forceUpdate: boolean;
  fetchFromServer: () => Promise<ContentList>;
  show: (items: ContentItem[]) => void;
}

/** Loads the store's content from the device while that is fresh, otherwise from the server. */
export async function loadStoreContent({
  header,
  forceUpdate,
  fetchFromServer,
  show,
}: StoreContentSources): Promise<ContentList> {
  const { storeId } = header;
  const fetchWithToken = () => {
    monitor.setUserData('text', InstrumentationKeys.ContentDataSource, 'api');
    return fetchFromServer();
  };
  if (getLocalItem(storedKeys.isCacheEnabled) !== true) return fetchWithToken();

  const syncWithServer = async () => {
    const isSameSession = createSessionCheck();
    const items = await fetchWithToken();
    if (!isSameSession()) return items;
    setLocalItem(storedKeys.header, JSON.stringify(header));
    if (items && storeId) {
      await syncDataContent(items, { apiPrefix: cachePrefix, storeId });
      setLocalItem(storedKeys.freshLogin, false);
    }
    return items;
  };
  if (forceUpdate) setLocalItem(storedKeys.freshLogin, true);
  if (getLocalItem(storedKeys.freshLogin) === true) return syncWithServer();

  const cached = await loadAPICacheContent<ContentItem[]>(cachePrefix, storeId);
  const maxCacheAgeHours = getLocalItem<number>(storedKeys.oldestCache) ?? defaultMaxCacheAgeHours;
  if (!cached?.data || !isValidCachedProduct(cached, Number(maxCacheAgeHours)))
    return syncWithServer();
  const { lastUpdated } = cached.metadata;
  setLocalItem(storedKeys.lastDatabaseTime, lastUpdated);
  const age = calculateCacheAge(lastUpdated);
  if (age) monitor.setUserData('text', InstrumentationKeys.ContentDataCacheAge, age);
  monitor.setUserData('text', InstrumentationKeys.ContentDataSource, 'cache');
  show(cached.data);
  return cached.data;
}
