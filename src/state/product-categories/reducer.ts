import { createReducer } from '@reduxjs/toolkit';
import type {
  CatalogueProductRecord,
  ProductCategoryRecord,
  SubCategoryRecord,
} from '#/types/products';
import { categoriesBrandsSuccess } from '../digital-order/actions';
import { productsSuccess } from '../product/actions';
import { createProductSubCategoryFilterData } from '../product/filters';
import { productsFormattedSuccess } from '../product-cart/actions';
import { rehydrated, rehydrateSlice } from '../rehydrated';
import { isStoreChoice, resetOnStoreChange } from '../store-change';
import { categoriesFailure, categoriesReset, categoriesSuccess } from './actions';
import type { ProductCategoriesState } from './types';

const initialState: ProductCategoriesState = {
  categories: [],
  subCategories: [],
  productFilters: {},
  loading: false,
  categoriesVersion: 0,
  storeId: '',
};

/** Returns the sub-categories to show. Those without an English name aren't meant to be shown. */
function listSubCategories(categories: readonly ProductCategoryRecord[]): SubCategoryRecord[] {
  return categories
    .flatMap(({ subCategories }) => subCategories)
    .filter(({ subCategoryName: name }) => typeof name === 'object' && Boolean(name?.en))
    .map(({ subCategoryId, subCategoryName, subCategoryImageUrl }) => ({
      subCategoryId,
      subCategoryName,
      subCategoryImageUrl,
    }));
}

/** Builds the filters when the catalogue is loaded after the categories. */
function filterNewProducts(
  state: ProductCategoriesState,
  products: readonly CatalogueProductRecord[] | undefined,
): void {
  if (state.subCategories.length === 0 || !products?.length) return;
  state.productFilters = createProductSubCategoryFilterData(state.subCategories, products);
}

export const productCategoriesReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(categoriesReset, (state) => {
      state.loading = state.categories.length === 0;
    })
    .addCase(categoriesSuccess, (_state, { payload }) => {
      const { categories, products, storeId, versionToStale: categoriesVersion } = payload;
      const subCategories = listSubCategories(categories);
      const productFilters = createProductSubCategoryFilterData(subCategories, products);
      return {
        categories,
        subCategories,
        productFilters,
        loading: false,
        categoriesVersion,
        storeId,
      };
    })
    .addCase(categoriesFailure, (state) => {
      state.loading = false;
    })
    .addCase(productsSuccess, (state, { payload }) => filterNewProducts(state, payload.payload))
    .addCase(productsFormattedSuccess, (state, { payload }) =>
      filterNewProducts(state, payload.payload.products),
    )
    .addCase(categoriesBrandsSuccess, (state, { payload }) => {
      if (payload.versionToStale) state.categoriesVersion = payload.versionToStale;
    })
    .addCase(rehydrated, (state, { payload }) =>
      payload?.productCategories
        ? { ...rehydrateSlice(initialState, payload.productCategories, payload), loading: false }
        : state,
    )
    .addMatcher(isStoreChoice, (state, action) => resetOnStoreChange(state, action, initialState));
});
