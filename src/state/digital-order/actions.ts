import { createAction } from '@reduxjs/toolkit';
import type { Version } from '#/types/common';
import type { BrandRecord, ProductCategoryRecord } from '#/types/products';
import type { CategoryBrands, SimilarProduct } from './types';

// Handled by several slices; this file imports no reducer.

export const categoriesBrandsSuccess = createAction<{
  categories?: ProductCategoryRecord[];
  brands?: BrandRecord[];
  versionToStale?: Version;
  storeId?: string;
}>('digitalOrder/categoriesBrandsSuccess');
export const categoriesBrandsError = createAction('digitalOrder/categoriesBrandsError');
export const fetchSimilarProductsSuccess = createAction<{
  payload: SimilarProduct[];
  searchText?: string;
}>('digitalOrder/fetchSimilarProductsSuccess');
export const fetchSimilarProductsError = createAction<{ searchText?: string } | undefined>(
  'digitalOrder/fetchSimilarProductsError',
);
export const refreshCategoriesBrands = createAction<CategoryBrands[]>(
  'digitalOrder/refreshCategoriesBrands',
);
