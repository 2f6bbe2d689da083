import type {
  CartExtraData,
  CartLineRecord,
  CatalogueProductRecord,
  PricingSnapshot,
} from '#/domain/pricing/types';
import { defaultCart } from './initial-state';
import type { CartDataRecord, CartState } from './types';

/** The type of the cart: that of its goods, if all have the same one. Warehouses and deposits go by it. */
export function getCartType(lines: readonly CartLineRecord[]): string | null {
  const goods = lines.filter(({ item }) => !item?.isRewardProduct);
  const types = (goods.length ? goods : lines).map(({ item }) => item?.categoryType);
  const isOfOneType = new Set(types.map((type) => type?.toLowerCase())).size === 1;
  return (isOfOneType && types[0]) || null;
}

/** The newer inputs over those held. Flags that only the catalogue brings stay. */
export function mergeSnapshot(held: CartExtraData, snapshot?: PricingSnapshot): CartExtraData {
  if (!snapshot) return held;
  const featureFlags = { ...held.featureFlags, ...snapshot.featureFlags };
  return { ...held, ...snapshot, featureFlags };
}

/** The pages of the product carousel with the newest records. What is gone leaves a gap. */
export function renewPages(
  pages: CartExtraData['productsChunks'],
  products: readonly CatalogueProductRecord[],
): CartExtraData['productsChunks'] {
  return pages?.map((page) =>
    page.map((shown) => products.find(({ id }) => id === shown?.id) ?? null),
  );
}

/** The catalogue as a cart has left it, also in the pages of the product carousel. */
function takeCatalogue(
  extraData: CartExtraData,
  formattedProducts: CatalogueProductRecord[],
): CartExtraData {
  if (formattedProducts === extraData.formattedProducts) return extraData;
  const productsChunks = renewPages(extraData.productsChunks, formattedProducts);
  return { ...extraData, formattedProducts, productsChunks };
}

/** The state with this cart as the shown one. */
export function takeCart(state: CartState, cart: CartDataRecord): CartState {
  const isEmpty = cart.cartItems.length === 0;
  return {
    ...state,
    productsData: cart.cartItems,
    cartType: getCartType(cart.cartItems),
    cartProducts: isEmpty ? defaultCart : cart.cartProducts,
    foodsProducts: cart.foodsProducts,
    beveragesProducts: cart.beveragesProducts,
    returnableProducts: cart.returnableProducts,
    summaryDataValues: cart.summaryDataValues,
    foodSummaryDataValue: cart.foodSummaryDataValue,
    beverageSummaryDataValue: cart.beverageSummaryDataValue,
    productsCount: cart.productsCount,
    productUnitsCount: cart.productUnitsCount,
    freeProductsCount: cart.freeProductsCount,
    totalFreeProducts: cart.totalFreeProducts,
    freeBeverageProductsCount: cart.freeBeverageProductsCount,
    promoRewardPoints: cart.promoRewardPoints,
    expirationDate: isEmpty ? null : cart.expirationDate,
    splitOrderDetails: isEmpty ? null : cart.splitOrderDetails,
    depositData: cart.depositData,
    depositCount: cart.depositCount,
    orderNote: isEmpty ? null : state.orderNote,
    extraData: takeCatalogue(state.extraData, cart.formattedProducts),
    config: cart.hasFreeRewardRemoved
      ? { ...state.config, hasFreeRewardRemoved: true }
      : state.config,
  };
}

/** Takes in a cart that the user has not changed, as `takeCart` does, but without making it any younger. */
export function takeRefreshedCart(state: CartState, cart: CartDataRecord): CartState {
  const taken = takeCart(state, cart);
  if (taken.productsData.length === 0) return taken;
  return { ...taken, expirationDate: state.expirationDate ?? taken.expirationDate };
}
