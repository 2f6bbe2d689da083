import { environment } from '#/api/environment';
import { featureFlagLoadingSuccess } from '../global/actions';
import { productsFormattedSuccess } from '../product-cart/actions';
import { rehydrated } from '../rehydrated';
import { changeCurrentStore, storeFetchSuccess } from '../store/actions';
import * as actions from './actions';
import { productReducer } from './reducer';
import type { ProductState } from './types';

const run = (...list: Parameters<typeof productReducer>[1][]): ProductState =>
  list.reduce<ProductState | undefined>(productReducer, undefined)!;

const metadata = { allProducts: 'all.webp', displayCategory: { Snacks: null } };
const subCategoryData = [{ subCategoryId: 's1' }];
const loaded = actions.productsSuccess({
  payload: [{ id: 1 }],
  depositsProduct: [],
  metadata,
  versionToStale: '6',
});

test("prices that are calculated later don't change the loaded lists", () => {
  const state = run(
    loaded,
    actions.subCategoriesSuccess(subCategoryData),
    productsFormattedSuccess({ payload: { products: [] } }),
  );
  expect(state).toMatchObject({
    allProductURL: 'all.webp',
    allSubCategories: subCategoryData,
    productApiVersion: '6',
  });
});

test('a catalogue of the web version changes nothing', () => {
  expect(run(productsFormattedSuccess({ payload: { metadata, isWeb: true } }))).toEqual(
    run({ type: 'start' }),
  );
});

test.each([
  ['7', '7'],
  ['6', '6'],
])('with version %s synced in the background the current one is %s', (synced, version) => {
  const featureFlags = [
    { uid: `${environment.COUNTRY_IDENTIFIER}_Config_Product_Version`, enable: '7' },
  ];
  const flags = featureFlagLoadingSuccess({
    featureFlags,
    syncedProductVersion: synced,
  });
  expect(run(loaded, flags).productApiVersion).toBe(version);
});

test("recommendations that came with the products don't delay the next request", () => {
  const payload = [{ productId: '1' }];
  const requested = run(actions.suggestedOrderRecommendations({ payload, isAPICall: true }));
  expect(requested.suggestedOrderLastFetched).toBeGreaterThan(0);
  const brought = run(actions.suggestedOrderRecommendations({ payload }));
  expect(brought).toMatchObject({ allSuggestedRecommendationsLength: 1 });
  expect(brought.suggestedOrderLastFetched).toBeUndefined();
  expect(productReducer(brought, actions.suggestedOrderError({}))).toMatchObject({
    allSuggestedRecommendations: [],
  });
});

test('a failed load of the catalogue empties its lists', () => {
  expect(run(loaded, actions.productsError())).toMatchObject({ products: [], loading: false });
});

describe('the data of a store', () => {
  const inA = [changeCurrentStore({ storeId: 'A' }), loaded];
  const [A, B] = [{ storeId: 'A' }, { storeId: 'B' }];
  const options = { updateCurrentStore: true };

  test.each([
    ['stays when it is chosen again', changeCurrentStore(A), 1],
    ['goes with it', changeCurrentStore(B), 0],
    [
      'stays with an account of its own',
      storeFetchSuccess({ stores: [A], defaultStore: A, options }),
      1,
    ],
    ['goes with another account', storeFetchSuccess({ stores: [B], defaultStore: B, options }), 0],
    ['stays among several', storeFetchSuccess({ stores: [A, B], defaultStore: B, options }), 1],
  ])('%s', (_name, action, count) => {
    expect(run(...inA, action).products).toHaveLength(count);
  });
});

test('a state that an earlier version saved during a load is completed', () => {
  const saved = { loading: true, products: [{ id: 1 }] } as ProductState;
  const state = run(rehydrated({ product: saved, store: { currentStoreId: 'A' } }));
  expect(state).toMatchObject({ loading: false, storeId: 'A', favouriteProductsIds: [] });
  expect(state.products).toHaveLength(1);
});
