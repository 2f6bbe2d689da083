import type { ApiConfig } from '#/api/api-config';
import { CreditAPI } from '#/api/endpoints/account';
import type { ApiResponse } from '#/api/response';
import { checkInternetStatus } from '#/platform/connectivity';
import { createDeferred } from '#/testing/deferred';
import { createTestStore } from '#/testing/store';
import { getCreditInfo } from './credit/loading';
import { loadForStore } from './load-for-store';
import { hasLoadFailed, isLoadedOrLoading } from './loads/reducer';
import { changeCurrentStore } from './store/actions';
import { logoutUserSuccess } from './user/actions';

jest.mock('#/platform/connectivity');

const response = (routeTypeId: string) =>
  ({ status: 200, data: [{ routeTypeId, creditLimitAmount: 1 }], request: { url: '' } }) as never;

function enterStore() {
  const { dispatch, getState, run } = createTestStore();
  const goTo = (storeId: string) => dispatch(changeCurrentStore({ storeId }));
  goTo('A');
  const request = () => {
    const { promise, ...server } = createDeferred<never>();
    jest.spyOn(CreditAPI, 'getCreditInfo').mockReturnValueOnce(promise);
    return { ...server, result: run(getCreditInfo, {}) };
  };
  return {
    dispatch,
    goTo,
    request,
    isLoaded: () => isLoadedOrLoading(getState(), 'credit'),
    hasFailed: () => hasLoadFailed(getState(), 'credit'),
    getRoutes: () => getState().credit.userCreditInfo.map(({ routeTypeId }) => routeTypeId),
  };
}

test('the response to the newest request wins, whichever comes last', async () => {
  const { request, getRoutes, isLoaded } = enterStore();
  const [older, newer] = [request(), request()];
  newer.resolve(response('new'));
  expect(await newer.result).toMatchObject([{ routeTypeId: 'new' }]);
  older.resolve(response('old'));
  expect(await older.result).toBeUndefined();
  expect(getRoutes()).toEqual(['new']);

  const [failing, last] = [request(), request()];
  failing.reject(new Error('No network'));
  await failing.result;
  expect(isLoaded()).toBe(true);
  last.resolve(response('last'));
  await last.result;
  expect(getRoutes()).toEqual(['last']);
});

test('a response is dropped when the user has switched stores or signed out, even after returning', async () => {
  const { request, dispatch, getRoutes, goTo, isLoaded } = enterStore();
  const leave = [
    () => goTo('B'),
    () => [goTo('C'), goTo('B')],
    () => dispatch(logoutUserSuccess()),
  ];
  for (const go of leave) {
    const { resolve, result } = request();
    expect(isLoaded()).toBe(true);
    go();
    expect(isLoaded()).toBe(false);
    resolve(response('late'));
    expect(await result).toBeUndefined();
    expect([getRoutes(), isLoaded()]).toEqual([[], false]);
  }
});

test.each([
  ['no response', () => Promise.reject(new Error('No network'))],
  ['a rejection', async () => ({ status: 401, data: {} })],
  ['a body without the list', async () => ({ status: 200, data: {} })],
  ['a body that is null', async () => ({ status: 200, data: null })],
])(
  'after %s the next visit loads again, and until then the load counts as failed',
  async (_name, respond) => {
    const { request, hasFailed, isLoaded } = enterStore();
    const { resolve, result } = request();
    resolve(respond() as never);
    expect(await result).toBeUndefined();
    expect([isLoaded(), hasFailed()]).toEqual([false, true]);
    request();
    expect([isLoaded(), hasFailed()]).toEqual([true, false]);
  },
);

test('offline, a list is read from the cache of its own store, and no other data is invented', async () => {
  const { goToStore, run } = createTestStore();
  const request = (offlineKey: object, respond: () => Promise<unknown>) =>
    run(
      (_request: object, config: ApiConfig) =>
        loadForStore({
          name: 'orders',
          config,
          offlineKey,
          request: respond as () => Promise<ApiResponse<{ list: string[] }>>,
          select: ({ list }) => list,
        }),
      {},
    );
  const resolve = async () => ({ status: 200, data: { list: ['order'] } });
  const drop = () => Promise.reject(new Error('No network'));
  const refuse = () => Promise.reject({ status: 500 });
  const setOnline = (isOnline: boolean) =>
    jest.mocked(checkInternetStatus).mockResolvedValue(isOnline);

  goToStore('A');
  expect(await request({ tab: 1 }, resolve)).toEqual(['order']);
  setOnline(false);
  expect(await request({ tab: 1 }, drop)).toEqual(['order']);
  expect(await request({ tab: 2 }, drop)).toBeUndefined();
  setOnline(true);
  for (const fail of [drop, refuse]) expect(await request({ tab: 1 }, fail)).toBeUndefined();
  setOnline(false);
  goToStore('B');
  expect(await request({ tab: 1 }, drop)).toBeUndefined();
});
