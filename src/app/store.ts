import { configureStore, Tuple } from '@reduxjs/toolkit';
import { setAutoFreeze } from 'immer';
import { createTransform, persistReducer } from 'redux-persist';
import { thunk } from 'redux-thunk';
import { savedTextsTransform } from '#/state/global/saved-texts';
import { savedCartTransform } from '#/state/product-cart/saved-cart';
import { pickUsableFields } from '#/state/rehydrated';
import { rootReducer } from '#/state/root-reducer';
import type { RootState } from '#/state/root-state';
import { cartMiddleware } from './cart-middleware';
import { savedState } from './persist-storage';
import { storeChangeMiddleware } from './store-change';

// Freezing reveals reducers that mutate the state. It is off in production, because it walks
// through every loaded catalogue.
setAutoFreeze(__DEV__);

/**
 * Slices that are saved. Searches aren't: each starts again, and their results can be thousands of
 * products, which would be written after every letter.
 */
const savedSlices: (keyof RootState)[] = [
  'global',
  'user',
  'cart',
  'product',
  'productCart',
  'productCategories',
  'store',
  'rewardCart',
  'tutorialScreens',
  'digitalOrder',
  'tier',
];

const initialState: Partial<Record<string, object>> = {
  ...rootReducer(undefined, { type: 'start' }),
};

/** Drops saved fields of another type than expected. The cart's reducer does this itself. */
const usableFields = createTransform<object, object>(
  null,
  (saved, name) => pickUsableFields(initialState[String(name)] ?? {}, saved),
  { blacklist: ['productCart'] },
);

const persistence = {
  key: 'root',
  keyPrefix: '',
  whitelist: savedSlices,
  storage: savedState,
  transforms: [savedCartTransform, savedTextsTransform, usableFields],
  // `savedState` serializes the state itself, while the app is idle.
  serialize: false,
  deserialize: false,
};

export function createStore() {
  return configureStore({
    reducer: persistReducer(persistence, rootReducer),
    middleware: () => new Tuple(thunk, cartMiddleware, storeChangeMiddleware),
    devTools: __DEV__,
  });
}
