import type { ApiConfig, CallConfig } from '#/api/api-config';
import { type CartUpdate, EvaluateCartAPI, GetCartAPI, PersistCart } from '#/api/endpoints/cart';
import { parseFailure } from '#/api/failures';
import { asList } from '#/api/request-safely';
import type { ApiResponse, SuccessResponse } from '#/api/response';
import { ORDER_MODE, responseStatus } from '#/constants';
import { isSameId } from '#/domain/pricing/look-ups';
import type {
  CartLineRecord,
  PersistedCartRecord,
  RecordId,
  ServerCartRecord,
} from '#/domain/pricing/types';
import { hasOpenOrder } from '../checkout/submissions';
import { isCurrentStore } from '../current-store';
import { evaluateCartSuccessAction } from '../evaluate-cart/reducer';
import { loadForStore } from '../load-for-store';
import type { RootState } from '../root-state';
import { getContentKey } from '../send-once';
import type { AppThunk } from '../thunk';
import {
  addPersistedOrderToCart,
  cartEmptied,
  cartUpdateFulfilled,
  evaluateCartApiError,
  getCartApiError,
  getCartApiSuccess,
  setCartPending,
} from './actions';
import { getRouteTypeId } from './category-carts';
import { changeCart } from './changes';
import { handleAddPreviousOrderToCart } from './previous-orders';
import { findStoreCarts, isServerCartKnown } from './store-carts';
import type {
  CartDataRecord,
  CartState,
  OrderedLine,
  PreviousOrderRequest,
  StoreCarts,
} from './types';

/**
 * The data of a response. Calls that remote configuration has switched off come back as an empty
 * list.
 */
function getData<Data>(answer: ApiResponse<Data> | readonly []): Data {
  const isSuccess = (given: object): given is SuccessResponse<Data> =>
    'status' in given && given.status === responseStatus.OK;
  if (isSuccess(answer)) return answer.data;
  const body = 'data' in answer ? answer.data : undefined;
  throw new Error(body?.msg ?? 'API call failed');
}

const lastRequests = new Map<string, Promise<unknown>>();

/**
 * Requests for one cart go out one after the other. Overtaking each other, they would leave the
 * older state on the server, or two carts where none has an id yet.
 */
function sendInOrder<Result>(
  storeId: string,
  routeTypeId: RecordId,
  send: () => Promise<Result>,
): Promise<Result> {
  const key = JSON.stringify([storeId, String(routeTypeId)]);
  const previous = lastRequests.get(key) ?? Promise.resolve();
  const request = previous.then(send);
  lastRequests.set(
    key,
    request.catch(() => {}),
  );
  return request;
}

function describeLine({ id, item, itemId = 0, quantity }: CartLineRecord) {
  return { itemId, productId: String(id), quantity, isOutOfStock: item?.outStock ?? false };
}

interface Push {
  userId: string | undefined;
  customerId: string;
  config: CallConfig;
  isDisabled: boolean | undefined;
}

const pushCategory =
  (category: string, { userId, customerId, config, isDisabled }: Push): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const findCarts = () => findStoreCarts(getState().productCart, customerId);
    const findCart = () => {
      const cart = findCarts()?.persistedCartData[category];
      return cart?.isUpdatePending ? cart : undefined;
    };
    const send = async (cartId: RecordId, cart?: PersistedCartRecord) => {
      const update: CartUpdate = {
        cartId,
        userId,
        isUpdatePending: true,
        customerId,
        category,
        items: cart?.productsData.map(describeLine) ?? [],
      };
      return getData(await PersistCart.persistCartUpdate(customerId, config, isDisabled, update));
    };
    const carts = findCarts();
    if (!carts || !isServerCartKnown(carts, category)) return;
    let cart = findCart();
    const emptiedId = carts.emptiedCarts[category];
    if (!cart && emptiedId === undefined) return;
    const markEmptied = (cartId: RecordId) =>
      dispatch(cartEmptied({ storeId: customerId, cartId, routeTypeId: category }));
    const knownId = cart?.cartId || emptiedId || '';
    // Whether or not a response comes, and wherever the user is by then, the server may have it
    // now.
    if (!knownId) markEmptied('');
    const { cartId = '' } = await send(knownId, cart);
    const isMarked = category in (findCarts()?.emptiedCarts ?? {});
    if (cart && !findCart() && (isMarked || isCurrentStore(getState(), customerId))) {
      // Ordered meanwhile, or emptied when the server's id was not known yet.
      cart = undefined;
      markEmptied(cartId);
      await send(cartId);
    }
    const changeCount = cart?.changeCount ?? 0;
    const pushed = { storeId: customerId, cartId, latestChangeCategory: category, changeCount };
    dispatch(changeCart(cartUpdateFulfilled, pushed));
  };

/** Sends all carts that the server has yet to hear of. What fails goes out with the next push. */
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
        sendInOrder(customerId, category, () => dispatch(pushCategory(category, push))),
      ),
    );
  };

interface ClearingRequest {
  cartId?: RecordId;
  routeTypeId: RecordId;
  disablePersistCartAPI?: boolean;
}

