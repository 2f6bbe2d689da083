/** @jest-environment node */
import { setApiResponseRef } from '#/utils/api-responses';
import type { CallConfig } from './api-config';
import { client, updateHeadersWithBFFConfig } from './client';
import { isRejection } from './failures';
import { type Reply, startServer, type TestServer } from './testing/server';

jest.mock('#/platform/build-config', () => ({
  buildConfig: { GLOBAL_API_KEY_PROD: 'production-key', GLOBAL_API_KEY_NON_PROD: 'test-key' },
}));

let server: TestServer;
const authenticationCheck = jest.fn();

beforeAll(async () => {
  server = await startServer();
  setApiResponseRef.authenticationCheck = authenticationCheck;
});
afterAll(() => server.close());
beforeEach(() => {
  server.received.length = 0;
  server.reply = {};
  authenticationCheck.mockClear();
});

const createConfig = (fields: CallConfig = {}): CallConfig => ({
  API_URL: `${server.url}/main/`,
  API_KEY: 'key',
  TOKEN: 'token',
  STOREID: 'S1',
  ...fields,
});

const pair = { 'okta-accesstoken': 'token', authorization: 'Bearer token' };

test.each<[string, CallConfig, Record<string, string>]>([
  ['no marker', {}, { ...pair, platform: 'mobile' }],
  ['no marker, no token', { TOKEN: null }, { platform: 'mobile' }],
  ['bff-call', { 'bff-call': true, 'products-b2b-bff': true }, { authorization: 'Bearer token' }],
  ['bff-call without a token', { 'bff-call': true, TOKEN: '' }, { authorization: 'Bearer' }],
  ['country-name', { 'country-name': 'Peru' }, { authorization: 'Bearer token' }],
  ['products', { 'products-b2b-bff': true, bff: true }, pair],
  ['bff', { bff: true, 'cart-persist-b2b-bff': true }, { ...pair, bff: 'true' }],
  ['carts', { 'cart-persist-b2b-bff': true }, { ...pair, customerid: 'S1' }],
  ['carts without a store', { 'cart-persist-b2b-bff': true, STOREID: '' }, pair],
])('authorisation headers: %s', async (_name, fields, expected) => {
  await client.get(createConfig(fields), 'survey');
  const { headers } = server.received[0]!;
  const names = ['okta-accesstoken', 'authorization', 'platform', 'bff', 'customerid'];
  const found = names.filter((name) => name in headers).map((name) => [name, headers[name]]);
  expect(Object.fromEntries(found)).toEqual(expected);
});

test('headers about the origin of the request are only sent with a value', async () => {
  const fields = { API_SITE_ID: '10', locale: 'en', salesOrg: '', STOREID: '' };
  await client.get(createConfig({ ...fields, API_KEY: '' }), '/survey');
  const { call, headers } = server.received[0]!;
  expect(call).toBe('GET /main/survey');
  expect(headers).toMatchObject({
    'x-api-key': 'test-key',
    siteid: '10',
    locale: 'en',
    'content-type': 'application/json',
  });
  expect(Object.keys(headers)).not.toEqual(expect.arrayContaining(['storeid']));
  expect(headers.salesorg).toBeUndefined();
});

type Outcome =
  'returned' | 'returned, and the session is checked' | 'throws the response' | 'throws the body';

