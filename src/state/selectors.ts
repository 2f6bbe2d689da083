import type { RootState } from './root-state';

// What several places read. Each gives a part of the state itself, never a new record.

export const selectAccessList = (state: RootState) => state.store.accessList;
export const selectCategories = (state: RootState) => state.product.categoriesLoadedFromAPI;
export const selectConfiguration = (state: RootState) => state.global.featureFlags;
export const selectCurrentStore = (state: RootState) => state.store.currentStore;
export const selectCustomer = (state: RootState) => state.user.userDetail?.customers;
export const selectIsLoading = (state: RootState) => state.global.loading;
export const selectLanguage = (state: RootState) => state.global.currentLanguage;
export const selectPersistedCarts = (state: RootState) => state.productCart.persistedCartData;
export const selectStoreId = (state: RootState) => state.store.currentStore?.storeId;
export const selectStoreType = (state: RootState) => state.store.storeType;
export const selectWelcomePercent = (state: RootState) => state.promotion.welcomeDiscount?.percent;
