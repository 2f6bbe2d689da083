import { type IncomingHttpHeaders, request } from 'node:http';
import { demoPassword, phoneSuffix, userPrefix } from './accounts';
import { clientId } from './build-config';
import { categories } from './catalogue/categories';
import { type BackendOptions, startBackend } from './server';

interface Message {
  body?: unknown;
  token?: string;
  headers?: Record<string, string>;
}

interface TestResponse<Data> {
  status: number;
  headers: IncomingHttpHeaders;
  /** The response's body, as a string if it isn't JSON. */
  body: Data;
}

// `fetch` can't be used, because the app's test setup replaces it.
function send<Data>(
  address: string,
  method: string,
  { body, token, headers }: Message,
): Promise<TestResponse<Data>> {
  const text = body === undefined || typeof body === 'string' ? body : JSON.stringify(body);
  const options = {
    method,
    headers: {
      'content-type': 'application/json',
      ...(token && { authorization: `Bearer ${token}` }),
      ...headers,
    },
  };
  return new Promise((resolve, reject) => {
    const call = request(address, options, async (response) => {
      const parts: Buffer[] = [];
      for await (const part of response) parts.push(part);
      const content: unknown = Buffer.concat(parts).toString();
      const isJson = response.headers['content-type']?.includes('json');
      resolve({
        status: response.statusCode ?? 0,
        headers: response.headers,
        body: (isJson ? JSON.parse(String(content)) : content) as Data,
      });
    });
    call.on('error', reject);
    call.end(text);
  });
}

/** Sets the server's clock until `jest.useRealTimers()`. Connections still use the real one. */
export function setClock(time: number): void {
  jest.useFakeTimers({
    now: time,
    doNotFake: [
      'hrtime',
      'nextTick',
      'performance',
      'queueMicrotask',
      'setImmediate',
      'clearImmediate',
      'setInterval',
      'clearInterval',
      'setTimeout',
      'clearTimeout',
    ],
  });
}

/** Creates an order with these lines and everything else that the service requires. */
export const createOrder = (lines: readonly object[], more: object = {}) => ({
  orderType: 'ZOR',
  orderDate: '2030-01-02',
  subtotal: 0,
  productDiscounts: 0,
  totalTax: 0,
  totalPrice: 0,
  billingAddress: {},
  browserCart: true,
  cartItems: lines.map((line) => ({
    externalId: '',
    categoryId: '',
    isPromotional: false,
    tax: 0,
    ...line,
  })),
  estimatedDeliveryDate: '2030-01-04',
  splitType: 'INTERNAL',
  promotionCode: [],
  estimatedPoints: 0,
  productsWithPromoPoints: [],
  shipToCustomerId: null,
  billToCustomerId: null,
  soldToCustomerId: null,
  alternateSoldToCustomerId: null,
  rewardItems: [],
  busModel: null,
  salesOrg: null,
  useNetAmount: true,
  routeTypeId: categories.snacks.id,
  ...more,
});

/** Starts a separate backend for one test file, which is called over HTTP as in the app. */
export async function startTestBackend(options: Partial<BackendOptions> = {}) {
  const { url, close } = await startBackend({ port: 0, ...options });
  const call = <Data>(method: string, path: string, message: Message = {}) =>
    send<Data>(url + path, method, message);
  const askForTokens = (fields: Record<string, string>) =>
    call<{ access_token: string; refresh_token: string }>('POST', '/oauth2/default/v1/token', {
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body: new URLSearchParams({ client_id: clientId, ...fields }).toString(),
    });

  return {
    url,
    close,
    call,
    get: <Data>(path: string, token?: string) => call<Data>('GET', path, { token }),
    post: <Data>(path: string, body: unknown = {}, token?: string) =>
      call<Data>('POST', path, { body, token }),
    askForTokens,
    /** Returns the access token, by default that of the first demo user. */
    async signIn(phone = '0211234567', password = demoPassword): Promise<string> {
      const username = userPrefix + phone + phoneSuffix;
      const login = { username, password };
      const { body } = await call<{ token: string }>('POST', '/api/v1/auth/login', { body: login });
      return body.token;
    },
  };
}

export type TestBackend = Awaited<ReturnType<typeof startTestBackend>>;
