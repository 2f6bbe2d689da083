import { configureStore, Tuple } from '@reduxjs/toolkit';
import { setAutoFreeze } from 'immer';
import { persistReducer } from 'redux-persist';
import { thunk } from 'redux-thunk';
import { savedCartTransform } from '#/state/product-cart/saved-cart';
import { rootReducer } from '#/state/root-reducer';
import type { RootState } from '#/state/root-state';
import { cartMiddleware } from './cart-middleware';
import { savedState } from './saved-state';
import { storeChangeMiddleware } from './store-change';

// Freezing finds reducers that change the state in place. It walks through every loaded catalogue, and
// users don't wait for that.
setAutoFreeze(__DEV__);

/**
 * What survives the end of the app. Searches don't: each begins again, and what one has found can
 * be thousands of products, to be written after every letter.
 */
const savedSlices: (keyof RootState)[] = [
  'global',
  'user',
  'cart',
  'unconfirmedWrites',
  'product',
  'productCart',
  'productCategories',
  'store',
  'rewardCart',
  'tutorialScreens',
  'digitalOrder',
  'tier',
];

const persistence = {
  key: 'root',
  keyPrefix: '',
  whitelist: savedSlices,
  storage: savedState,
  transforms: [savedCartTransform],
  // The storage does it, in its own time.
  serialize: false,
  deserialize: false,
};

export function createStore() {
  return configureStore({
    reducer: persistReducer(persistence, rootReducer),
    middleware: () => new Tuple(thunk, cartMiddleware, storeChangeMiddleware),
    devTools: false,
  });
}
