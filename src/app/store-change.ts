import type { Middleware } from '@reduxjs/toolkit';
import { removeItemsOf } from '#/api/storage';
import type { RootState } from '#/state/root-state';

const readStoreId = ({ store }: RootState) => store.currentStore?.storeId;

/** Deletes the previous store's data from the device when the user switches stores. */
export const storeChangeMiddleware: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const before = readStoreId(getState());
    const result = next(action);
    const after = readStoreId(getState());
    if (before && after && before !== after) removeItemsOf('store');
    return result;
  };
