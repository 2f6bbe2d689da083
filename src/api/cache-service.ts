const entries = new Map<string, string>();

/**
 * Values in memory that are kept until the app is closed and aren't rendered, such as a link that
 * waits to be opened. It caches no responses: those are in the Redux store and, on the device, in
 * `src/sync/response-cache.ts`. Stored as JSON, so that a caller can't change the value of another
 * one.
 */
export const CacheService = {
  getCache<Value = unknown>(key: string): Value | null {
    const text = entries.get(key);
    return text === undefined ? null : JSON.parse(text);
  },

  /** Stores a value. Null and undefined leave the earlier one in place. */
  setCache(key: string, value: unknown): void {
    if (value === null || value === undefined) return;
    try {
      const text: string | undefined = JSON.stringify(value);
      if (text !== undefined && text !== 'null') entries.set(key, text);
    } catch {
      // Circular values can't be stored.
    }
  },

  deleteCache(key: string): void {
    entries.delete(key);
  },

  clearCache(): void {
    entries.clear();
  },

  has(key: string): boolean {
    return entries.has(key);
  },
};

export const CONSTANTS = {
  welcomePointsModalShowed: 'welcomePointsModalShowed',
  isJiraFailed: 'isJiraFailed',
  enablePostPoints: 'enablePostPoints',
  deeplink: 'deeplink',
  deeplinkRouteTypeId: 'deeplinkRouteTypeId',
  accountClosed: 'accountClosed',
  categoryBasedElasticResponse: 'categoryBasedElasticResponse',
  isSearchedClicked: 'isSearchedClicked',
  updatedProductList: 'updatedProductList',
  hasExpressOrder: 'hasExpressOrder',
  forceContentFresh: 'forceContentFresh',
  checkoutRewardsProductsLoaded: 'checkoutRewardsProductsLoaded',
  easyOrderActiveStoreId: 'easyOrderActiveStoreId',
  loginPointsStoreId: 'loginPointsStoreId',
} as const;
