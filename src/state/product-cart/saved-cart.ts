import { createTransform } from 'redux-persist';
import type {
  CartExtraData,
  CartLineRecord,
  CatalogueProductRecord,
  PersistedCartRecord,
  PromotionRulesRecord,
  RecordId,
  YListFreeGoodsRecord,
} from '#/domain/pricing/types';
import type { RootState } from '../root-state';
import { defaultCart, initialState } from './initial-state';
import { handleRefreshCart } from './previous-orders';
import { takeRefreshedCart } from './take-cart';
import type { CartState, StoreCarts } from './types';

// A cart is written again on each change, so only what nothing else brings back is saved: its
// lines, each product once, and the terms of these products. The catalogue comes again with every
// start; until then the basket is priced as it was.

const lineFields = [
  'id',
  'quantity',
  'itemId',
  'displayRank',
  'isDepositInfoRack',
  'isReturn',
  'isSuggestedSKUCarousel',
] as const satisfies (keyof CartLineRecord)[];

const cartFields = [
  'storeId',
  'depositCount',
  'productReturnsCount',
  'expirationDate',
  'orderNote',
  'locationId',
  'selectedCategoryType',
  'latestChangeCategory',
  'allCartProductsCount',
  'emptiedCarts',
  'isSignedOut',
  'isSoProductsAlreadyInBasket',
] as const satisfies (keyof CartState)[];

const termFields = [
  'siteId',
  'featureFlags',
  'isProductBff',
  'location',
  'promotionRules',
  'smartOrder',
  'splitRule',
  'welcomeDiscount',
] as const satisfies (keyof CartExtraData)[];

interface SavedLine extends Pick<CartLineRecord, (typeof lineFields)[number]> {
  /** The product's place in the list of products. Earlier versions of the app saved the product itself. */
  item?: number | CatalogueProductRecord | null;
}

type SavedCarts = Record<
  string,
  Omit<PersistedCartRecord, 'productsData'> & { productsData: SavedLine[] }
>;

interface SavedCart extends Pick<CartState, (typeof cartFields)[number]> {
  products: CatalogueProductRecord[];
  productsData: SavedLine[];
  depositData: SavedLine[];
  productReturns: SavedLine[];
  persistedCartData: SavedCarts;
  leftCarts: Record<string, { emptiedCarts: StoreCarts['emptiedCarts']; carts: SavedCarts }>;
  /** The places of the products that the cart as a whole earns. */
  gifts: number[];
  /** What the store has picked from lists of gifts. */
  giftLists: YListFreeGoodsRecord[];
  extraData: Pick<CartExtraData, (typeof termFields)[number]>;
}

function pick<Fields extends object, Key extends keyof Fields>(
  record: Fields,
  keys: readonly Key[],
): Pick<Fields, Key> {
  const entries = keys.flatMap((key) => (record[key] === undefined ? [] : [[key, record[key]]]));
  return Object.fromEntries(entries);
}

/** The rules that some of these products carry, and those that the cart fulfils. */
function pickRules(
  rules: PromotionRulesRecord | undefined,
  products: readonly CatalogueProductRecord[],
  fulfilled: readonly RecordId[],
): PromotionRulesRecord {
  const carried = products.flatMap(({ discount }) =>
    Object.values(discount?.promotion ?? {}).map((entry) => entry?.promoId),
  );
  const ids = new Set([...carried, ...fulfilled]);
  return { ...rules, promotions: rules?.promotions?.filter(({ id }) => ids.has(id)) };
}

function mapValues<From, To>(record: Record<string, From>, convert: (value: From) => To) {
  const entries = Object.entries(record).map(([key, value]): [string, To] => [key, convert(value)]);
  return Object.fromEntries(entries);
}

function mapCarts<From, To>(
  carts: Record<string, Omit<PersistedCartRecord, 'productsData'> & { productsData: From }>,
  convert: (lines: From) => To,
) {
  return mapValues(carts, (cart) => ({ ...cart, productsData: convert(cart.productsData) }));
}

