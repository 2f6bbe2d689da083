// What a later step builds and today's code must already import. A feature that replaces its
// stand-in deletes the line here; nothing outside this file is a placeholder.

/** Answers its start values in place of what will have the name. */
function pending<Value>(_name: string, standIn: Value): Value {
  return standIn;
}

export const views = pending('views', {
  MainTab: 'MainTab',
  account: 'Account',
  basket: 'Basket',
  easyOrderSOContainer: 'EasyOrderSOContainer',
  games: 'Games',
  order: 'Order',
  orderHistory: 'OrderHistory',
  pointsBreakdown: 'PointsBreakdown',
  productCatalogue: 'ProductCatalogue',
  productCatalogueView: 'ProductCatalogueView',
  promotionCatalogue: 'PromotionCatalogue',
  promotionDetailView: 'PromotionDetailView',
  promotionListView: 'PromotionListView',
  sellMore: 'SellMore',
  surveys: 'Surveys',
  unsavedModalView: 'UnsavedModalView',
  videos: 'Videos',
  yourFavourites: 'YourFavourites',
  yourRewardsView: 'YourRewardsView',
});
export const stackViews = pending('stackViews', {
  activityTab: 'ActivityTab',
  basketTab: 'BasketTab',
  orderTab: 'OrderTab',
});
export const getCurrentRoute = pending('getCurrentRoute', (): string | undefined => undefined);
export const useNavigate = pending('useNavigate', () => ({
  RedirectToView: (_name: string, _params?: object): void => {},
  GoBack: (): void => {},
}));
export const useToast = pending('useToast', () => ({
  showToast: (_toast: { type: string; customProps?: object }): void => {},
}));
export const useAppImage = pending('useAppImage', () => ({
  getAppImagesById: (_id: string): string | null => null,
}));
export const useCurrencyFormatter = pending('useCurrencyFormatter', () => ({
  currencyFormat: (value?: string | number | null): string => String(value ?? ''),
  pointFormat: (points?: string | number | null): string => String(points ?? ''),
}));
export const useProductCounter = pending('useProductCounter', () => ({
  handleSetSelectedCategoryType: async (
    _categoryType?: string,
    _choice?: { routeTypeId?: string | number },
  ): Promise<void> => {},
}));
export const useBFFCategoryDeliveryEstimate = pending('useBFFCategoryDeliveryEstimate', () => ({
  getDeliveryEstimateAndCategoryFromBFF: async (
    _isV1: boolean,
    _isV2: boolean,
  ): Promise<void> => {},
}));
export const loadCreditInfo = pending(
  'getCreditInfo',
  () => async (): Promise<unknown> => undefined,
);
