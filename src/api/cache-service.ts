const entries = new Map<string, string>();

/**
 * Values that live as long as the process: guards that mark a store's data as loaded, the link that
 * waits to be opened. Kept as JSON, so that nobody can change what another one reads.
 */
export const CacheService = {
  getCache<Value = unknown>(key: string): Value | null {
    const text = entries.get(key);
    return text === undefined ? null : JSON.parse(text);
  },

  /** Null and a missing value leave the earlier entry in place. */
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
  currentStoreId: 'currentStoreId',
  perfectStoreDataStoreId: 'perfectStoreDataStoreId',
  contentActiveStoreId: 'contentActiveStoreId',
  productActiveStoreId: 'productActiveStoreId',
  rewardActiveStoreId: 'rewardActiveStoreId',
  persistedCartStoreId: 'persistedCartStoreId',
  promotionActiveStoreId: 'promotionActiveStoreId',
  welcomePointsModalShowed: 'welcomePointsModalShowed',
  isJiraFailed: 'isJiraFailed',
  easyOrderActiveStoreId: 'easyOrderActiveStoreId',
  pickerActiveStoreId: 'pickerActiveStoreId',
  notificationActiveStoreId: 'notificationActiveStoreId',
  getPointsStoreId: 'getPointsStoreId',
  enablePostPoints: 'enablePostPoints',
  deeplink: 'deeplink',
  deeplinkRouteTypeId: 'deeplinkRouteTypeId',
  combinedTargetData: 'combinedTargetData',
  accountClosed: 'accountClosed',
  categoryAPICallWithStoreID: 'categoryAPICallWithStoreID',
  favouriteAPICallWithStoreID: 'favouriteAPICallWithStoreID',
  categoryBasedElasticResponse: 'categoryBasedElasticResponse',
  isSearchedClicked: 'isSearchedClicked',
  updatedProductList: 'updatedProductList',
  hasExpressOrder: 'hasExpressOrder',
  siteId: 'siteId',
  deliveryOrderCriteriaMet: 'deliveryOrderCriteriaMet',
  forceContentFresh: 'forceContentFresh',
  checkoutRewardsProductsLoaded: 'checkoutRewardsProductsLoaded',
  targetActiveStoreId: 'targetActiveStoreId',
  targetActiveLanguageCode: 'targetActiveLanguageCode',
  gameActiveStoreId: 'gameActiveStoreId',
  loginPointsStoreId: 'loginPointsStoreId',
} as const;
