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

const answer = (routeTypeId: string) =>
  ({ status: 200, data: [{ routeTypeId }], request: { url: '' } }) as never;

function enterStore() {
  const { dispatch, getState, run } = createTestStore();
  const goTo = (storeId: string) => dispatch(changeCurrentStore({ storeId }));
  goTo('A');
  const ask = () => {
    const { promise, ...server } = createDeferred<never>();
    jest.spyOn(CreditAPI, 'getCreditInfo').mockReturnValueOnce(promise);
    return { ...server, result: run(getCreditInfo, {}) };
  };
  return {
    dispatch,
    goTo,
    ask,
    isLoaded: () => isLoadedOrLoading(getState(), 'credit'),
    hasFailed: () => hasLoadFailed(getState(), 'credit'),
    getRoutes: () => getState().credit.userCreditInfo.map(({ routeTypeId }) => routeTypeId),
  };
}

test('the newest question wins, whichever answer comes last', async () => {
  const { ask, getRoutes, isLoaded } = enterStore();
  const [older, newer] = [ask(), ask()];
  newer.resolve(answer('new'));
  expect(await newer.result).toEqual([{ routeTypeId: 'new' }]);
  older.resolve(answer('old'));
  expect(await older.result).toBeUndefined();
  expect(getRoutes()).toEqual(['new']);

  const [failing, last] = [ask(), ask()];
  failing.reject(new Error('No network'));
  await failing.result;
  expect(isLoaded()).toBe(true);
  last.resolve(answer('last'));
  await last.result;
  expect(getRoutes()).toEqual(['last']);
});

test('an answer is dropped when its store or its user has been left, also after a return', async () => {
  const { ask, dispatch, getRoutes, goTo, isLoaded } = enterStore();
  const leave = [
    () => goTo('B'),
    () => [goTo('C'), goTo('B')],
    () => dispatch(logoutUserSuccess()),
  ];
  for (const go of leave) {
    const { resolve: give, result } = ask();
    expect(isLoaded()).toBe(true);
    go();
    expect(isLoaded()).toBe(false);
    give(answer('late'));
    expect(await result).toBeUndefined();
    expect([getRoutes(), isLoaded()]).toEqual([[], false]);
  }
});

test.each([
  ['no answer', () => Promise.reject(new Error('No network'))],
  ['a refusal', async () => ({ status: 401, data: {} })],
  ['a body without the list', async () => ({ status: 200, data: {} })],
  ['a body that is null', async () => ({ status: 200, data: null })],
])(
  'after %s the next visit loads again, and until then the load has failed',
  async (_name, respond) => {
    const { ask, hasFailed, isLoaded } = enterStore();
    const { resolve: give, result } = ask();
    give(respond() as never);
    expect(await result).toBeUndefined();
    expect([isLoaded(), hasFailed()]).toEqual([false, true]);
    ask();
    expect([isLoaded(), hasFailed()]).toEqual([true, false]);
  },
);

test('a list is read again without a connection, in its own store, and nowhere else is anything made up', async () => {
  const { goToStore, run } = createTestStore();
  const ask = (question: object, respond: () => Promise<unknown>) =>
    run(
      (_request: object, config: ApiConfig) =>
        loadForStore({
          name: 'orders',
          config,
          offlineKey: question,
          request: respond as () => Promise<ApiResponse<{ list: string[] }>>,
          select: ({ list }) => list,
        }),
      {},
    );
  const give = async () => ({ status: 200, data: { list: ['order'] } });
  const drop = () => Promise.reject(new Error('No network'));
  const refuse = () => Promise.reject({ status: 500 });
  const setOnline = (isOnline: boolean) =>
    jest.mocked(checkInternetStatus).mockResolvedValue(isOnline);

  goToStore('A');
  expect(await ask({ tab: 1 }, give)).toEqual(['order']);
  setOnline(false);
  expect(await ask({ tab: 1 }, drop)).toEqual(['order']);
  expect(await ask({ tab: 2 }, drop)).toBeUndefined();
  setOnline(true);
  for (const fail of [drop, refuse]) expect(await ask({ tab: 1 }, fail)).toBeUndefined();
  setOnline(false);
  goToStore('B');
  expect(await ask({ tab: 1 }, drop)).toBeUndefined();
});
