/** @jest-environment node */
import { startTestBackend } from '../../backend/testing';
import { environment } from './environment';
import { sendRequest } from './http';
import { track } from './write-back';
import { prepareWriteBackRequest } from './write-back-message';

jest.mock('./http', () => {
  const http = jest.requireActual('./http');
  return { ...http, sendRequest: jest.fn(http.sendRequest) };
});

test('a message goes out as a query, whatever stands in its texts', async () => {
  const backend = await startTestBackend();
  environment.TESSARO_URL = `${backend.url}/writeback/graphql`;
  const message = prepareWriteBackRequest({
    version: '1',
    channel: 'Mobile',
    userId: 'a "b": c',
    storeId: '500120',
    siteId: '10',
    agent: 'web',
    currentDateTime: '2026-06-10 12:00:00',
  });
  const { data } = await track(message, 'token').finally(backend.close);
  expect(data?.createRecommendationB2BWB).toEqual({ success: true });
  const [{ data: body }] = jest.mocked(sendRequest).mock.lastCall!;
  const { query } = body as { query: string };
  expect(query).toMatch(
    /^mutation\{createRecommendationB2BWB\(b2BRecommendationWBDto:\{version:"1",/,
  );
  expect(query).toContain(String.raw`userId:"a \"b\": c",messageId:"`);
  expect(query).toMatch(/storeInsightId:null,actions:\[\]\}\}\)\}$/);
});
