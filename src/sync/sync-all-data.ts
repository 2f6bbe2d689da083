import { buildStaticConfig, type CallConfig, getVersionedUrl } from '#/api/api-config';
import { getConfigurationValue } from '#/api/configuration-values';
import { type CatalogueQuery, ProductAPI } from '#/api/endpoints/catalogue';
import { ContentAPI, FeatureFlagAPI } from '#/api/endpoints/content';
import { environment } from '#/api/environment';
import { asList } from '#/api/request-safely';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { API_VERSION, responseStatus } from '#/constants';
import { wait } from '#/utils/deferred';
import { saveProductCache } from './product-cache';
import { syncDataContent } from './response-cache';

const attempts = 3;

/** Milliseconds before the second attempt; twice as long before the third one. */
const retryDelayMs = 1_000;

async function retry<Result>(request: () => Promise<Result>): Promise<Result> {
  for (let failures = 1; ; failures += 1) {
    try {
      return await request();
    } catch (error) {
      if (failures === attempts) throw error;
      await wait(retryDelayMs * 2 ** (failures - 1));
    }
  }
}

interface Session {
  storeId: string;
  token: string;
}

/** Returns the current store and the user's token, or null when the user isn't signed in. */
function readSession(): Session | null {
  const store = getLocalItem<{ STOREID?: string }>('storeConfig');
  const token = getLocalItem<string>('accessToken');
  const storeId = store ? store.STOREID : undefined;
  return storeId && token ? { storeId, token } : null;
}

function createConfig({ storeId, token }: Session): CallConfig {
  const locale = getLocalItem<string>('current_language') || undefined;
  const version = getLocalItem<string>('content-api-version') || undefined;
  return {
    ...buildStaticConfig(environment, false, false, locale, storeId),
    API_URL: getVersionedUrl(environment.API_URL, version, API_VERSION.V1),
    API_URL_BFF: environment.API_URL_BFF,
    TOKEN: token,
  };
}

/**
 * True when the store and the user are still the same. Both may have changed during the request.
 */
function isCurrent({ storeId }: Session, userId: unknown): boolean {
  return readSession()?.storeId === storeId && getLocalItem('account.id') === userId;
}

/** Stores the version of the synced catalogue, so that the app needn't load it again. */
async function syncProductVersion(): Promise<void> {
  const { API_KEY, API_SITE_ID, API_URL, FEATURE_JSON_URL } = environment;
  const config = { API_KEY, API_SITE_ID, API_URL, FEATURE_JSON_URL };
  const { status, data } = await FeatureFlagAPI.getFeatureFlag(config);
  const list = status === responseStatus.OK ? (asList(data.featureFlags) ?? []) : [];
  setLocalItem('product_api_version', getConfigurationValue(list, 'Config_Product_Version', null));
}

async function syncProductData(session: Session): Promise<void> {
  const userId = getLocalItem('account.id');
  const query = getLocalItem<CatalogueQuery>('product_api_req_params') || {};
  const { status, data } = await retry(() =>
    ProductAPI.getProductBFF(query, createConfig(session)),
  );
  if (status !== responseStatus.OK || !Array.isArray(data?.products)) return;
  if (!isCurrent(session, userId)) return;
  await saveProductCache(data, session.storeId);
  setLocalItem('product_last_db_timestamp', new Date().toISOString());
  await syncProductVersion();
}

async function syncContentWithTokenData(session: Session): Promise<void> {
  const userId = getLocalItem('account.id');
  const { status, data } = await retry(() =>
    ContentAPI.getAllContentWithStorID(createConfig(session)),
  );
  if (status !== responseStatus.OK || !Array.isArray(data?.data)) return;
  if (!isCurrent(session, userId)) return;
  await syncDataContent(data.data, { apiPrefix: 'content-token', storeId: session.storeId });
  setLocalItem('content_last_db_timestamp', new Date().toISOString());
}

/** Updates the cached catalogue and content of the store. After a failure the cached data stays. */
export async function syncAllData(): Promise<void> {
  const session = readSession();
  if (!session) return;
  if (getLocalItem('enable_Offline_Cache_Products') === true) {
    await syncProductData(session).catch(() => {});
  }
  if (getLocalItem('enable_Offline_Cache_Content_By_Store') === true) {
    await syncContentWithTokenData(session).catch(() => {});
  }
}