test.each<[number, string | undefined, Outcome]>([
  [200, '117', 'returned'],
  [401, '101', 'returned'],
  [401, '118', 'returned, and the session is checked'],
  [401, undefined, 'returned, and the session is checked'],
  [500, '133', 'returned, and the session is checked'],
  [500, '117', 'returned'],
  [400, '110', 'returned'],
  [429, '182', 'returned'],
  [400, '127', 'throws the response'],
  [400, '420', 'throws the response'],
  [422, '420', 'returned'],
  [422, '450', 'throws the response'],
  [404, '110', 'throws the response'],
  [403, '110', 'throws the body'],
  [409, undefined, 'throws the body'],
  [502, undefined, 'throws the body'],
])('status %s with code %s: %s', async (status, errorCode, result) => {
  const body = { errorCode, msg: 'text' };
  server.reply = { status, body };
  const call = client.get(createConfig(), 'survey?a=1');
  const response = { status, data: body, request: { url: `${server.url}/main/survey?a=1` } };
  if (result === 'throws the body') {
    const failure = await call.catch((error: unknown) => error);
    expect(failure).toEqual(body);
    // An order that was refused needn't be searched in the history.
    expect(isRejection(failure)).toBe(status < 500);
  } else if (result === 'throws the response') await expect(call).rejects.toEqual(response);
  else await expect(call).resolves.toEqual(response);
  const checks = result === 'returned, and the session is checked' ? [[response]] : [];
  expect(authenticationCheck.mock.calls).toEqual(checks);
});

test('a success with another status than 200 has neither status nor body', async () => {
  server.reply = { status: 201, body: { id: 1 } };
  expect(await client.post(createConfig(), 'survey')).toEqual({});
});

test("a request that takes too long is cancelled, and the next one isn't", async () => {
  server.reply = { silence: 'wait' };
  await expect(client.get(createConfig({ timeout: 100 }), 'survey')).rejects.toEqual({
    message: 'Request was canceled',
  });
  server.reply = { body: [1] };
  const config = createConfig({ timeout: 20_000 });
  expect(await client.get(config, 'survey')).toMatchObject({ status: 200, data: [1] });
  const withoutTimeout = { ...config, timeout: Number.NaN };
  expect(await client.get(withoutTimeout, 'survey')).toMatchObject({ status: 200 });
});

test.each<[string, Reply]>([
  ['the connection ends', { silence: 'hang up' }],
  ['the sign-in page of a public network', { body: '<html>Sign in</html>' }],
])('no usable response: %s', async (_name, reply) => {
  server.reply = reply;
  const failure = await client
    .post(createConfig(), 'auth/login', { password: 'secret' })
    .catch((error: unknown) => error);
  expect(failure).toBeInstanceOf(Error);
  expect(failure).not.toHaveProperty('status');
  expect(JSON.stringify(failure)).not.toMatch(/token|secret/);
});

test('a request without an address is rejected here, and not sent to the web page’s own server', async () => {
  await expect(client.get(createConfig({ API_URL: '' }), 'survey')).rejects.toThrow('address');
});

test('bodies', async () => {
  const config = createConfig();
  await client.put(config, 'account', { firstName: 'Ana' });
  await client.del(config, 'cart', { data: { id: 1 } });
  await client.post(config, 'auth/deactivate');
  const form = new FormData();
  form.append('images', new Blob(['pixels'], { type: 'image/png' }), 'shelf.png');
  await client.post(config, 'images', form);
  const [update, removal, empty, upload] = server.received;
  expect(update).toMatchObject({ call: 'PUT /main/account', body: '{"firstName":"Ana"}' });
  expect(removal).toMatchObject({ call: 'DELETE /main/cart', body: '{"id":1}' });
  expect(empty?.body).toBe('');
  const boundary = /^multipart\/form-data; boundary=(.+)$/.exec(upload!.headers['content-type']!);
  expect(upload?.body).toContain(boundary?.[1]);
  expect(upload?.body).toMatch(/name="images"; filename="shelf.png".*image\/png.*pixels/s);
});

test("a request to the backend-for-frontend doesn't change the configuration", () => {
  const config = { API_URL: 'main', API_URL_BFF: 'bff', STOREID: 'S1' };
  expect(updateHeadersWithBFFConfig(config)).toEqual({
    API_URL: 'bff',
    STOREID: 'S1',
    'x-is-bff-request': true,
  });
  expect(config.API_URL).toBe('main');
});
