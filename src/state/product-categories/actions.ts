import { createAction } from '@reduxjs/toolkit';
import type { CatalogueProductRecord } from '#/domain/pricing/types';
import type { Version } from '../global/types';
import type { ProductCategoryRecord } from '../product/types';

// Handled by several slices; this file imports no reducer.

export const categoriesReset = createAction('productCategories/categoriesReset');
export const categoriesSuccess = createAction<{
  categories: ProductCategoryRecord[];
  products?: CatalogueProductRecord[];
  storeId?: string;
  versionToStale?: Version;
}>('productCategories/categoriesSuccess');
export const categoriesFailure = createAction('productCategories/categoriesFailure');
