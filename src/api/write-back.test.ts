/** @jest-environment node */
import { startTestBackend } from '../../backend/testing';
import { environment } from './environment';
import { sendRequest } from './http';
import { isWriteBackOffline, sendWriteBack, sendWriteBackList } from './write-back';
import { prepareWriteBackRequest } from './write-back-message';

jest.mock('./http', () => {
  const http = jest.requireActual('./http');
  return { ...http, sendRequest: jest.fn(http.sendRequest) };
});

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
  environment.TESSARO_URL = `${backend.url}/writeback/graphql`;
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

test('a message goes out as a query, whatever stands in its texts', async () => {
  const { data } = await sendWriteBack(message, 'token');
  expect(data?.createRecommendationB2BWB).toEqual({ success: true });
  const [{ data: body }] = jest.mocked(sendRequest).mock.lastCall!;
  const { query } = body as { query: string };
  expect(query).toMatch(
    /^mutation\{createRecommendationB2BWB\(b2BRecommendationWBDto:\{version:"1",/,
  );
  expect(query).toContain(String.raw`userId:"a \"b\": c",messageId:"`);
  expect(query).toMatch(/storeInsightId:null,actions:\[\]\}\}\)\}$/);
});

test('a list of messages brings a code for each of them', async () => {
  expect(await sendWriteBackList([message, message], 'token')).toEqual([200, 200]);
});

test.each([
  ['online', { data: { getOfflineStatus: 'online' } }, false],
  ['offline', { data: { getOfflineStatus: 'offline' } }, true],
  ['something else', null, true],
])('a service that says %s: messages wait is %s', async (_, data, isOffline) => {
  environment.API_SITE_ID = '10';
  jest.mocked(sendRequest).mockResolvedValueOnce({ status: 200, data, request: { url: '' } });
  expect(await isWriteBackOffline('token')).toBe(isOffline);
});
