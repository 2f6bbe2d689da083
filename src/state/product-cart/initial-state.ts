import type { PricedCartRecord } from '#/types/carts';
import type { CartState } from './types';

/** A cart without lines. */
export const defaultCart: PricedCartRecord = {
  cartproducts: [],
  freeProducts: [],
  freeProductsFromYList: [],
  selectedFreeProductsFromYList: [],
  freePromoIdsFromYList: [],
  promoIds: [],
  productsWithPromoPoints: [],
  productsWithCashDiscount: [],
};

export const initialState: CartState = {
  productsData: [],
  cartType: null,
  cartProducts: defaultCart,
  returnableProducts: defaultCart,
  productsCount: 0,
  productUnitsCount: 0,
  freeProductsCount: 0,
  totalFreeProducts: 0,
  totalFreeProductsQuantity: 0,
  freeBeverageProductsCount: 0,
  freeProductNameForToast: '',
  expirationDate: null,
  splitOrderDetails: null,
  depositData: null,
  depositCount: 0,
  productReturns: null,
  productReturnsCount: 0,
  orderNote: null,
  promoRewardPoints: 0,
  rewardCartProductSameAsPromoProduct: [],
  config: {},
  extraData: {},
  dataLoaded: {},
  persistedCartData: {},
  emptiedCarts: {},
  leftCarts: {},
  orderedCarts: [],
  allCartProductsCount: 0,
  cartId: '',
  isSoProductsAlreadyInBasket: false,
};

/** Fields that stay when the cart is emptied: they belong to the store, or to loaded data. */
export const pickStoreFields = ({
  storeId,
  leftCarts,
  emptiedCarts,
  persistCartAllData,
  selectedCategoryType,
  dataLoaded,
  orderedRoute,
  orderedCarts,
}: CartState) => ({
  storeId,
  leftCarts,
  emptiedCarts,
  persistCartAllData,
  selectedCategoryType,
  dataLoaded,
  orderedRoute,
  orderedCarts,
});
