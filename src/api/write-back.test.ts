/** @jest-environment node */
import { setApiResponseRef } from '#/utils/api-responses';
import { createBuildConfig } from '../../backend/build-config';
import { startTestBackend } from '../../backend/testing';
import { environment } from './environment';
import { sendRequest } from './http';
import {
  apiCallForBulkUpdate,
  getValidUrl,
  isWriteBackOffline,
  trackAnalysisOnline,
} from './write-back';
import { prepareWriteBackRequest } from './write-back-message';

jest.mock('./http', () => {
  const http = jest.requireActual('./http');
  return { ...http, sendRequest: jest.fn(http.sendRequest) };
});

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let token: string;

beforeAll(async () => {
  backend = await startTestBackend();
  token = await backend.signIn();
  Object.assign(environment, createBuildConfig(backend.url, 'NewZealand'));
});
afterAll(() => backend.close());

const message = prepareWriteBackRequest({
  version: '1',
  channel: 'Mobile',
  userId: 'a "b": c',
  storeId: '500120',
  siteId: '10',
  agent: 'web',
  currentDateTime: '2026-06-10 12:00:00',
});

function getLastQuery(): string {
  const [{ data }] = jest.mocked(sendRequest).mock.lastCall!;
  return (data as { query: string }).query;
}

test('a message is sent as a query, whatever characters its texts contain', async () => {
  const { data } = await trackAnalysisOnline(message, token);
  expect(data?.createRecommendationB2BWB).toEqual({ success: true });
  const query = getLastQuery();
  expect(query).toMatch(
    /^mutation\{createRecommendationB2BWB\(b2BRecommendationWBDto:\{version:"1",/,
  );
  expect(query).toContain(String.raw`userId:"a \"b\": c",messageId:"`);
  expect(query).toMatch(/storeInsightId:null,actions:\[\]\}\}\)\}$/);
});

const recommendation = 'createRecommendationB2BWB(b2BRecommendationWBDto';
const rack = 'createQivRackAssesmentWriteback(qivRackWBDto';
const visit = 'createQivStoreVisitWriteback(qivStoreVisitWBDto';
const easyOrder = 'createSecurePurchaseWithEasyOrderWriteback(securePurchaseWBDto';
const heroSku = 'createQivHeroSKUWriteback(qivHeroSkuWBDto';
const secure = 'Secure Purchase with Easy Order';

test.each([
  [{}, recommendation, recommendation],
  [{ actionName: 'Active Promotions' }, recommendation, recommendation],
  [{ actionName: 'Guarantee Innovation Products', visitState: 'Check-In' }, heroSku, heroSku],
  [{ actionName: 'Rack Assessment' }, rack, rack],
  [{ actionName: 'Place Correct Rack' }, recommendation, rack],
  [{ visitState: 'Cancel Visit' }, visit, visit],
  [{ visitState: 'Cancelled' }, recommendation, visit],
  [{ actionName: secure }, easyOrder, easyOrder],
  [{ actionName: secure, visitState: 'Check-In' }, easyOrder, visit],
])('a message with %j has its own mutation, alone and in a list', async (traits, alone, inList) => {
  const own = { ...message, traits };
  await trackAnalysisOnline(own, token);
  expect(getLastQuery()).toContain(`mutation{${alone}:{`);
  expect(await apiCallForBulkUpdate([own, own], token)).toEqual([200, 200]);
  expect(getLastQuery()).toContain(`mutation{${inList.replace('(', 'List(')}:[{`);
});

test('an expired user token is renewed; a token signed by the build is never replaced by a user’s', async () => {
  setApiResponseRef.prepareRenewal = () => async () => token;
  expect(await apiCallForBulkUpdate([message], 'old token')).toEqual([200]);
  environment.TESSARO_APP_NAME = 'qiv';
  await expect(apiCallForBulkUpdate([message], 'old token')).rejects.toThrow('401');
  environment.TESSARO_APP_NAME = '';
});

test.each([
  ["the sector's", 'APAC', 'NZ', 'prod', 'https://apac'],
  ["the sector's, though it has none for the environment", 'APAC', 'NZ', 'qa', ''],
  ["the country's without a sector", '', ' "nz" ', ' "qa" ', 'https://nz'],
  ['none for an unknown place', 'ESSA', 'TR', 'prod', ''],
])('the address is %s', (_, sector, market, env, address) => {
  const { TESSARO_URLS, TESSARO_ENV } = environment;
  environment.TESSARO_URLS = '{"APAC":{"prod":"https://apac"},"NZ":{"qa":"https://nz"}}';
  environment.TESSARO_ENV = env;
  expect(getValidUrl({ sector, market })).toBe(address);
  Object.assign(environment, { TESSARO_URLS, TESSARO_ENV });
});

test("without an address a message fails, and messages aren't queued", async () => {
  const { TESSARO_ENV } = environment;
  environment.TESSARO_ENV = '';
  await expect(trackAnalysisOnline(message, token)).rejects.toThrow('no address');
  expect(await isWriteBackOffline(token)).toBe(false);
  environment.TESSARO_ENV = TESSARO_ENV;
});

test.each([
  ['online', { data: { getOfflineStatus: 'online' } }, false],
  ['offline', { data: { getOfflineStatus: 'offline' } }, true],
  ['something else', null, true],
])('a service that responds %s: messages wait is %s', async (_, data, isOffline) => {
  jest.mocked(sendRequest).mockResolvedValueOnce({ status: 200, data, request: { url: '' } });
  expect(await isWriteBackOffline(token)).toBe(isOffline);
});
