const entries = new Map<string, string>();

/**
 * Values that live as long as the process and that nothing is rendered from: the link that waits to
 * be opened, what was done once in this run. What is loaded for a store stands in the state
 * (`isLoadedOrLoading`). Kept as JSON, so that nobody can change what another one reads.
 */
export const CacheService = {
  getCache<Value = unknown>(key: string): Value | null {
    const text = entries.get(key);
    return text === undefined ? null : JSON.parse(text);
  },

  /** Keeps a value. Null and undefined leave the earlier one in place. */
  setCache(key: string, value: unknown): void {
    if (value === null || value === undefined) return;
    try {
      const text: string | undefined = JSON.stringify(value);
      if (text !== undefined && text !== 'null') entries.set(key, text);
    } catch {
      // A value that refers to itself can't be kept.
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
