import { createAction } from '@reduxjs/toolkit';
import type { Version } from '#/types/common';
import type { ProductCategoryRecord } from '#/types/products';

// Handled by several slices; this file imports no reducer.

export const categoriesReset = createAction('productCategories/categoriesReset');
export const categoriesSuccess = createAction<{
  categories: ProductCategoryRecord[];
  storeId?: string;
  versionToStale?: Version;
}>('productCategories/categoriesSuccess');
export const categoriesFailure = createAction('productCategories/categoriesFailure');
