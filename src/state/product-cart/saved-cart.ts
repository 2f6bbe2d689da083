import { createTransform } from 'redux-persist';
import type { CartExtraData, CartLineRecord, PersistedCartRecord } from '#/types/carts';
import type { RecordId } from '#/types/common';
import type { CatalogueProductRecord } from '#/types/products';
import type { PromotionRulesRecord, YListFreeGoodsRecord } from '#/types/promotions';
import { pickUsableFields } from '../rehydrated';
import type { RootState } from '../root-state';
import { defaultCart, initialState } from './initial-state';
import { handleRefreshCart } from './previous-orders';
import { setRefreshedCart } from './take-cart';
import type { CartState, StoreCarts } from './types';

// The cart is saved after each change, so only data that can't be loaded again is saved: its lines,
// each product once, and the promotions and prices of these products. The catalogue is loaded at
// every start; until then the basket keeps its last prices.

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
  'orderedCarts',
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
  /** Index in the list of products. Earlier versions of the app saved the product itself. */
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
  /** Indexes of the products that are gifts for the cart as a whole. */
  gifts: number[];
  /** The user's choices from lists of gifts. */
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

/** Returns the rules that some of these products have, and those that the cart fulfils. */
function pickRules(
  rules: PromotionRulesRecord | undefined,
  products: readonly CatalogueProductRecord[],
  fulfilled: readonly RecordId[],
): PromotionRulesRecord {
  const productRules = products.flatMap(({ discount }) =>
    Object.values(discount?.promotion ?? {}).map((entry) => entry?.promoId),
  );
  const ids = new Set([...productRules, ...fulfilled]);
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
  const indexes = new Map<CatalogueProductRecord, number>();
  const indexOf = (product: CatalogueProductRecord) => {
    const index = indexes.get(product) ?? indexes.size;
    indexes.set(product, index);
    return index;
  };
  const saveLines = (lines: readonly CartLineRecord[] | null): SavedLine[] =>
    (lines ?? []).map((line) => ({
      ...pick(line, lineFields),
      item: line.item && indexOf(line.item),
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
  const gifts = cartProducts.freeProducts.map(({ product }) => indexOf(product));
  const products = [...indexes.keys()];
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

/** Makes `redux-persist` save the result of `saveCart` instead of the cart's whole state. */
export const savedCartTransform = createTransform<CartState, SavedCart>(
  saveCart,
  // `restoreCart` converts it back in the reducer, where carts of earlier versions can be
  // recognised too.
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
  const picked = giftLists.flatMap((list) => list.selectedFreeProducts);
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
      restoredGifts: [
        ...gifts.flatMap((index) => products[index] ?? []),
        ...picked.map(({ product }) => product),
      ],
    },
  };
  const { depositData, expirationDate, orderNote, productReturns } = state;
  // The pricing modules take time to load, and most starts don't need them at once.
  const isEmpty = [state.productsData, depositData, productReturns].every(
    (lines) => !lines?.length,
  );
  if (isEmpty) return state;
  const cart = setRefreshedCart(state, handleRefreshCart(state, state.productsData));
  if (cart.productsData.length > 0) return cart;
  // A basket may contain only deposits and returns.
  return { ...cart, expirationDate, orderNote };
}

const emptyCart = saveCart(initialState);

export function restoreCart(state: CartState, saved: Partial<RootState> | undefined): CartState {
  const cart = saved?.productCart as Partial<SavedCart> | undefined;
  if (!cart) return state;
  const storeId = cart.storeId ?? saved?.store?.currentStoreId;
  try {
    return { ...readCart(pickUsableFields(emptyCart, cart)), storeId };
  } catch {
    // An unreadable cart must not stop the app at each start. Return a new object, or
    // `redux-persist` puts the saved one into the state as it is.
    return { ...state, storeId };
  }
}
