import { createAction } from '@reduxjs/toolkit';
import type { StorePoints, StoreRecord } from '#/types/stores';
import type { StoreData, StoreState } from './types';

// Handled by several slices; this file imports no reducer.

export const storeFetchSuccess = createAction<StoreData>('store/storeFetchSuccess');
/** The user has switched to another store. */
export const changeCurrentStore = createAction<StoreRecord>('store/changeCurrentStore');
/** A store has changed. `updateAllStoresData` also changes `stores`. */
export const updateSelectedStore = createAction<Pick<StoreState, 'allStores' | 'currentStore'>>(
  'store/updateSelectedStore',
);
export const updateAllStoresData = createAction<
  Pick<StoreState, 'allStores' | 'currentStore' | 'stores'>
>('store/updateAllStoresData');
export const updateAllStorePoint = createAction<{ storePointsData: StorePoints }>(
  'store/updateAllStorePoint',
);
export const updateLastOrderPaymentMethod = createAction<string | undefined>(
  'store/updateLastOrderPaymentMethod',
);
export const fetchStoreError = createAction('store/fetchStoreError');
export const clearStores = createAction('store/clearStores');
export const storeImgDeleteSuccess = createAction('store/storeImgDeleteSuccess');

export const nbaProgressReset = createAction('store/nbaProgressReset');
export const nbaProgressUpdate =
  createAction<NonNullable<StoreState['nbaDetails']>>('store/nbaProgressUpdate');
export const gscafBrainStatusApiSuccess = createAction<StoreState['smartOrderStatus']>(
  'store/gscafBrainStatusApiSuccess',
);
