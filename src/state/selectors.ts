import { getRemoteFlags } from '#/api/remote-flags';
import type { CatalogueProductRecord, SuggestedOrderLine } from '#/domain/pricing/types';
import type { RootState } from './root-state';

// What several places read. Each gives a part of the state itself, never a new record.

const noLines: readonly SuggestedOrderLine[] = [];
const noProducts: readonly CatalogueProductRecord[] = [];

export const selectAccessList = (state: RootState) => state.store.accessList;
/** Whole points; those of one of the balances, where a store has two. */
export const selectBalance = (state: RootState) => Math.floor(state.user.userRewardPoints ?? 0);
/** The products that the store can order, priced. Nothing before they have come. */
export const selectCatalogue = (state: RootState) => state.productCart.extraData.formattedProducts;
export const selectHasCatalogue = (state: RootState) => Boolean(selectCatalogue(state)?.length);
/** The catalogue in which the products of orders and suggestions are looked up. Only one of the two servers prices it. */
export const selectKnownProducts = (state: RootState) =>
  getRemoteFlags().isBffProductsEnabled
    ? (selectCatalogue(state) ?? noProducts)
    : state.product.products;
export const selectCategories = (state: RootState) => state.product.categoriesLoadedFromAPI;
export const selectConfiguration = (state: RootState) => state.global.featureFlags;
export const selectCurrentStore = (state: RootState) => state.store.currentStore;
export const selectCustomer = (state: RootState) => state.user.userDetail?.customers;
export const selectIsLoading = (state: RootState) => state.global.loading;
export const selectLanguage = (state: RootState) => state.global.currentLanguage;
export const selectPersistedCarts = (state: RootState) => state.productCart.persistedCartData;
export const selectStoreContent = (state: RootState) => state.global.contentDataWithToken;
export const selectStoreId = (state: RootState) => state.store.currentStore?.storeId;
export const selectStoreType = (state: RootState) => state.store.storeType;
export const selectSuggestedOrder = (state: RootState) =>
  state.productCart.extraData.suggestedOrder ?? noLines;
export const selectWelcomePercent = (state: RootState) => state.promotion.welcomeDiscount?.percent;
