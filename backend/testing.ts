import { type IncomingHttpHeaders, request } from 'node:http';
import { demoPassword, phoneSuffix, userPrefix } from './accounts';
import { clientId } from './build-config';
import { type BackendOptions, startBackend } from './server';

interface Message {
  body?: unknown;
  token?: string;
  headers?: Record<string, string>;
}

interface Answer<Data> {
  status: number;
  headers: IncomingHttpHeaders;
  /** The response's body; text, where it is no JSON. */
  body: Data;
}

// Not with `fetch`: the app's test set-up puts a stand-in in its place.
function send<Data>(
  address: string,
  method: string,
  { body, token, headers }: Message,
): Promise<Answer<Data>> {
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
      const answer: unknown = Buffer.concat(parts).toString();
      const isJson = response.headers['content-type']?.includes('json');
      resolve({
        status: response.statusCode ?? 0,
        headers: response.headers,
        body: (isJson ? JSON.parse(String(answer)) : answer) as Data,
      });
    });
    call.on('error', reject);
    call.end(text);
  });
}

/** The server's clock until `jest.useRealTimers()`; connections go on with the real one. */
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

/** A backend of its own for one test file, spoken to over HTTP as the app does. */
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
    /** Gives the access token; the first demo user's when nobody is named. */
    async signIn(phone = '0211234567', password = demoPassword): Promise<string> {
      const username = userPrefix + phone + phoneSuffix;
      const login = { username, password };
      const { body } = await call<{ token: string }>('POST', '/api/v1/auth/login', { body: login });
      return body.token;
    },
  };
}

export type TestBackend = Awaited<ReturnType<typeof startTestBackend>>;
