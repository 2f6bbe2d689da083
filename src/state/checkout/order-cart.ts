import type { ApiConfig } from '#/api/api-config';
import { CartAPI } from '#/api/endpoints/cart';
import { parseFailure } from '#/api/failures';
import { responseStatus } from '#/constants';
import type { CartLineRecord } from '#/types/carts';
import type { RewardLineRecord } from '#/types/rewards';
import type { AppThunk } from '../thunk';
import {
  addToCartSuccess,
  addToRewardCartSuccess,
  cartExpirationDateSuccess,
  getCartError,
  getCartSuccess,
  type OrderCart,
  updateCartOrderNote,
  updateCartSuccess,
  updateRewardCartSuccess,
} from './actions';

/** Loads the older cart from the main API. Not used by the app. */
export const getCartAction =
  ({ orderType }: { orderType: string }, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const response = await CartAPI.getCart(orderType, config);
      const isSuccess = response.status === responseStatus.OK;
      dispatch(
        isSuccess ? getCartSuccess({ payload: response.data }) : getCartError(response.data?.msg),
      );
    } catch (error) {
      dispatch(getCartError(parseFailure(error).message));
    }
  };

interface NewItems {
  cartItems: CartLineRecord[];
  count?: number;
  freeProductsCount?: number;
}

/** Not used by the app. */
export function addToCartAction({ cartItems, count, freeProductsCount }: NewItems) {
  return addToCartSuccess({ payload: cartItems, productCount: count, freeProductsCount });
}

interface NewCart extends NewItems, Omit<OrderCart, 'deposit' | 'payload' | 'productCount'> {
  depositData?: OrderCart['deposit'];
}

export function updateCartAction({ cartItems, count, depositData, ...cart }: NewCart) {
  return updateCartSuccess({
    ...cart,
    payload: cartItems,
    productCount: count,
    deposit: depositData,
  });
}

/** Not used by the app. */
export const setCartDateAction = () => cartExpirationDateSuccess(Date.now());

export const setOrderNote = (note: string) => updateCartOrderNote(note);

/** Not used by the app. */
export const addToRewardCartAction = (rewards: RewardLineRecord[]) =>
  addToRewardCartSuccess(rewards);

/** Not used by the app. */
export const updateRewardCartAction = (rewards: RewardLineRecord[]) =>
  updateRewardCartSuccess(rewards);
