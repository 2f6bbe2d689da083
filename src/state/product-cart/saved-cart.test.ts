import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { persistReducer, persistStore } from 'redux-persist';
import { PromotionType } from '#/constants';
import type { PromotionRuleRecord } from '#/types/promotions';
import { promotionProductSuccess } from '../promotion/actions';
import storeReducer from '../store/reducer';
import { cartEmptied, updateFreeProductsFromYListCartSuccess } from './actions';
import { changeCart, updateCartAction } from './changes';
import { initialState } from './initial-state';
import { productCartReducer } from './reducer';
import { savedCartTransform } from './saved-cart';
import { createCartStore, createPickRule, createProduct, withGift } from './testing/store';
import type { CartState } from './types';

/** Starts the app with the storage of an earlier run. */
async function start(saved: Map<string, string>) {
  const storage = {
    getItem: async (key: string) => saved.get(key),
    setItem: async (key: string, value: string) => saved.set(key, value),
    removeItem: async (key: string) => saved.delete(key),
  };
  const options = { key: 'root', storage, transforms: [savedCartTransform], timeout: 0 };
  const reducer = combineReducers({ productCart: productCartReducer, store: storeReducer });
  const store = configureStore({
    reducer: persistReducer<ReturnType<typeof reducer>>(options, reducer),
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  const persistor = persistStore(store);
  await new Promise<void>((resolve) => {
    persistor.subscribe(() => persistor.getState().bootstrapped && resolve());
  });
  return { store, persistor, getCart: (): CartState => store.getState().productCart };
}

const text = { en: 'Something to eat, and to eat a lot of, whenever there is time for it' };
const catalogue = Array.from({ length: 1000 }, (_, index) =>
  createProduct(index + 1, 10, { routeTypeId: index % 2 ? 'B' : 'A', longDescription: text }),
);

function fillCart(): CartState {
  const { dispatch, getCart, goToStore, loadCatalogue } = createCartStore();
  const [first, second, gift] = catalogue;
  const promoted = withGift(first!, gift!, 2);
  goToStore('s1');
  loadCatalogue([promoted, ...catalogue.slice(1)]);
  for (const item of [second, promoted]) {
    const change = { id: item?.id, item, quantity: 4, isBffMultipleCartPersist: true };
    dispatch(updateCartAction(change));
  }
  dispatch(cartEmptied({ storeId: 's1', routeTypeId: 'C', cartId: 'c1' }));
  return getCart();
}

const save = (productCart: unknown) =>
  new Map([['persist:root', JSON.stringify({ productCart: JSON.stringify(productCart) })]]);

test('a cart is restored unchanged, and is saved in a small size without the catalogue', async () => {
  const cart = fillCart();
  const saved = new Map<string, string>();
  const { persistor, store } = await start(saved);
  store.dispatch({ type: 'persist/REHYDRATE', key: 'root', payload: { productCart: cart } });
  await persistor.flush();
  const size = saved.get('persist:root')?.length ?? 0;
  expect([size > 500, size < 6000]).toEqual([true, true]);

  const { getCart } = await start(saved);
  const { extraData, persistedCartData, summaryDataValues, cartProducts } = getCart();
  expect(summaryDataValues).toEqual(cart.summaryDataValues);
  expect(cartProducts.cartproducts[0]?.freeProduct?.freeProductQty).toBe(2);
  expect(getCart()).toMatchObject({
    storeId: 's1',
    productsCount: 6,
    allCartProductsCount: 10,
    emptiedCarts: { C: 'c1' },
  });
  expect(persistedCartData.B?.productsData[0]).toMatchObject({ id: 2, item: { id: 2 } });
  expect(extraData.formattedProducts).toEqual([]);
});

test('until the catalogue is loaded, a cart keeps its age and the promotions of the whole cart', async () => {
  const { dispatch, getCart, goToStore, loadCatalogue } = createCartStore();
  const [first, gift] = catalogue;
  const item = { ...first!, netPriceValue: 10 };
  const fields = [
    { purchaseAmount: 30 },
    { reward_qty: 1 },
    {},
    {},
    {},
    { gift_product: gift?.id },
  ];
  const type = PromotionType.BuyXAmountGetYItem;
  const action = { type, fields: [...fields, { withOutCondition: true }] };
  goToStore('s1');
  dispatch(promotionProductSuccess({ payload: { promotions: [{ id: 7, actions: [action] }] } }));
  loadCatalogue([item, ...catalogue.slice(1)]);
  dispatch(updateCartAction({ id: item.id, item, quantity: 4 }));
  const { cartProducts, expirationDate } = getCart();
  expect(cartProducts.freeProducts).toMatchObject([{ product: { id: 2 }, freeProductQty: 1 }]);

  const saved = savedCartTransform.in(getCart(), 'productCart', {});
  const restored = (await start(save(saved))).getCart();
  expect(restored.cartProducts.freeProducts).toEqual(cartProducts.freeProducts);
  expect([restored.expirationDate, typeof expirationDate]).toEqual([expirationDate, 'number']);
});

test('gifts that were picked for the second promotion of a product are kept', async () => {
  const { dispatch, getCart, goToStore, loadCatalogue } = createCartStore();
  const [first, gift, other] = catalogue;
  const rules = [gift, other].map((product) => {
    const rule = createPickRule([1], 2);
    const fields = [
      ...(rule.actions[0]?.fields ?? []),
      {},
      {},
      {},
      { giftProducts: [product!.id] },
    ];
    return { ...rule, id: `pick-${product?.id}`, actions: [{ ...rule.actions[0]!, fields }] };
  });
  const [{ id: promoId, actions, conditions }] = rules as [PromotionRuleRecord];
  const buyXGetYFromList = {
    promo: actions[0],
    promoCondition: conditions,
    promoId,
    freeProduct: [gift!],
  };
  const item = { ...first!, discount: { promotion: { buyXGetYFromList } } };
  goToStore('s1');
  dispatch(promotionProductSuccess({ payload: { promotions: rules } }));
  loadCatalogue([item, ...catalogue.slice(1)]);
  dispatch(updateCartAction({ id: 1, item, quantity: 2 }));
  for (const product of [gift!, other!]) {
    const choice = [{ product, promoId: `pick-${product.id}`, freeProductQty: 1 }];
    dispatch(changeCart(updateFreeProductsFromYListCartSuccess, { selectedFreeProducts: choice }));
  }
  const countPicked = (cart: CartState) => cart.cartProducts.selectedFreeProductsFromYList.length;
  expect(countPicked(getCart())).toBe(2);
  const saved = savedCartTransform.in(getCart(), 'productCart', {});
  expect(countPicked((await start(save(saved))).getCart())).toBe(2);
});

test('the cart of an earlier version, saved whole, is read', async () => {
  const { storeId, ...cart } = fillCart();
  const { getCart } = await start(save(cart));
  expect(getCart()).toMatchObject({ productsCount: 6, dataLoaded: {}, config: {} });
  expect(getCart().extraData.formattedProducts).toEqual([]);
});

test.each([
  ['an empty record', {}],
  ['lines that are no list', { productsData: { id: 1 }, persistedCartData: 7 }],
  ['a list with a hole', { productsData: [null] }],
  ['products that are none', { productsData: [{ id: 1, quantity: 1, item: { discount: 5 } }] }],
  ['a text', 'cart'],
])('%s does not stop the app', async (_, broken) => {
  const { getCart } = await start(save(broken));
  const { productsData, summaryDataValues, ...cart } = getCart();
  expect(cart).toMatchObject({
    persistedCartData: initialState.persistedCartData,
    config: initialState.config,
  });
  expect(productsData).toEqual(expect.any(Array));
});
