import type { UnknownAction } from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import { environment } from '#/api/environment';
import { ProductsType } from '#/constants';
import { GetCategoryType } from '#/domain/pricing/product-filters';
import type { CartActionRecord } from '#/domain/pricing/types';
import { onlyCollects } from '#/utils/stores';
import type { AppThunk } from '../thunk';
import {
  addPrevOrderToCart,
  cartUpdateSuccess,
  emptyCart,
  processSuggestedOrderCart,
  productsFormattedSuccess,
  updateFreeProductsFromYListCartSuccess,
  updatePromotionalCartSuccess,
} from './actions';
import { getExtraData } from './snapshot';
import type {
  CartUpdateRequest,
  FormattedProductsRequest,
  PickedGiftsRequest,
  PreviousOrderRequest,
  PromotionalCartRequest,
} from './types';

/** The note goes out with the next order; the order slice keeps it. */
export { orderNoteUpdate as setOrderNote } from '../order/actions';

/** Changes the cart by one of its actions, with what it is priced with at this moment. */
export const changeCart =
  <Payload>(
    createAction: (change: CartActionRecord<Payload>) => UnknownAction,
    payload: Payload,
  ): AppThunk =>
  (dispatch, getState) => {
    dispatch(createAction({ payload, extraData: getExtraData(getState()) }));
  };

/** Gives one line of the cart a new quantity. */
export const updateCartAction =
  (request: CartUpdateRequest): AppThunk =>
  (dispatch, getState) => {
    const { global, product } = getState();
    const { currentLanguage: currentLanguageCode } = global;
    const { categoriesLoadedFromAPI } = product;
    const payload = { ...request, currentLanguageCode, categoriesLoadedFromAPI };
    dispatch(changeCart(cartUpdateSuccess, payload));
  };

export const updateMultipleCartItemsAction = (
  request: CartUpdateRequest & Required<Pick<CartUpdateRequest, 'items'>>,
): AppThunk => updateCartAction({ ...request, isMultipleItems: true });

/** The products of a promotion come into the cart. */
export const updatePromotionCartAction =
  (request: PromotionalCartRequest): AppThunk =>
  (dispatch, getState) => {
    const { global, product } = getState();
    const { currentLanguage: currentLanguageCode } = global;
    const { categoriesLoadedFromAPI } = product;
    const payload = { ...request, currentLanguageCode, categoriesLoadedFromAPI };
    dispatch(changeCart(updatePromotionalCartSuccess, payload));
  };

export const updateFreeProductsFromYListPromotionCartAction = (
  request: PickedGiftsRequest,
): AppThunk => changeCart(updateFreeProductsFromYListCartSuccess, request);

export const addPreviousOrderToCartAction =
  (request: PreviousOrderRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { categoriesLoadedFromAPI } = getState().product;
    dispatch(changeCart(addPrevOrderToCart, { ...request, categoriesLoadedFromAPI }));
  };

/**
 * Works in what is suggested to the store. In Turkey that is one half of the range: unless told
 * otherwise the one that the store buys, or has chosen.
 */
export const processSuggestedOrderCartAction =
  ({ isBeverage }: { isBeverage?: boolean } = {}): AppThunk =>
  (dispatch, getState) => {
    const { product, store } = getState();
    const half = GetCategoryType(
      environment.API_SITE_ID,
      store.currentStore?.userCategoryType,
      product.selectedCategoryType,
    );
    const isBeverageHalf = half?.toLowerCase() === ProductsType.BEVERAGES;
    const payload = { isBeverage: isBeverage ?? isBeverageHalf };
    dispatch(changeCart(processSuggestedOrderCart, payload));
  };

interface EmptyingRequest {
  /** A `ClearBasketType`; without one the whole cart goes. */
  cartType?: string;
  featureFlags?: PreviousOrderRequest['featureFlags'];
}

/** Empties the shown cart. When one other category is left, its cart is shown then. */
export const emptyCartAction =
  ({ cartType, featureFlags }: EmptyingRequest = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(changeCart(emptyCart, { cartType }));
    const { isSoProductsAlreadyInBasket, persistedCartData, productsData } = getState().productCart;
    const [remaining, ...others] = Object.values(persistedCartData);
    const isAlone = productsData.length === 0 && remaining && others.length === 0;
    if (!featureFlags?.isBffMultipleCartPersist || !isAlone) return;
    const { productsData: products } = remaining;
    const shown = { products, newOrder: true, featureFlags, isSoProductsAlreadyInBasket };
    dispatch(changeCart(addPrevOrderToCart, shown));
  };

/** The catalogue of the main API is ready to be ordered from. */
export const updateFormattedProductsAction =
  (
    request: Pick<
      FormattedProductsRequest,
      'featureFlags' | 'isBffMultipleCartPersist' | 'location' | 'products'
    >,
    config: ApiConfig,
  ): AppThunk =>
  (dispatch, getState) => {
    const { product, store } = getState();
    const payload: FormattedProductsRequest = {
      ...request,
      isCE: onlyCollects(store.storeType),
      siteId: config.API_SITE_ID,
      categoriesLoadedFromAPI: product.categoriesLoadedFromAPI,
    };
    dispatch(changeCart(productsFormattedSuccess, payload));
  };
