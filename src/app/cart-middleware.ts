import type { Middleware } from '@reduxjs/toolkit';
import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { getLocalItem } from '#/api/storage';
import { setCartPending } from '#/state/product-cart/actions';
import { persistCartUpdateAction } from '#/state/product-cart/server-carts';
import type { RootState } from '#/state/root-state';
import type { AppDispatch } from './store';

const createConfig = () => ({
  API_URL: environment.API_URL_BFF,
  TOKEN: getLocalItem<string>('accessToken'),
  API_SITE_ID: environment.API_SITE_ID,
  API_KEY: environment.API_KEY,
  'products-b2b-bff': true,
});

/** Sends the changed carts of all categories to the server when somebody says that there are some. */
export const cartMiddleware: Middleware<object, RootState, AppDispatch> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const { store, user, productCart } = getState();
    const storeId = store.currentStore?.storeId;
    const { allCartProductsCount, emptiedCarts } = productCart;
    const hasCarts = allCartProductsCount > 0 || Object.keys(emptiedCarts).length > 0;
    if (setCartPending.match(action) && storeId && hasCarts) {
      dispatch(
        persistCartUpdateAction(
          user.userMobile,
          storeId,
          createConfig(),
          productCart,
          productCart.latestChangeCategory,
          getRemoteFlags().disablePersistCartAPI,
        ),
      ).catch(() => {});
    }
    return next(action);
  };
