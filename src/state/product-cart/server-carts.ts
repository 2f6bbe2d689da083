import type { ApiConfig, CallConfig } from '#/api/api-config';
import {
  type CartEvaluationRequest,
  type CartItem,
  type CartUpdate,
  EvaluateCartAPI,
  GetCartAPI,
  PersistCart,
} from '#/api/endpoints/cart';
import { parseFailure } from '#/api/failures';
import { getRemoteFlags } from '#/api/remote-flags';
import { asList, requestOrUndefined } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import { ORDER_MODE, responseStatus } from '#/constants';
import { isSameId } from '#/domain/pricing/memoize';
import type { CartLineRecord, PersistedCartRecord, ServerCartRecord } from '#/types/carts';
import type { RecordId } from '#/types/common';
import { isBeingOrdered } from '../checkout/submissions';
import { isCurrentStore } from '../current-store';
import { evaluateCartSuccessAction } from '../evaluate-cart/reducer';
import { loadForStore } from '../load-for-store';
import type { RootState } from '../root-state';
import { getContentKey } from '../send-once';
import type { AppThunk } from '../thunk';
import {
  addPersistedOrderToCart,
  cartEmptied,
  cartSending,
  cartUpdateFulfilled,
  evaluateCartApiError,
  getCartApiError,
  getCartApiSuccess,
  setCartPending,
} from './actions';
import { findNewestCart, getRouteTypeId } from './category-carts';
import { changeCart } from './changes';
import { initialState } from './initial-state';
import { haveSameLines, isCartReplaced, type Merge, mergeLines } from './merge-carts';
import { handleAddPreviousOrderToCart } from './previous-orders';
import { findStoreCarts, isServerCartKnown } from './store-carts';
import type {
  CartDataRecord,
  CartState,
  OrderedLine,
  PreviousOrderRequest,
  StoreCarts,
} from './types';

/** Returns the data of a response, or throws the server's message. */
function getData<Data>(response: ApiResponse<Data>): Data {
  if (response.status === responseStatus.OK) return response.data;
  throw new Error(response.data?.msg ?? 'API call failed');
}

/** Milliseconds for which an order waits for the answer whether its cart is still there. */
const cartCheckTimeoutMs = 3_000;

const lastRequests = new Map<string, Promise<unknown>>();

/**
 * Loads and saves the carts of a store one after the other. If the requests overtook each other, a
 * response could be older than what was saved after it, and a new cart could be saved twice.
 */
function inOrder<Result>(storeId: string, send: () => Promise<Result>): Promise<Result> {
  const previous = lastRequests.get(storeId) ?? Promise.resolve();
  const request = previous.then(send);
  lastRequests.set(
    storeId,
    request.catch(() => {}),
  );
  return request;
}

function toServerLine({
  id,
  item,
  itemId = 0,
  quantity,
}: CartLineRecord): CartUpdate['items'][number] {
  return { itemId, productId: String(id), quantity, isOutOfStock: item?.outStock ?? false };
}

interface SavedCart {
  cartId?: RecordId;
  lines: CartLineRecord[];
}

/** Returns the category's cart, without the records of its products. */
function findSavedCart(carts: readonly ServerCartRecord[], category: RecordId): SavedCart {
  const { cartId, items } = findNewestCart(carts, category) ?? {};
  const lines = (items ?? []).map(({ productId: id, ...line }) => ({ ...line, id }));
  return { cartId, lines };
}

interface Push {
  userId: string | undefined;
  customerId: string;
  config: CallConfig;
  isDisabled: boolean | undefined;
}

const createPush = ({ user }: RootState, config: ApiConfig): Push => ({
  userId: user.userMobile,
  customerId: config.STOREID,
  config: { ...config, API_URL: config.API_URL_BFF },
  isDisabled: false,
});

async function loadSavedCart(
  category: RecordId,
  { config, customerId, isDisabled }: Push,
): Promise<SavedCart> {
  const ofStore = { ...config, API_URL_BFF: config.API_URL, STOREID: customerId };
  const response = await GetCartAPI.getCart({ disablePersistCartAPI: isDisabled }, ofStore);
  const carts = asList(getData(response));
  if (!carts) throw new Error('The response has no carts');
  return findSavedCart(carts, category);
}

