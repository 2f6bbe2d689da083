/** @jest-environment node */
import { CacheService } from '#/api/cache-service';
import { AccountAPI } from '#/api/endpoints/account';
import { ContentAPI, FeatureFlagAPI, TranslationAPI } from '#/api/endpoints/content';
import { GrowthBookFeaturesAPI } from '#/api/endpoints/growth-book';
import { createDeferred } from '#/testing/deferred';
import { createTestStore, withoutTexts } from '#/testing/store';
import type { ContentItem } from '#/types/content';
import { startBackend } from '../../../backend/server';
import * as loading from './loading';

const ok = <Data>(data: Data) => ({ status: 200 as const, data, request: { url: '' } });
const rejected = { status: 500 as const, data: { msg: 'Not today' } };
const item = (id: string, language = 'en'): ContentItem => ({ id, title: { [language]: id } });

beforeEach(() => {
  jest.restoreAllMocks();
  CacheService.clearCache();
});

test('configuration, flags, texts and content are requested once for each version', async () => {
  const { url, close } = await startBackend({ port: 0 });
  const { run, getState } = createTestStore(withoutTexts, {
    API_URL: `${url}/api/v1/`,
    API_SITE_ID: '10',
    FEATURE_JSON_URL: `${url}/config/features.json`,
    GROWTH_BOOK_HOST: `${url}/flags/`,
    GROWTH_BOOK_CLIENT_KEY: 'demo-client',
  });
  const list = await run(loading.getFeatureFlagAction, {});
  expect(list).toContainEqual({ uid: 'NewZealand_Config_Content_Version', enable: '1' });
  expect(getState().global.featureFlags).toEqual(list);

  await run(loading.getGrowthBookFeatureFlags, { versionToStale: '1' });
  const { growthBookFeatureFlags, growthBookVersion } = getState().global;
  expect(growthBookFeatureFlags).toHaveProperty('design-version');
  expect(growthBookVersion).toBe('1');

  const request = { versionToStale: '1', locale: 'en', refresh: true };
  await run(loading.getTranslationAction, request);
  expect(getState().global.translation['tab.home']?.en).toBe('Home');

  await run(loading.getAllContentAction, { versionToStale: '1', locale: 'en' });
  expect(getState().global.contentData).toContainEqual(
    expect.objectContaining({ id: 'terms-and-conditions' }),
  );
  await close();

  // From here on there are no responses, and none are needed.
  await run(loading.getTranslationAction, request);
  const current = await run(loading.getGrowthBookFeatureFlags, { versionToStale: '1' });
  expect(current).toBe(growthBookFeatureFlags);
  expect(getState().global.isTranslationTimedOut).toBe(false);

  expect(await run(loading.getFeatureFlagAction, {})).toBeNull();
  expect(getState().global.featureFlags).toEqual(list);
  expect(getState().global.isFeatureFlagApiDown).toBe(true);
});

test('a response without a list leaves the configuration unchanged', async () => {
  const { run, getState } = createTestStore(withoutTexts, { API_SITE_ID: '10' });
  const get = jest.spyOn(FeatureFlagAPI, 'getFeatureFlag');
  const featureFlags = [{ uid: 'a', enable: 'true' }];
  get.mockResolvedValueOnce(ok({ featureFlags }));
  await run(loading.getFeatureFlagAction, {});
  // Without any entry the app couldn't start.
  for (const body of [{}, { featureFlags: [] }, { featureFlags: [{ uid: null }] }]) {
    get.mockResolvedValue(ok(body as never));
    expect(await run(loading.getFeatureFlagAction, {})).toBeNull();
    expect(getState().global.featureFlags).toEqual(featureFlags);
  }
  const firstStart = createTestStore(withoutTexts);
  await firstStart.run(loading.getFeatureFlagAction, {});
  expect(firstStart.getState().global.isFeatureFlagsTimedOut).toBe(true);
});

describe('content without a store', () => {
  const get = () => jest.spyOn(ContentAPI, 'getAllContent');

  test('is requested without the user’s token, when due or out of date', async () => {
    const { run } = createTestStore(withoutTexts);
    const response = get().mockResolvedValue(ok({ data: [item('a')] }));
    const load = (request: object) =>
      run(loading.getAllContentAction, { locale: 'en', versionToStale: '1', ...request });
    expect(await load({})).toEqual([item('a')]);
    expect(response.mock.calls[0]?.[0]).toMatchObject({ TOKEN: null, timeout: expect.any(Number) });
    expect(await load({})).toEqual([item('a')]);
    expect(response).toHaveBeenCalledTimes(1);
    await load({ locale: 'es' });
    await load({ versionToStale: '2' });
    await load({ forceChange: true, versionToStale: '2' });
    expect(response).toHaveBeenCalledTimes(4);
  });

  test('a start without a response continues with the cached texts, and shows an error without them', async () => {
    const { run, getState } = createTestStore(withoutTexts);
    const translations = jest.spyOn(TranslationAPI, 'getTranslations');
    const launch = async () => {
      const request = { forceChange: true, versionToStale: '2' };
      await run(loading.getAllContentAction, request);
      await run(loading.getTranslationAction, request);
      return [getState().global.isContentTimedOut, getState().global.isTranslationTimedOut];
    };
    get().mockRejectedValueOnce(new Error('Network Error'));
    translations.mockRejectedValueOnce(new Error('Network Error'));
    expect(await launch()).toEqual([true, true]);

    get().mockResolvedValueOnce(ok({ data: [item('a')] }));
    translations.mockResolvedValueOnce(ok({ a: { en: 'A' } }));
    expect(await launch()).toEqual([false, false]);

    get().mockRejectedValue(new Error('Network Error'));
    translations.mockRejectedValue(new Error('Network Error'));
    expect(await launch()).toEqual([false, false]);
    expect(getState().global.contentData).toEqual([item('a')]);
  });
});

