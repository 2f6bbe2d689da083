import type { Middleware } from '@reduxjs/toolkit';
import { createApiConfig } from '#/api/api-config';
import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { getLocalItem } from '#/api/storage';
import { isLoadedOrLoading } from '#/state/loads/reducer';
import { setCartPending } from '#/state/product-cart/actions';
import { GetCartAPIAction, persistCartUpdateAction } from '#/state/product-cart/server-carts';
import type { StoreCarts } from '#/state/product-cart/types';
import type { RootState } from '#/state/root-state';
import type { AppDispatch, AppThunk } from '#/state/thunk';

/** For the BFF, without a store: the carts may be those of one that the user has left. */
const createConfig = () => ({
  API_URL: environment.API_URL_BFF,
  TOKEN: getLocalItem<string>('accessToken'),
  API_SITE_ID: environment.API_SITE_ID,
  API_KEY: environment.API_KEY,
});

const send =
  (storeId: string, carts: StoreCarts): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { productCart, user } = getState();
    return dispatch(
      persistCartUpdateAction(
        user.userMobile,
        storeId,
        createConfig(),
        carts,
        productCart.latestChangeCategory,
        getRemoteFlags().disablePersistCartAPI,
      ),
    );
  };

/** Returns actions that send the unsent changes of the user's previous stores. */
const listLeftCarts = ({ productCart }: RootState) =>
  Object.entries(productCart.leftCarts).map(([storeId, carts]) => send(storeId, carts));

/**
 * Returns actions that send the carts of the current store. The server's carts are loaded first, or
 * they would be lost.
 */
function listCarts(state: RootState): AppThunk<Promise<void>>[] {
  const { productCart, store } = state;
  const { allCartProductsCount, emptiedCarts, persistCartAllData } = productCart;
  const storeId = store.currentStore?.storeId;
  const hasCarts = allCartProductsCount > 0 || Object.keys(emptiedCarts).length > 0;
  if (!storeId || !hasCarts) return [];
  if (persistCartAllData) return [send(storeId, productCart)];
  const { disablePersistCartAPI, isBffMultipleCartPersist } = getRemoteFlags();
  if (disablePersistCartAPI || isLoadedOrLoading(state, 'carts')) return [];
  return [GetCartAPIAction({ isBffMultipleCartPersist }, createApiConfig(state))];
}

/**
 * Sends the changed carts of all categories to the server: after `setCartPending`, and when the
 * user leaves a store.
 */
export const cartMiddleware: Middleware<object, RootState, AppDispatch> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const { storeId } = getState().productCart;
    const result = next(action);
    const state = getState();
    const isRequested = setCartPending.match(action) && Boolean(createConfig().TOKEN);
    const isOtherStore = storeId !== undefined && state.productCart.storeId !== storeId;
    const pushes = [
      ...(isRequested ? listCarts(state) : []),
      ...(isRequested || isOtherStore ? listLeftCarts(state) : []),
    ];
    for (const push of pushes) dispatch(push).catch(() => {});
    return result;
  };