async function sendCart(
  { cartId, category, lines }: { cartId: RecordId; category: RecordId; lines: CartLineRecord[] },
  { config, customerId, isDisabled, userId }: Push,
) {
  const items = lines.map(toServerLine);
  const cart: CartUpdate = {
    cartId,
    userId,
    isUpdatePending: true,
    customerId,
    category,
    items,
  };
  return getData(await PersistCart.persistCartUpdate(customerId, config, isDisabled, cart));
}

interface CartChange {
  category: string;
  lines: readonly CartLineRecord[];
  saved: SavedCart;
}

/** Enough for several phones that save at the same moment. */
const maxAttempts = 4;

/**
 * Saves these lines as the category's cart, with what others have changed in it: the server takes
 * only whole carts. Returns the cart's id.
 */
const saveCart =
  ({ category, lines, saved }: CartChange, push: Push, attempt = 1): AppThunk<Promise<RecordId>> =>
  async (dispatch, getState) => {
    const { customerId } = push;
    const { productCart } = getState();
    const carts = findStoreCarts(productCart, customerId) ?? initialState;
    const merge = (change: Pick<Merge, 'isGone' | 'saved'>) =>
      mergeLines(carts, { category, local: lines, ...change });
    const isGone = isCartReplaced(carts, category, saved.cartId);
    const merged = merge({ isGone, saved: saved.lines });
    const { cartId = '' } = saved;
    const isSaved = attempt > 1 || lines.length === 0;
    if (isSaved && haveSameLines(merged, saved.lines)) return cartId;

    dispatch(cartSending({ storeId: customerId, routeTypeId: category, cartId, lines }));
    const { cartId: newId = cartId } = await sendCart({ cartId, category, lines: merged }, push);
    if (saved.cartId && !isSameId(saved.cartId, newId)) {
      // The cart was ordered after it was loaded, and the server has made a new one of all its lines.
      const added = merge({ isGone: true, saved: [] });
      await sendCart({ cartId: newId, category, lines: added }, push);
      return newId;
    }
    if (lines.length === 0 || attempt === maxAttempts) return newId;
    // Another phone that had loaded the cart before may have replaced it just now.
    const change = { category, lines, saved: await loadSavedCart(category, push) };
    return dispatch(saveCart(change, push, attempt + 1));
  };

const pushCategory =
  (category: string, push: Push): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { customerId: storeId } = push;
    const findCarts = () => findStoreCarts(getState().productCart, storeId);
    const findCart = () => {
      const pending = findCarts()?.persistedCartData[category];
      return pending?.isUpdatePending ? pending : undefined;
    };
    const isEmptied = () => category in (findCarts()?.emptiedCarts ?? {});
    const isUnsent = () => {
      const carts = findCarts();
      return carts && isServerCartKnown(carts, category) && (findCart() || isEmptied());
    };
    const markEmptied = (cartId: RecordId) =>
      dispatch(cartEmptied({ storeId, cartId, routeTypeId: category }));

    if (!isUnsent()) return;
    const saved = await loadSavedCart(category, push);
    if (!isUnsent()) return;
    const cart = findCart();
    // The server may have the cart from here on, even without a response, and even if the user has
    // switched stores.
    if (cart && !cart.cartId && !isEmptied()) markEmptied('');
    const { changeCount = 0, productsData: lines = [] } = cart ?? {};
    const cartId = await dispatch(saveCart({ category, lines, saved }, push));
    if (cart && !findCart() && (isEmptied() || isCurrentStore(getState(), storeId))) {
      // The cart was ordered during the request, or emptied before the server's id was known.
      markEmptied(cartId);
      await dispatch(pushCategory(category, push));
      return;
    }
    const pushed = { storeId, cartId, latestChangeCategory: category, changeCount, lines };
    dispatch(changeCart(cartUpdateFulfilled, pushed));
  };

/**
 * Sends all unsent changes of the carts, not only those of the latest category. What fails is sent
 * with the next call.
 */