/** Empties a category's cart on the server. False when it may still be there. */
export const clearPersistCategoryCartAction =
  (
    { cartId = '', routeTypeId, disablePersistCartAPI }: ClearingRequest,
    config: ApiConfig,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (disablePersistCartAPI) return true;
    const { productCart, store, user } = getState();
    const customerId = store.currentStore?.storeId ?? '';
    const { changeCount = 0 } = productCart.persistedCartData[routeTypeId] ?? {};
    const cart: CartUpdate = {
      cartId,
      userId: user.userMobile,
      customerId,
      category: routeTypeId,
      disablePersistCartAPI,
      items: [],
    };
    const bffConfig = { ...config, API_URL: config.API_URL_BFF };
    try {
      const answer = await sendInOrder(customerId, routeTypeId, () =>
        PersistCart.persistCartUpdate(customerId, bffConfig, disablePersistCartAPI, cart),
      );
      const { cartId: serverId } = getData(answer);
      const cleared = { cartId: serverId, latestChangeCategory: routeTypeId, changeCount };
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

/** The carts that the server keeps for the store. */
export const GetCartAPIAction =
  (
    request: CartOptions & { customerId?: string; bffMultipleCartPersistTimeOut?: unknown },
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isBffMultipleCartPersist } = request;
    const timeout = Number(request.bffMultipleCartPersistTimeOut) || undefined;
    const before = getState().productCart;
    // What was changed here before the response came is newer, and goes out to the server.
    const isOutdated = (category: RecordId = '') => {
      const held = before.persistedCartData[category];
      if (!held) return category in before.emptiedCarts;
      const current = getState().productCart.persistedCartData[category];
      // As long as no id is known, the server's may be from another device, and is taken in.
      if (current && !held.cartId) return Boolean(before.emptiedCarts[category]);
      return held.isUpdatePending || held.changeCount !== current?.changeCount;
    };
    // A basket that the server has no longer was ordered or emptied on another device, and goes here, too.
    // A basket that was ordered here stays until the user has heard how that order ended.
    const isOrderOpen = ({ productsData }: PersistedCartRecord) => {
      const order = { contentKey: getContentKey(productsData), orderType: ORDER_MODE.ALL };
      return dispatch(hasOpenOrder(order, config));
    };
    const listGone = (carts: readonly ServerCartRecord[]) =>
      Object.entries(before.persistedCartData)
        .filter(([category, cart]) => cart.cartId && !isOutdated(category) && !isOrderOpen(cart))
        .filter(([category]) => !carts.some((cart) => isSameId(cart.category, category)))
        .map(([category]): ServerCartRecord => ({ category, items: [] }));
    const load = loadForStore({
      name: 'carts',
      config,
      request: async (): Promise<ApiResponse<ServerCartRecord[]>> =>
        GetCartAPI.getCart(request, { ...config, timeout }),
      select(body) {
        const carts = asList(body);
        return carts
          ?.map(({ items, ...cart }) => (isOutdated(cart.category) ? cart : { ...cart, items }))
          .concat(listGone(carts));
      },
      onSuccess: (persistCartAllData) =>
        changeCart(getCartApiSuccess, {
          persistCartAllData,
          categoriesLoadedFromAPI: getState().product.categoriesLoadedFromAPI,
          isBffMultipleCartPersist,
        }),
      onError: ({ message }) => getCartApiError(message),
    });
    // What could not be sent until now.
    if (await dispatch(load)) dispatch(setCartPending());
  };

type RebuildRequest = Omit<PreviousOrderRequest, 'products'> & {
  products?: OrderedLine[];
  /** Whether the lines are added to those that the category's cart has. */
  usePreviousCart?: boolean;
};

/** A category's cart out of these lines. The gifts picked in the shown cart stay with its category. */
export function addPersistedOrderToCartAction(
  getState: () => RootState,
  { products = [], usePreviousCart, ...request }: RebuildRequest,
): CartDataRecord {
  const { productCart } = getState();
  const [first] = products;
  const routeTypeId = (first?.product ?? first?.item)?.routeTypeId;
  const stored = routeTypeId === undefined ? null : productCart.persistedCartData[routeTypeId];
  const isShown = isSameId(getRouteTypeId(productCart.productsData), routeTypeId);
  const previous: CartState = {
    ...productCart,
    productsData: (usePreviousCart && stored?.productsData) || [],
  };
  return handleAddPreviousOrderToCart(
    { ...request, products },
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
  /** Promotions that the server no longer grants. */
  removedPromotionIds: RecordId[];
}

/** What the server is asked about. */
function createPayload(
  { cartProducts, foodsProducts }: CartDataRecord,
  { cartId = '', storeId = '' }: CategoryCartRequest,
  category: RecordId | undefined,
) {
  return {
    cartId,
    customerId: storeId,
    category,
    items: cartProducts.cartproducts.map(({ id, product, quantity }) => ({
      productId: id,
      quantity,
      isOutOfStock: product.outStock ?? false,
    })),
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

/** Has the server look at a category's cart, and shows the cart with what has changed. */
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
    // The record of the category is empty as long as the categories haven't come.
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
      // The cart may have changed meanwhile, and the user may have gone on to another one.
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
