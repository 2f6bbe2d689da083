import { createReducer } from '@reduxjs/toolkit';
import { readConfiguration } from '#/api/configuration-values';
import type { Version } from '#/types/common';
import type { CatalogueMetadata } from '#/types/products';
import { featureFlagLoadingSuccess } from '../global/actions';
import { productsFormattedSuccess } from '../product-cart/actions';
import { rehydrated, rehydrateSlice } from '../rehydrated';
import { isStoreChoice, resetOnStoreChange } from '../store-change';
import * as actions from './actions';
import type { ProductState } from './types';

const initialState: ProductState = {
  loading: false,
  isCatalogueLoaded: false,
  products: [],
  depositsProduct: [],
  categories: null,
  allSubCategories: null,
  snacksSubCategories: [],
  beveragesSubCategories: [],
  allProductFilters: {},
  snacksProductFilters: {},
  beveragesProductFilters: {},
  allHighlightedSubCategories: [],
  displayHighlightedSubCategories: [],
  userBrands: null,
  allBrands: null,
  selectedSubCategoryId: null,
  favouriteProductsIds: [],
  favouriteProducts: [],
  allSuggestedRecommendations: [],
  allSuggestedRecommendationsLength: 0,
  categoriesLoadedFromAPI: [],
  isProductCatalogueV1: false,
  needsToRedirect: false,
};

function setMetadata(state: ProductState, metadata: CatalogueMetadata | undefined): void {
  if (!metadata) return;
  state.allProductURL = metadata.allProducts;
  state.snackProductImageURL = metadata.snackImage;
  state.beverageProductImageURL = metadata.beverageImage;
  state.productPointsEligibleCategory = metadata.productPointsEligibleCategory;
  state.categoriesSortOrder = metadata.displayCategory;
}

function stopLoading(state: ProductState, version?: Version): void {
  state.loading = false;
  state.isCatalogueLoaded = true;
  if (version) state.productApiVersion = version;
}

const versionEntry = 'Config_Product_Version';

export const productReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.productsCallApi, (state) => {
      state.loading = true;
      state.isCatalogueLoaded = false;
    })
    .addCase(actions.productsSuccess, (state, { payload }) => {
      state.products = payload.payload;
      state.depositsProduct = payload.depositsProduct;
      setMetadata(state, payload.metadata);
      stopLoading(state, payload.versionToStale);
    })
    .addCase(actions.productsError, (state) => {
      const { categories, allSubCategories, userBrands, allBrands } = initialState;
      Object.assign(state, { categories, allSubCategories, userBrands, allBrands });
      state.selectedSubCategoryId = null;
      state.products = [];
      state.depositsProduct = [];
      stopLoading(state);
    })
    .addCase(actions.productsKept, (state) => stopLoading(state))
    .addCase(actions.productsAllProductsUrlsSuccess, (state, { payload }) => {
      setMetadata(state, payload.metadata);
      state.loading = false;
    })

    .addCase(actions.suggestedOrderRecommendations, (state, { payload }) => {
      state.allSuggestedRecommendations = payload.payload ?? [];
      state.allSuggestedRecommendationsLength = state.allSuggestedRecommendations.length;
      if (payload.isAPICall) state.suggestedOrderLastFetched = payload.fetchedAt;
    })
    .addCase(actions.highlightedSubCategoriesSuccess, (state, { payload }) => {
      state.allHighlightedSubCategories = payload.matchedSubCategories;
      state.displayHighlightedSubCategories = payload.matchedSubCategories;
    })
    .addCase(actions.categoriesSuccess, (state, { payload }) => {
      state.categories = payload;
    })
    .addCase(actions.userBrandSuccess, (state, { payload }) => {
      state.userBrands = payload;
    })
    .addCase(actions.brandSuccess, (state, { payload }) => {
      state.allBrands = payload;
    })
    .addCase(actions.subCategoriesSuccess, (state, { payload }) => {
      state.allSubCategories = payload;
    })
    .addCase(actions.subCategoriesSnacksSuccess, (state, { payload }) => {
      state.snacksSubCategories = payload;
    })
    .addCase(actions.subCategoriesBeveragesSuccess, (state, { payload }) => {
      state.beveragesSubCategories = payload;
    })
    .addCase(actions.productsFiltersSuccess, (state, { payload }) => {
      state.allProductFilters = payload;
    })
    .addCase(actions.productsFiltersSnacksSuccess, (state, { payload }) => {
      state.snacksProductFilters = payload;
    })
    .addCase(actions.productsFiltersBeveragesSuccess, (state, { payload }) => {
      state.beveragesProductFilters = payload;
    })

    .addCase(actions.favouriteProductIdsSuccess, (state, { payload }) => {
      state.favouriteProductsIds = payload;
    })
    .addCase(actions.favouriteProductsSuccess, (state, { payload }) => {
      state.favouriteProducts = payload;
    })
    .addCase(actions.suggestedSkuSuccess, (state, { payload }) => {
      state.suggestedSKUs = payload.data;
      state.suggestedSKUVersion = payload.versionToStale;
    })
    .addCase(actions.categoriesConfigurationLoaded, (state, { payload }) => {
      state.categoriesLoadedFromAPI = payload;
    })
    .addCase(actions.updateCategoryTypeAction, (state, { payload }) => {
      state.selectedCategoryType = payload.categoryType;
      state.selectedRouteTypeId = payload.routeTypeId;
      state.categoryTypeExpirationDate = payload.categoryType ? payload.expirationDate : undefined;
    })
    .addCase(actions.setToRedirectAction, (state, { payload }) => {
      state.needsToRedirect = payload;
    })
    .addCase(actions.selectSubCategory, (state, { payload }) => {
      state.selectedSubCategoryId = payload;
    })

    .addCase(productsFormattedSuccess, (state, { payload: { payload } }) => {
      if (payload.isWeb) return;
      setMetadata(state, payload.metadata);
      stopLoading(state, payload.versionToStale);
      if (payload.ProductCatalog_UseCategoriesAPI) {
        state.allHighlightedSubCategories = payload.matchedSubCategories ?? [];
        state.displayHighlightedSubCategories = payload.matchedSubCategories ?? [];
      }
    })
    // No load is needed for a version that the background sync has already loaded.
    .addCase(featureFlagLoadingSuccess, (state, { payload }) => {
      const { syncedProductVersion: synced } = payload;
      const version = readConfiguration(payload.featureFlags)[versionEntry];
      if (version !== undefined && version === String(synced)) state.productApiVersion = version;
    })
    .addCase(rehydrated, (state, { payload }) =>
      payload?.product
        ? { ...rehydrateSlice(initialState, payload.product, payload), loading: false }
        : state,
    )
    .addMatcher(
      ({ type }) =>
        type === actions.suggestedOrderError.type || type === actions.resetSuggestedOrder.type,
      (state) => {
        state.allSuggestedRecommendations = [];
        state.allSuggestedRecommendationsLength = 0;
        state.suggestedOrderLastFetched = undefined;
      },
    )
    .addMatcher(isStoreChoice, (state, action) => resetOnStoreChange(state, action, initialState));
});