export const persistCartUpdateAction =
  (
    userId: string | undefined,
    customerId: string,
    config: CallConfig,
    { emptiedCarts, persistedCartData }: StoreCarts,
    _latestChangeCategory?: RecordId,
    isDisabled?: boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const changed = Object.keys(persistedCartData).filter(
      (category) => persistedCartData[category]?.isUpdatePending,
    );
    const pending = new Set([...changed, ...Object.keys(emptiedCarts)]);
    const push = { userId, customerId, config, isDisabled };
    await Promise.allSettled(
      [...pending].map((category) =>
        inOrder(customerId, () => dispatch(pushCategory(category, push))),
      ),
    );
  };

interface ClearingRequest {
  routeTypeId: RecordId;
  disablePersistCartAPI?: boolean;
}

/** Empties a category's cart on the server. Returns false when it may still be there. */
export const clearPersistCategoryCartAction =
  (
    { routeTypeId, disablePersistCartAPI }: ClearingRequest,
    config: ApiConfig,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (disablePersistCartAPI) return true;
    const { productCart } = getState();
    const customerId = config.STOREID;
    const { changeCount = 0 } = productCart.persistedCartData[routeTypeId] ?? {};
    const push = createPush(getState(), config);
    try {
      const category = String(routeTypeId);
      const cartId = await inOrder(customerId, async () => {
        const saved = await loadSavedCart(category, push);
        return dispatch(saveCart({ category, lines: [], saved }, push));
      });
      const cleared = { cartId, latestChangeCategory: routeTypeId, changeCount, lines: [] };
      dispatch(changeCart(cartUpdateFulfilled, { ...cleared, storeId: customerId }));
      return true;
    } catch {
      return false;
    }
  };

interface CartOptions {
  isBffMultipleCartPersist?: boolean;
  disablePersistCartAPI?: boolean;
}

/** Loads the carts that the server has stored for the store. */
export const GetCartAPIAction =
  (
    request: CartOptions & { customerId?: string; bffMultipleCartPersistTimeOut?: unknown },
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isBffMultipleCartPersist } = request;
    const timeout = Number(request.bffMultipleCartPersistTimeOut) || undefined;
    const isOrderOpen = ({ productsData }: PersistedCartRecord) => {
      const order = { contentKey: getContentKey(productsData), orderType: ORDER_MODE.ALL };
      return dispatch(isBeingOrdered(order, config));
    };
    // A basket that was emptied here is emptied on the server next. One that was ordered here stays
    // until the user has seen the result of the order.
    const isSettled = ({ cartId, category = '' }: ServerCartRecord) => {
      const { emptiedCarts, persistedCartData } = getState().productCart;
      const cart = persistedCartData[category];
      if (category in emptiedCarts) return !cart?.isUpdatePending;
      return Boolean(cart?.cartId && !isSameId(cart.cartId, cartId) && isOrderOpen(cart));
    };
    // A basket that is no longer on the server was ordered or emptied on another device, so it is
    // removed here too.
    const listGone = (carts: readonly ServerCartRecord[]): ServerCartRecord[] => {
      const { productCart } = getState();
      return Object.keys(productCart.persistedCartData)
        .filter((category) => !findNewestCart(carts, category))
        .filter((category) => isCartReplaced(productCart, category, undefined))
        .map((category) => ({ category, items: [] }));
    };
    const load = loadForStore({
      name: 'carts',
      config,
      request: async (): Promise<ApiResponse<ServerCartRecord[]>> =>
        GetCartAPI.getCart(request, { ...config, timeout }),
      select(body) {
        const carts = asList(body);
        return carts
          ?.concat(listGone(carts))
          .map(({ items, ...cart }) => (isSettled(cart) ? cart : { ...cart, items }));
      },
      onSuccess: (persistCartAllData) =>
        changeCart(getCartApiSuccess, {
          persistCartAllData,
          categoriesLoadedFromAPI: getState().product.categoriesLoadedFromAPI,
          isBffMultipleCartPersist,
        }),
      onError: ({ message }) => getCartApiError(message),
    });
    // Changes that couldn't be sent until now.
    if (await inOrder(config.STOREID, () => dispatch(load))) dispatch(setCartPending());
  };

