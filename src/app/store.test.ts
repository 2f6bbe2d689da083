import { persistStore } from 'redux-persist';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { apiLoadingStart } from '#/state/global/actions';
import { setCartPending } from '#/state/product-cart/actions';
import type { RootState } from '#/state/root-state';
import { changeCurrentStore } from '#/state/store/actions';
import type { AppDispatch } from '#/state/thunk';
import { startTutorialAction } from '#/state/tutorial/reducer';
import { addTutorialScreenAction } from '#/state/tutorial-screens/reducer';
import { cartMiddleware } from './cart-middleware';
import { savedState } from './saved-state';
import { createStore } from './store';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  savedState.flush();
  jest.useRealTimers();
});

/** A launch of the app, as far as its state goes. */
async function launch() {
  const store = createStore();
  const persistor = persistStore(store);
  await jest.advanceTimersByTimeAsync(100);
  return { store, persistor };
}

test('the saved slices are there again after a restart, the others are new', async () => {
  const { store } = await launch();
  store.dispatch(changeCurrentStore({ storeId: '500340', name: 'Corner Stop' }));
  store.dispatch(addTutorialScreenAction('Home'));
  store.dispatch(startTutorialAction());
  store.dispatch(apiLoadingStart());
  await jest.advanceTimersByTimeAsync(5_000);

  const next = (await launch()).store.getState();
  expect(next.store.currentStore?.name).toBe('Corner Stop');
  expect(next.tutorialScreens.screens).toEqual(['Home']);
  expect(next.tutorial.showTutorial).toBe(false);
  // The app was closed in the middle of a load, which nobody will end any more.
  expect(next.global.loading).toBe(false);
});

test('a change is saved a while later, or at once when the app goes away', async () => {
  const { store, persistor } = await launch();
  await jest.advanceTimersByTimeAsync(5_000);
  const readName = () =>
    getLocalItem<{ store: { currentStore?: { name?: string } } }>('root') || undefined;

  store.dispatch(changeCurrentStore({ storeId: '1', name: 'Later' }));
  await jest.advanceTimersByTimeAsync(500);
  expect(readName()?.store.currentStore?.name).not.toBe('Later');
  void persistor.flush();
  savedState.flush();
  expect(readName()?.store.currentStore?.name).toBe('Later');
});

test("a saved state that can't be read is none", async () => {
  const { fastStore } = jest.requireActual('#/platform/fast-store');
  fastStore.set('root', '{"store":');
  expect((await launch()).store.getState().store).toEqual({});
  setLocalItem('root', {});
});

test.each([
  ['of a store', '500340', 2, {}, setCartPending(), 1],
  ['without a store', undefined, 2, {}, setCartPending(), 0],
  ['that are empty', '500340', 0, {}, setCartPending(), 0],
  ['that were emptied without a connection', '500340', 0, { 1: 'c1' }, setCartPending(), 1],
  ['after any other action', '500340', 2, {}, apiLoadingStart(), 0],
])(
  'carts %s are pushed only if there is something to push',
  (_, storeId, count, emptiedCarts, action, pushes) => {
    const state = {
      store: { currentStore: storeId && { storeId } },
      user: { userMobile: '021' },
      productCart: {
        allCartProductsCount: count,
        persistedCartData: {},
        persistCartAllData: [],
        leftCarts: {},
        emptiedCarts,
      },
    } as unknown as RootState;
    setLocalItem('accessToken', 'token');
    const dispatch = jest.fn(async () => Promise.reject(new Error('offline')));
    const next = jest.fn((passed: unknown) => passed);
    const api = { getState: () => state, dispatch: dispatch as unknown as AppDispatch };
    expect(cartMiddleware(api)(next)(action)).toBe(action);
    expect(next).toHaveBeenCalledTimes(1);
    expect(dispatch).toHaveBeenCalledTimes(pushes);
  },
);
