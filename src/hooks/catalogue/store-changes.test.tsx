/** @jest-environment node */
import { act, cleanupAsync, waitFor } from '@testing-library/react-native';
import { persistStore } from 'redux-persist';
import { CacheService } from '#/api/cache-service';
import { setLocalItem } from '#/api/storage';
import { savedState } from '#/app/persist-storage';
import { createStore } from '#/app/store';
import { findProductId, openShop, type Shop } from '#/hooks/basket/testing/shop';
import { unsavedQuantities } from '#/hooks/basket/unsaved-quantities';
import { loadAccount } from '#/hooks/session/account';
import { signIn } from '#/hooks/session/sign-in';
import { handleLogOut } from '#/hooks/session/sign-out';
import { useStoreLoads } from '#/hooks/stores/use-store-loads';
import type { RootState } from '#/state/root-state';
import { fetchSearchedProductsAction } from '#/state/search/products';
import { setCurrentStore } from '#/state/store/switching';
import { loginUserSuccess } from '#/state/user/actions';
import { openDatabase } from '#/sync/open-database';
import { createMemoryDatabase } from '#/sync/testing/memory-database';
import { renderHookInApp } from '#/testing/render';
import { isDeepEqual } from '#/utils/deep-equal';
import { demoPassword } from '../../../backend/accounts';
import { useProduct } from './use-product';
import { useProductApi } from './use-product-api';
import { usePromotion, usePromotionApi } from './use-promotion';

jest.mock('#/sync/open-database');

const crisps = 'Crunela Ready Salted, 150 g x 12';
const first = '500120';
const second = '500121';

/** Loads the catalogue as the background loads of the app do. */
function useCatalogue() {
  const { loadCatalogue } = useProduct();
  const { getAllProductPromotions, hasRuleService } = usePromotion();
  useStoreLoads({
    products: { load: loadCatalogue },
    promotions: { isEnabled: hasRuleService, load: getAllProductPromotions },
  });
  usePromotionApi();
  return useProductApi();
}

/** Slices of the state that belong to a store. */
const slices = [
  'cart',
  'digitalOrder',
  'evaluateCart',
  'order',
  'product',
  'productCart',
  'productCategories',
  'promotion',
  'search',
] as const satisfies (keyof RootState)[];

/** Names of fields that differ on each load. */
const passing =
  /^(start|end)Date$|^(takenAt|productsChunks|suggestedOrderLastFetched|deliveryDateExpiration)$/i;

type Slices = Record<string, unknown>;

function readSlices(state: RootState): Slices {
  const leaveOut = (key: string, value: unknown) => (passing.test(key) ? undefined : value);
  const copy = (slice: object) => JSON.parse(JSON.stringify(slice, leaveOut));
  return Object.fromEntries(slices.map((name) => [name, copy(state[name])]));
}

const findTraces = (state: RootState, id: string) =>
  slices.filter((name) => JSON.stringify(state[name]).includes(id));

let shop: Shop;

const listChanges = (before: Slices) => {
  const now = readSlices(shop.api.getState());
  return slices.filter((name) => !isDeepEqual(now[name], before[name]));
};

beforeEach(async () => {
  shop = await openShop('NewZealand');
  await waitForStore(first);
});
afterEach(() => shop.close());

/** Favourites and the split rule are the last loads of a store. */
async function waitForStore(id: string) {
  await waitFor(
    () => {
      const { product, productCart } = shop.api.getState();
      expect(productCart.dataLoaded).toMatchObject({ splitRulesLoaded: true });
      expect(product).toMatchObject({
        storeId: id,
        favouriteProducts: expect.arrayContaining([expect.anything()]),
      });
    },
    { timeout: 10_000 },
  );
}

async function goTo(id: string) {
  const { allStores, currentStore } = shop.api.getState().store;
  const store = allStores?.find(({ storeId }) => storeId === id);
  if (!store) throw new Error(`The account has no store ${id}`);
  act(() => {
    shop.api.dispatch(setCurrentStore({ store, currentStore: currentStore?.storeId }));
  });
  await waitForStore(id);
}

/** Simulates a user who browses and starts an order. */
async function leaveTraces() {
  await shop.fill({ [crisps]: 5 });
  shop.api.dispatch(fetchSearchedProductsAction({ searchPhrase: 'salt', langCode: 'en' }));
  await shop.change(() => shop.getShop().getAllOrders({ orderType: 'ALL' }));
}

test('no store sees data of the previous one', async () => {
  const fresh = readSlices(shop.api.getState());
  await leaveTraces();
  expect(listChanges(fresh)).toEqual(['order', 'productCart', 'search']);
  unsavedQuantities.keep(findProductId(crisps), 6);
  await goTo(second);
  expect(unsavedQuantities.read()).toEqual({});
  expect(findTraces(shop.api.getState(), first)).toEqual([]);
  await leaveTraces();
  await goTo(first);
  expect(listChanges(fresh)).toEqual([]);
});

test('no user sees data of the previous one', async () => {
  await leaveTraces();
  await shop.change(() => handleLogOut(shop.api));
  await waitFor(() => expect(shop.api.getState().user).toEqual({}));
  expect(shop.api.getState()).toMatchObject({
    order: { allOrders: [] },
    search: { searchedProductList: [] },
  });
  await shop.change(async () => {
    const user = { mobile: '0212223334', email: '', password: demoPassword };
    await signIn(user, shop.api.getState());
    await loadAccount(shop.api, { updateCurrentStore: true, isLogin: true });
    shop.api.dispatch(loginUserSuccess());
  });
  await waitForStore('500340');
  const all = JSON.stringify(shop.api.getState());
  for (const trace of [first, second, '0211234567', 'Mia']) expect(all).not.toContain(trace);
});

test('without a network the app starts with the catalogue and the basket of its store', async () => {
  const persistor = persistStore(shop.store);
  const { database, rows } = createMemoryDatabase();
  jest.mocked(openDatabase).mockResolvedValue(database);
  setLocalItem('enable_Offline_Cache_Products', true);
  await goTo(second);
  await shop.fill({ [crisps]: 5 });
  const { extraData, summaryDataValues } = shop.getCart();
  await waitFor(() => expect(rows.has(`product_${second}`)).toBe(true), { timeout: 5_000 });

  await persistor.flush();
  savedState.flush();
  await cleanupAsync();
  CacheService.clearCache();
  await shop.tell('fail', { path: '', drop: true });
  const store = createStore();
  persistStore(store);
  const { result } = renderHookInApp(useCatalogue, store);
  await waitFor(() => {
    const { formattedProducts } = store.getState().productCart.extraData;
    expect(formattedProducts?.length).toBe(extraData.formattedProducts?.length);
  });
  expect(result.current.isLoading).toBe(false);
  const { productsData, summaryDataValues: restored } = store.getState().productCart;
  expect(productsData).toMatchObject([{ id: findProductId(crisps), quantity: 5 }]);
  expect(restored).toEqual(summaryDataValues);
  expect(findTraces(store.getState(), first)).toEqual([]);
});