interface CartCheck {
  /** True when the cart was ordered or emptied on another device. */
  isGone: boolean;
  /** What others have added since the cart was loaded. */
  added: CartLineRecord[];
}

/** Compares a cart that is about to be ordered with the server's. */
export const checkCart =
  (cartId: RecordId | undefined, config: ApiConfig): AppThunk<Promise<CartCheck>> =>
  async (_dispatch, getState) => {
    const findCategory = () =>
      Object.entries(getState().productCart.persistedCartData).find(([, cart]) =>
        isSameId(cart.cartId, cartId),
      )?.[0];
    const unchanged: CartCheck = { isGone: false, added: [] };
    if (!cartId || !findCategory() || getRemoteFlags().disablePersistCartAPI) return unchanged;
    const carts = await requestOrUndefined(
      () => GetCartAPI.getCart({}, { ...config, timeout: cartCheckTimeoutMs }),
      asList,
    );
    const category = findCategory();
    if (!carts || category === undefined) return unchanged;
    const { productCart } = getState();
    const saved = findSavedCart(carts, category);
    return {
      isGone: isCartReplaced(productCart, category, saved.cartId),
      added: mergeLines(productCart, { category, local: [], saved: saved.lines }),
    };
  };

/**
 * Saves products as the next cart of a category: others had added them to one that was then ordered
 * without them.
 */
export const keepAddedLines =
  (category: RecordId, added: CartLineRecord[], config: ApiConfig): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    if (added.length === 0) return;
    const push = createPush(getState(), config);
    await inOrder(config.STOREID, async () => {
      const { cartId = '', lines } = await loadSavedCart(category, push);
      const others = added.filter(({ id }) => !lines.some((line) => isSameId(line.id, id)));
      await sendCart({ cartId, category, lines: [...lines, ...others] }, push);
    }).catch(() => {});
  };

/**
 * Removes what was ordered or emptied on another device. What was added here since then stays, as a
 * new cart.
 */
export const dropGoneCart =
  (category: RecordId): AppThunk =>
  (dispatch, getState) => {
    const { product, productCart } = getState();
    const others = productCart.persistCartAllData?.filter(
      (cart) => !isSameId(cart.category, category),
    );
    const response = {
      persistCartAllData: [...(others ?? []), { category, items: [] }],
      categoriesLoadedFromAPI: product.categoriesLoadedFromAPI,
      isBffMultipleCartPersist: true,
    };
    dispatch(changeCart(getCartApiSuccess, response));
  };

type RebuildRequest = Omit<PreviousOrderRequest, 'products'> & {
  products?: OrderedLine[];
  /** True to add the lines to those of the category's cart. */
  usePreviousCart?: boolean;
};

/**
 * Builds a category's cart from these lines. Gifts picked in the shown cart stay if it has the same
 * category.
 */
export function addPersistedOrderToCartAction(
  getState: () => RootState,
  { products = [], usePreviousCart, ...request }: RebuildRequest,
): CartDataRecord {
  const { global, productCart } = getState();
  const [first] = products;
  const routeTypeId = (first?.product ?? first?.item)?.routeTypeId;
  const stored = routeTypeId === undefined ? null : productCart.persistedCartData[routeTypeId];
  const isShown = isSameId(getRouteTypeId(productCart.productsData), routeTypeId);
  const previous: CartState = {
    ...productCart,
    // Deposits and returns belong to the shown cart.
    ...(productCart.productsData.length > 0 &&
      !isShown && { depositData: null, depositCount: 0, productReturns: null }),
    productsData: (usePreviousCart && stored?.productsData) || [],
  };
  return handleAddPreviousOrderToCart(
    { currentLanguageCode: global.currentLanguage, ...request, products },
    previous,
    isShown ? productCart.cartProducts.freeProductsFromYList : [],
  );
}

type CategoryCartRequest = CartOptions & Partial<PersistedCartRecord> & { storeId?: string };