function saveCart(state: CartState): SavedCart {
  const places = new Map<CatalogueProductRecord, number>();
  const placeOf = (product: CatalogueProductRecord) => {
    const place = places.get(product) ?? places.size;
    places.set(product, place);
    return place;
  };
  const saveLines = (lines: readonly CartLineRecord[] | null): SavedLine[] =>
    (lines ?? []).map((line) => ({
      ...pick(line, lineFields),
      item: line.item && placeOf(line.item),
    }));
  const lines = {
    productsData: saveLines(state.productsData),
    depositData: saveLines(state.depositData),
    productReturns: saveLines(state.productReturns),
    persistedCartData: mapCarts(state.persistedCartData, saveLines),
    leftCarts: mapValues(state.leftCarts, ({ emptiedCarts, persistedCartData }) => ({
      emptiedCarts,
      carts: mapCarts(persistedCartData, saveLines),
    })),
  };
  const { cartProducts, extraData } = state;
  const gifts = cartProducts.freeProducts.map(({ product }) => placeOf(product));
  const products = [...places.keys()];
  return {
    ...pick(state, cartFields),
    ...lines,
    products,
    gifts,
    giftLists: cartProducts.freeProductsFromYList.map((list) => ({ ...list, freeProducts: [] })),
    extraData: {
      ...pick(extraData, termFields),
      promotionRules: pickRules(extraData.promotionRules, products, cartProducts.promoIds),
    },
  };
}

/** Has the Redux store save what `saveCart` picks, in place of the cart's whole state. */
export const savedCartTransform = createTransform<CartState, SavedCart>(
  saveCart,
  // `restoreCart` reads it: only a reducer can also tell the carts of earlier versions apart.
  (saved) => saved as unknown as CartState,
  { whitelist: ['productCart'] },
);

function readCart(saved: Partial<SavedCart>): CartState {
  const {
    extraData = {},
    giftLists = [],
    gifts = [],
    leftCarts = {},
    persistedCartData = {},
    products = [],
  } = saved;
  const readLines = (lines: readonly SavedLine[] | null | undefined): CartLineRecord[] =>
    (lines ?? []).flatMap((line) => {
      const item = typeof line.item === 'number' ? products[line.item] : line.item;
      return line.quantity > 0 ? [{ ...pick(line, lineFields), item }] : [];
    });
  const state: CartState = {
    ...initialState,
    ...pick(saved, cartFields),
    productsData: readLines(saved.productsData),
    depositData: readLines(saved.depositData),
    productReturns: readLines(saved.productReturns),
    persistedCartData: mapCarts(persistedCartData, readLines),
    leftCarts: mapValues(leftCarts, ({ carts, emptiedCarts }) => ({
      emptiedCarts,
      persistedCartData: mapCarts(carts, readLines),
    })),
    cartProducts: { ...defaultCart, freeProductsFromYList: giftLists },
    extraData: {
      ...pick(extraData, termFields),
      restoredGifts: gifts.flatMap((place) => products[place] ?? []),
    },
  };
  const { depositCount, depositData, expirationDate, orderNote, productReturns } = state;
  // The rules of prices take their time to load, and most starts don't need them at once.
  const isEmpty = [state.productsData, depositData, productReturns].every(
    (lines) => !lines?.length,
  );
  if (isEmpty) return state;
  const cart = takeRefreshedCart(state, handleRefreshCart(state, state.productsData));
  if (cart.productsData.length > 0) return cart;
  // A basket may hold racks and returns alone.
  return { ...cart, depositCount, expirationDate, orderNote, productsCount: depositCount };
}

export function restoreCart(state: CartState, saved: Partial<RootState> | undefined): CartState {
  const cart = saved?.productCart as Partial<SavedCart> | undefined;
  if (!cart) return state;
  const storeId = cart.storeId ?? saved?.store?.currentStoreId;
  try {
    return { ...readCart(cart), storeId };
  } catch {
    // What cannot be read must not stop the app at each start. A new object, or else the saved one
    // would be put into the state as it is.
    return { ...state, storeId };
  }
}