describe('content of a store', () => {
  function setUp() {
    const test = createTestStore(withoutTexts);
    const responses: Record<string, ReturnType<typeof createDeferred<unknown>>> = {};
    const get = jest.spyOn(ContentAPI, 'getAllContentWithStorID').mockImplementation((config) => {
      responses[config.STOREID!] = createDeferred();
      return responses[config.STOREID!]!.promise as ReturnType<
        typeof ContentAPI.getAllContentWithStorID
      >;
    });
    const load = (storeId: string) => {
      test.goToStore(storeId);
      return test.run(loading.getAllContentActionWithToken, { storeId, refresh: true });
    };
    return { ...test, responses, get, load };
  }

  test('is loaded by the next attempt when the first one has failed', async () => {
    const { responses, load, getState } = setUp();
    const first = load('A');
    responses.A!.resolve(rejected);
    expect(await first).toBeUndefined();
    const second = load('A');
    responses.A!.resolve(ok({ data: [item('game')] }));
    expect(await second).toEqual([item('game')]);
    expect(getState().global.metaDataContent).toEqual({ activities: true });
  });

  test('a language that is already loaded for this store needs no request', async () => {
    const { responses, get, load, run } = setUp();
    const first = load('A');
    responses.A!.resolve(ok({ data: [item('game')] }));
    await first;
    const change = (locale: string) =>
      run(loading.getAllContentActionWithToken, { storeId: 'A', locale });
    expect(await change('en')).toEqual([item('game')]);
    expect(get).toHaveBeenCalledTimes(1);
    const spanish = change('es');
    responses.A!.resolve(ok({ data: [item('game', 'es')] }));
    await spanish;
    expect(await change('en')).toEqual([{ id: 'game', title: { en: 'game', es: 'game' } }]);
    expect(get).toHaveBeenCalledTimes(2);
  });
});

test.each([
  ['a response', () => Promise.resolve(ok({ data: [] })), { data: [] }],
  ['a rejection', () => Promise.resolve(rejected), null],
  ['no response', () => Promise.reject(new Error('Network Error')), false],
])('the FAQ after %s', async (_, response, result) => {
  const { run } = createTestStore(withoutTexts);
  jest.spyOn(ContentAPI, 'getContentFaqDetail').mockImplementation(response);
  expect(await run(loading.getContentFaq, { tags: 'mobile' })).toEqual(result);
});

test('the layout direction changes only when the service has accepted the language', async () => {
  const { run } = createTestStore(withoutTexts);
  const forceRTL = jest.fn();
  const change = () =>
    run(loading.changeLanguageAction, { siteId: '10', language: 'ar', forceRTL });
  const post = jest.spyOn(AccountAPI, 'changeLanguage').mockResolvedValueOnce(rejected);
  expect(await change()).toBe(false);
  post.mockRejectedValueOnce(new Error('Network Error'));
  expect(await change()).toBe(false);
  expect(forceRTL).not.toHaveBeenCalled();
  post.mockResolvedValueOnce(ok({}));
  expect(await change()).toBe(true);
  expect(forceRTL).toHaveBeenCalledWith('ar');
  expect(post.mock.calls[0]?.[0]).toEqual({ siteId: '10', language: 'ar' });
});

test('rejected flags leave the cached ones unchanged', async () => {
  const { run, getState } = createTestStore(withoutTexts);
  jest
    .spyOn(GrowthBookFeaturesAPI, 'getFeatureFlags')
    .mockResolvedValueOnce(ok({ features: { a: {} } }))
    .mockRejectedValueOnce(new Error('Network Error'));
  await run(loading.getGrowthBookFeatureFlags, { versionToStale: '1' });
  expect(await run(loading.getGrowthBookFeatureFlags, { versionToStale: '2' })).toBeUndefined();
  expect(getState().global).toMatchObject({
    growthBookFeatureFlags: { a: {} },
    growthBookVersion: '1',
    isGrowthBookFeatureFlagsTimedOut: false,
  });
});

test("an incomplete content item doesn't affect the others", async () => {
  const data = [{ tags: ['Video'] }, { ...item('film'), id: 7 }, item('news')] as ContentItem[];
  jest.spyOn(ContentAPI, 'getAllContent').mockResolvedValue(ok({ data }));
  const { run, getState } = createTestStore();
  await run(loading.getAllContentAction, { refresh: true });
  const { contentData } = getState().global;
  expect(contentData.map(({ id }) => id.toLowerCase())).toEqual(['unnamed 0', '7', 'news']);
});