/** Adds lines to a category's cart, and shows it. */
export const updatePersistedCartAction =
  ({
    productsData,
    usePreviousCart,
    isBffMultipleCartPersist,
  }: Omit<CategoryCartRequest, 'productsData'> & {
    productsData?: OrderedLine[];
    usePreviousCart?: boolean;
  }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const newCart = addPersistedOrderToCartAction(getState, {
      products: productsData,
      enableSort: true,
      usePreviousCart,
    });
    const { categoriesLoadedFromAPI } = getState().product;
    const request = { isBffMultipleCartPersist, categoriesLoadedFromAPI, isUpdatePending: true };
    dispatch(changeCart(addPersistedOrderToCart, { request, newCart }));
  };

export interface EvaluationResult {
  isOutOfStock?: boolean;
  isPromotionUpdated?: boolean;
  /** Promotions that are no longer valid. */
  removedPromotionIds: RecordId[];
}

/** Returns the body of the evaluation request. */
function createPayload(
  { cartProducts, foodsProducts }: CartDataRecord,
  { cartId = '', storeId = '' }: CategoryCartRequest,
  category: RecordId | undefined,
): CartEvaluationRequest {
  return {
    cartId,
    customerId: storeId,
    category,
    items: cartProducts.cartproducts.map(
      ({ id, product, quantity }): CartItem => ({
        productId: id,
        quantity,
        isOutOfStock: product.outStock ?? false,
      }),
    ),
    promoIds: foodsProducts.promoIds,
  };
}

function markSoldOut(lines: readonly CartLineRecord[], ids: ReadonlySet<string>): CartLineRecord[] {
  return lines.map((line) =>
    ids.has(String(line.id)) && line.item
      ? { ...line, item: { ...line.item, outStock: true } }
      : line,
  );
}

/** Sends a category's cart to the server for evaluation, and shows the cart with the changes. */
export const EvaluateCartAPIAction =
  (
    request: CategoryCartRequest,
    config: ApiConfig,
  ): AppThunk<Promise<EvaluationResult | undefined>> =>
  async (dispatch, getState) => {
    const { category, disablePersistCartAPI, isBffMultipleCartPersist, productsData } = request;
    const rebuild = (products: CartLineRecord[] = []) =>
      addPersistedOrderToCartAction(getState, { products, enableSort: true });
    const getShownRoute = () => getRouteTypeId(getState().productCart.productsData);
    const shownBefore = getShownRoute();
    // `category` is undefined until the categories are loaded.
    const routeTypeId = category?.routeTypeId ?? getRouteTypeId(productsData ?? []);
    try {
      const payload = createPayload(rebuild(productsData), request, routeTypeId);
      const data = getData(
        await EvaluateCartAPI.evaluateCart({ ...payload, disablePersistCartAPI }, config),
      );
      if (!isCurrentStore(getState(), config.STOREID)) return;
      const { items = [], outOfStock, promoIds = [], promotionChange = false } = data;
      const soldOut = new Set(
        items.filter(({ isOutOfStock }) => isOutOfStock).map(({ productId }) => String(productId)),
      );
      // During the request the cart may have changed, or the user may have opened another one.
      const { persistedCartData } = getState().productCart;
      const lines = persistedCartData[routeTypeId ?? '']?.productsData;
      const shown = getShownRoute();
      const isWanted = isSameId(shown, shownBefore) || isSameId(shown, routeTypeId);
      if (lines?.length && isWanted) {
        const newCart = rebuild(markSoldOut(lines, soldOut));
        const { categoriesLoadedFromAPI } = getState().product;
        const isUpdatePending = soldOut.size > 0 || promotionChange;
        const options = { isBffMultipleCartPersist, categoriesLoadedFromAPI, isUpdatePending };
        dispatch(changeCart(addPersistedOrderToCart, { request: options, newCart }));
      }
      dispatch(evaluateCartSuccessAction(data));
      const granted = new Set(promoIds.map(String));
      return {
        isOutOfStock: outOfStock,
        isPromotionUpdated: promotionChange,
        removedPromotionIds: payload.promoIds.filter((id) => !granted.has(String(id))),
      };
    } catch (error) {
      dispatch(evaluateCartApiError(parseFailure(error).message));
    }
  };
