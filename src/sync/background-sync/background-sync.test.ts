import { ProductAPI } from '#/api/endpoints/catalogue';
import { ContentAPI, FeatureFlagAPI } from '#/api/endpoints/content';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { backgroundFetch } from '#/platform/background-fetch';
import * as connectivity from '#/platform/connectivity';
import { openDatabase } from '../open-database';
import { createMemoryDatabase } from '../testing/memory-database';
import { backgroundSync } from '.';

const { database, rows } = createMemoryDatabase();
jest.mock('../open-database');

const night = new Date(2026, 5, 10, 2);
const hoursBefore = (hours: number) => new Date(night.getTime() - hours * 3_600_000).toISOString();

const response = (data: object) => ({ status: 200, data, request: { url: '' } }) as never;
const getCatalogue = jest.spyOn(ProductAPI, 'getProductBFF');
const getContent = jest.spyOn(ContentAPI, 'getAllContentWithStorID');
const checkInternet = jest.spyOn(connectivity, 'checkInternetStatus');

beforeEach(() => {
  jest.useFakeTimers({ now: night });
  jest.clearAllMocks();
  rows.clear();
  jest.mocked(openDatabase).mockResolvedValue(database);
  checkInternet.mockResolvedValue(true);
  getCatalogue.mockResolvedValue(response({ products: [{ id: 1 }] }));
  getContent.mockResolvedValue(response({ data: [{ id: 'terms' }] }));
  jest.spyOn(FeatureFlagAPI, 'getFeatureFlag').mockResolvedValue(response({ featureFlags: [] }));
  setLocalItem('accessToken', 'token');
  setLocalItem('storeConfig', { STOREID: 'A' });
  setLocalItem('enable_Offline_Cache_Products', true);
  setLocalItem('enable_Offline_Cache_Content_By_Store', true);
  setLocalItem('product_last_db_timestamp', hoursBefore(4));
  setLocalItem('content_last_db_timestamp', hoursBefore(1));
});
afterEach(() => jest.useRealTimers());

async function run() {
  const end = backgroundSync(true);
  await jest.advanceTimersByTimeAsync(10_000);
  return end;
}

test('a run at night updates old data, and retries failed requests', async () => {
  getCatalogue.mockRejectedValueOnce(new Error('No response'));
  expect(await run()).toEqual({ success: true });
  expect([...rows.keys()]).toEqual(['product_A', 'content-token_A']);
  expect(getCatalogue).toHaveBeenCalledTimes(2);
  expect(getCatalogue.mock.lastCall?.[1]).toMatchObject({ STOREID: 'A', TOKEN: 'token' });
  expect(getLocalItem('last-Background-Fetch-At')).toBe('2026-06-10 02:00:00');
  await run();
  expect(getCatalogue).toHaveBeenCalledTimes(2);
});

test.each([
  ['without a connection', () => checkInternet.mockResolvedValue(false)],
  ['by day', () => jest.setSystemTime(new Date(2026, 5, 10, 14))],
  ['while all is new', () => setLocalItem('product_last_db_timestamp', hoursBefore(3.9))],
  ['when nobody is signed in', () => setLocalItem('accessToken', '')],
])('nothing is requested %s', async (_, prepare) => {
  prepare();
  expect(await run()).toEqual({ success: true });
  expect(getCatalogue).not.toHaveBeenCalled();
  expect(getContent).not.toHaveBeenCalled();
});

test('a run without anything to do doesn’t change the failed status of the last one', async () => {
  setLocalItem('is-Background-Fetch-Successful', false);
  jest.setSystemTime(new Date(2026, 5, 10, 14));
  await run();
  expect(getLocalItem('is-Background-Fetch-Successful')).toBe(false);
});

test('an unexpected response, or one for the previous store, replaces nothing', async () => {
  getCatalogue.mockResolvedValue(response({}));
  getContent.mockImplementation(async () => {
    setLocalItem('storeConfig', { STOREID: 'B' });
    return response({ data: [] });
  });
  await run();
  expect(rows.size).toBe(0);
  expect(getLocalItem('product_last_db_timestamp')).toBe(hoursBefore(4));
});

test('the running app schedules the sync on the device, unless it is disabled', async () => {
  const calls = {
    configure: jest.spyOn(backgroundFetch, 'configure'),
    stop: jest.spyOn(backgroundFetch, 'stop'),
    finish: jest.spyOn(backgroundFetch, 'finish'),
  };
  setLocalItem('Background_Sync_Interval_Minutes', 60);
  await backgroundSync(false);
  expect(calls.configure.mock.lastCall?.[0]).toEqual({ minimumFetchInterval: 60 });
  checkInternet.mockRejectedValueOnce(new Error('No response'));
  calls.configure.mock.lastCall?.[1]('a');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(calls.finish.mock.calls).toEqual([['a']]);
  setLocalItem('background_fetch_enabled', 'false');
  await backgroundSync(false);
  expect(calls.stop).toHaveBeenCalledTimes(1);
  expect(calls.configure).toHaveBeenCalledTimes(1);
});
