import {
  combineReducers,
  configureStore,
  type Reducer,
  type ThunkDispatch,
  Tuple,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { setAutoFreeze } from 'immer';
import { persistReducer } from 'redux-persist';
import { thunk } from 'redux-thunk';
import activity from '#/state/activity/reducer';
import campaignProducts from '#/state/campaign-products/reducer';
import cart from '#/state/cart/reducer';
import credit from '#/state/credit/reducer';
import customerService from '#/state/customer-service/reducer';
import { digitalOrderReducer as digitalOrder } from '#/state/digital-order/reducer';
import evaluateCart from '#/state/evaluate-cart/reducer';
import { globalReducer as global } from '#/state/global/reducer';
import helpBottomSheet from '#/state/help-bottom-sheet/reducer';
import loads from '#/state/loads/reducer';
import modal from '#/state/modal/reducer';
import ocelis from '#/state/ocelis/reducer';
import { orderReducer as order } from '#/state/order/reducer';
import overlay from '#/state/overlay/reducer';
import { productReducer as product } from '#/state/product/reducer';
import { productCartReducer as productCart } from '#/state/product-cart/reducer';
import { savedCartTransform } from '#/state/product-cart/saved-cart';
import { productCategoriesReducer as productCategories } from '#/state/product-categories/reducer';
import { promotionReducer as promotion } from '#/state/promotion/reducer';
import reward from '#/state/reward/reducer';
import rewardCart from '#/state/reward-cart/reducer';
import type { RootState } from '#/state/root-state';
import { searchReducer as search } from '#/state/search/reducer';
import store from '#/state/store/reducer';
import target from '#/state/target/reducer';
import tier from '#/state/tier/reducer';
import tutorial from '#/state/tutorial/reducer';
import tutorialScreens from '#/state/tutorial-screens/reducer';
import user from '#/state/user/reducer';
import { cartMiddleware } from './cart-middleware';
import { savedState } from './saved-state';

// Freezing finds reducers that change the state in place. It walks through every loaded catalogue, and
// users don't wait for that.
setAutoFreeze(__DEV__);

export type AppDispatch = ThunkDispatch<RootState, unknown, UnknownAction>;

export const rootReducer: Reducer<RootState> = combineReducers({
  global,
  loads,
  user,
  tutorial,
  product,
  productCategories,
  cart,
  modal,
  reward,
  promotion,
  target,
  overlay,
  order,
  search,
  campaignProducts,
  store,
  activity,
  productCart,
  rewardCart,
  customerService,
  helpBottomSheet,
  credit,
  ocelis,
  tutorialScreens,
  digitalOrder,
  evaluateCart,
  tier,
});

/** What survives the end of the app. */
const savedSlices: (keyof RootState)[] = [
  'global',
  'user',
  'cart',
  'product',
  'productCart',
  'productCategories',
  'search',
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
    middleware: () => new Tuple(thunk, cartMiddleware),
    devTools: false,
  });
}

export type AppStore = ReturnType<typeof createStore>;
