import { act } from '@testing-library/react-native';
import { CacheService } from '#/api/cache-service';
import { ContentAPI } from '#/api/endpoints/content';
import { clearLocalStorage, getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';
import { ContentTag } from '#/constants';
import { contentSuccess, contentSuccessWithToken } from '#/state/global/actions';
import { isLoadedOrLoading } from '#/state/loads/reducer';
import { loadAPICacheContent, syncDataContent } from '#/sync/response-cache';
import { createDeferred } from '#/testing/deferred';
import { renderHookInApp } from '#/testing/render';
import { createTestStore, withoutTexts } from '#/testing/store';
import type { ContentItem } from '#/types/content';
import { type ContentLists, pickContent } from './pick-content';
import { useContent } from './use-content';

jest.mock('#/sync/response-cache');
jest.mock('#/platform/build-config', () => ({ buildConfig: { API_SITE_ID: '10' } }));

const ok = <Data,>(data: Data) => ({ status: 200 as const, data, request: { url: '' } });

function setUp() {
  const test = createTestStore(withoutTexts);
  return { ...test, ...renderHookInApp(useContent, test) };
}

beforeEach(() => {
  jest.clearAllMocks();
  clearLocalStorage();
  CacheService.clearCache();
});

describe('items of a tag', () => {
  const { OnBoarding, REGISTRATION_INVOICE, GAMES, GDPR_ID, LEGAL_POLICY_ID } = ContentTag;
  const item = (id: string, ...tags: string[]): ContentItem => ({
    id,
    tags,
    content: 'plain',
    contentWithTags: '<p>HTML</p>',
  });
  const lists: ContentLists = {
    contentData: [item('invoice', REGISTRATION_INVOICE), item(GDPR_ID), item(LEGAL_POLICY_ID)],
    contentDataWithToken: [item('game', GAMES), { id: 'untagged' }],
    pages: [item('page', OnBoarding, LEGAL_POLICY_ID)],
    privacyPolicyShowHtml: false,
  };
  const given = [item('given game', GAMES), item('given page', OnBoarding)];

  test.each([
    ['pages, as HTML', OnBoarding, {}, undefined, ['page <p>HTML</p>']],
    ['pages are never taken from a given list', OnBoarding, {}, given, ['page <p>HTML</p>']],
    ['general items', REGISTRATION_INVOICE, {}, given, ['invoice plain']],
    ['items of the store', GAMES, {}, undefined, ['game plain']],
    ['items of a given list', GAMES, {}, given, ['given game plain']],
    ['one item by its id', GDPR_ID, {}, undefined, ['gdpr plain']],
    ['no item of that id', GDPR_ID, {}, given, []],
    ['the policy by its id', LEGAL_POLICY_ID, {}, undefined, ['privacy-policy plain']],
    [
      'the policy as a page',
      LEGAL_POLICY_ID,
      { privacyPolicyShowHtml: true },
      undefined,
      ['page <p>HTML</p>'],
    ],
    ['a tag that no screen shows', 'x', {}, given, undefined],
  ])('%s', (_, tag, change, list, expected) => {
    const found = pickContent(tag, { ...lists, ...change }, list);
    expect(found?.map(({ id, content }) => `${id} ${content}`)).toEqual(expected);
  });

  test('pages come from the store’s content only for a signed-in user of the first version', () => {
    const { result, dispatch } = setUp();
    act(() => {
      dispatch(contentSuccess({ payload: [item('of all', OnBoarding)], request: {} }));
      dispatch(
        contentSuccessWithToken({ payload: [item('of the store', OnBoarding)], request: {} }),
      );
    });
    expect(result.current.handleContentData(OnBoarding)?.map(({ id }) => id)).toEqual(['of all']);
  });
});

test('the same load runs only once at a time', async () => {
  const response = createDeferred<Awaited<ReturnType<typeof ContentAPI.getAllContent>>>();
  const get = jest.spyOn(ContentAPI, 'getAllContent').mockReturnValue(response.promise);
  const { result } = setUp();
  const { handleAllContent } = result.current;
  const loads = [handleAllContent(), handleAllContent(), handleAllContent({ refresh: false })];
  await act(async () => response.resolve(ok({ data: [{ id: 'a' }] })));
  expect(await Promise.all(loads)).toEqual([[{ id: 'a' }], [{ id: 'a' }], [{ id: 'a' }]]);
  expect(get).toHaveBeenCalledTimes(2);
  await act(() => result.current.handleAllContent());
  expect(get).toHaveBeenCalledTimes(3);
});

describe('content of a store in the device’s cache', () => {
  const get = jest.spyOn(ContentAPI, 'getAllContentWithStorID');
  const read = jest.mocked(loadAPICacheContent);
  const cachedRecords = new Map<string, { data: unknown; lastUpdated: string }>();

  beforeEach(() => {
    cachedRecords.clear();
    setLocalItem('enable_Offline_Cache_Content_By_Store', true);
    setLocalItem('Content_Stale_Threshold_Hours_ByStore', 3);
    get.mockResolvedValue(ok({ data: [{ id: 'from the server' }] }));
    jest.mocked(syncDataContent).mockImplementation(async (data, { storeId = '' } = {}) => {
      cachedRecords.set(storeId, { data, lastUpdated: new Date().toISOString() });
    });
    read.mockImplementation(async (_, storeId) => createRecord(cachedRecords.get(storeId)));
  });

  function createRecord(row?: { data: unknown; lastUpdated: string }) {
    if (!row) return null;
    const { data, lastUpdated } = row;
    return { data, metadata: { lastUpdated, timestamp: 0, cacheId: '', id: '' } } as never;
  }

  function setUpStore() {
    const test = setUp();
    act(() => test.goToStore('A'));
    const load = (options?: object) =>
      act(() => test.result.current.handleAllContentWithToken(options));
    return { ...test, load };
  }

  test('is loaded from the server after a sign-in, and then from the device', async () => {
    const { load, getState } = setUpStore();
    setLocalItem('fresh_login_content', true);
    await load();
    expect(getLocalItem('fresh_login_content')).toBe(false);
    expect(getLocalItem('storeConfig')).toEqual({ STOREID: 'A' });
    CacheService.clearCache();
    expect(await load()).toEqual([{ id: 'from the server' }]);
    expect(get).toHaveBeenCalledTimes(1);
    expect(getState().global.contentDataWithToken).toEqual([{ id: 'from the server' }]);
    expect(isLoadedOrLoading(getState(), 'content')).toBe(true);
    expect(getLocalItem('content_last_db_timestamp')).toBe(cachedRecords.get('A')?.lastUpdated);
    get.mockRejectedValueOnce(new Error('Network Error'));
    await load({ forceUpdate: true });
    await load();
    await load();
    expect(get).toHaveBeenCalledTimes(3);
  });

  test.each([
    ['3 whole hours', 3, 3.9, 0],
    ['more than the setting', 3, 4.1, 1],
    ['nothing, where nothing may be kept', 0, 0, 1],
    ['half an hour, without a setting', undefined, 0.5, 0],
    ['an hour, without a setting', undefined, 1.1, 1],
  ])('an age of %s', async (_, setting, hours, requests) => {
    const { load } = setUpStore();
    removeLocalItem('Content_Stale_Threshold_Hours_ByStore');
    setLocalItem('Content_Stale_Threshold_Hours_ByStore', setting);
    const lastUpdated = new Date(Date.now() - hours * 3_600_000).toISOString();
    cachedRecords.set('A', { data: [], lastUpdated });
    await load();
    expect(get).toHaveBeenCalledTimes(requests);
  });

  test('is requested again when the user returns to the store before the first response', async () => {
    const { load, goToStore, getState, result } = setUpStore();
    const first = createDeferred<Awaited<ReturnType<typeof ContentAPI.getAllContentWithStorID>>>();
    get.mockReturnValueOnce(first.promise);
    const early = result.current.handleAllContentWithToken();
    await act(async () => {});
    act(() => goToStore('B'));
    act(() => goToStore('A'));
    await load();
    expect(getState().global.contentDataWithToken).toEqual([{ id: 'from the server' }]);
    await act(async () => first.resolve(ok({ data: [{ id: 'old' }] })));
    await early;
    expect(getState().global.contentDataWithToken).toEqual([{ id: 'from the server' }]);
  });

  test('of a store that the user has left is not shown', async () => {
    const { result, goToStore, getState } = setUpStore();
    const response =
      createDeferred<Awaited<ReturnType<typeof ContentAPI.getAllContentWithStorID>>>();
    get.mockReturnValue(response.promise);
    const lateLoad = result.current.handleAllContentWithToken();
    await act(async () => goToStore('B'));
    await act(async () => response.resolve(ok({ data: [{ id: 'of A' }] })));
    await lateLoad;
    expect(getState().global.contentDataWithToken).toEqual([]);

    // The same with a list from the device.
    const slow = createDeferred<null>();
    read.mockReturnValueOnce(slow.promise);
    const secondLateLoad = result.current.handleAllContentWithToken();
    await act(async () => goToStore('A'));
    const row = { data: [{ id: 'of B' }], lastUpdated: new Date().toISOString() };
    await act(async () => slow.resolve(createRecord(row)));
    await secondLateLoad;
    expect(getState().global.contentDataWithToken).toEqual([]);
    expect(isLoadedOrLoading(getState(), 'content')).toBe(false);
  });
});
