import { getCartItem } from '#/domain/pricing/cart/cart-products';
import { indexBy, isSameId } from '#/domain/pricing/look-ups';
import type { CartLineRecord, YListFreeGoodsRecord } from '#/domain/pricing/types';
import { isBeverage } from '#/domain/pricing/warehouse-split';
import { priceCart } from './cart-lines';
import { updateCartWithExtraData } from './evaluation';
import { checkForPromotionToast, noPromotionToasts } from './promotion-toasts';
import { getCartType } from './take-cart';
import type { CartDataRecord, CartState, PreviousOrderRequest } from './types';

type Lines = readonly CartLineRecord[];

/** Adds to the lines of the cart. What only the order has keeps its lines, two of one product as well. */
function mergeLines(current: Lines, incoming: Lines): CartLineRecord[] {
  const merged = [...current];
  const places = new Map(current.map(({ id }, place) => [id, place]));
  for (const line of incoming) {
    const { displayRank, id, quantity } = line;
    const place = places.get(id) ?? merged.length;
    const held = merged[place];
    merged[place] = held ? { ...held, quantity: held.quantity + quantity, displayRank } : line;
  }
  return merged;
}

/** The cart with the lines of an earlier, a suggested or a stored order. */
export function handleAddPreviousOrderToCart(
  request: PreviousOrderRequest,
  state: CartState,
  selectedFreeProducts?: readonly YListFreeGoodsRecord[],
): CartDataRecord {
  const { enableSort, newOrder, products, routeTypeId } = request;
  const { extraData, productsData } = state;
  const incoming = products
    .filter(({ quantity }) => quantity > 0)
    .map(({ id, item, itemId, product, quantity, displayRank }) =>
      getCartItem(id, product ?? item, quantity, displayRank, itemId),
    );
  const replaces = newOrder || productsData.length === 0;
  const merged = mergeLines(replaces ? [] : productsData, incoming);
  const cartData = routeTypeId
    ? merged.filter(({ item }) => isSameId(item?.routeTypeId, routeTypeId))
    : merged;
  const dropsDeposits = newOrder && isBeverage(getCartType(cartData)) && state.depositCount > 0;
  const surroundings = dropsDeposits ? { ...state, depositData: [], depositCount: 0 } : state;
  const cart = priceCart(
    updateCartWithExtraData({ cartData, extraData, enableSort }),
    surroundings,
    selectedFreeProducts,
  );
  const { layeredPromotion } = cart.cartItems.length
    ? checkForPromotionToast({ prevState: state.config, cartItems: cart.cartItems })
    : noPromotionToasts;
  const held = indexBy(productsData, 'id');
  const productAlreadyAdded = !replaces && incoming.some(({ id }) => held.has(id));
  return { ...cart, config: { productAlreadyAdded, layeredPromotion } };
}

/** The cart with these lines, evaluated and priced again. Gifts that still fit stay picked. */
export function handleRefreshCart(state: CartState, lines: Lines): CartDataRecord {
  const { cartProducts, extraData } = state;
  const refreshed = updateCartWithExtraData({ cartData: lines, extraData, enableSort: true });
  const depositCount = refreshed.cartItems.length ? state.depositCount : 0;
  return priceCart(refreshed, { ...state, depositCount }, cartProducts.freeProductsFromYList);
}
