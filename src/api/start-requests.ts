import { identityClient } from '#/platform/identity';
import { keyValueStorage } from '#/platform/key-value-storage';
import { getLocalItem } from './storage';
import { transport } from './transport';
import type { TransportRequest, TransportResponse } from './transport/types';

/*
 * The first requests of a start are sent before the code that needs their responses has run: in a
 * browser by the page (`public/index.html`), on a phone before the first render. The app then takes
 * these responses in place of requests of its own.
 */

interface StartRequest {
  url: string;
  headers: Record<string, string>;
}

interface SentRequest extends StartRequest {
  response: Promise<TransportResponse>;
}

declare global {
  /** Requests whose response isn't taken yet. In a browser the page has created them. */
  var startRequests: SentRequest[] | undefined;
}

/** Keeps caches between server and device from returning an old file. */
const timestamp = /timestamp=\d+/;

/** The order history tells whether a lost order has arrived, so it is never requested in advance. */
const orderHistory = /\/order\?/;

/** Stands for the user's token in the saved list. */
const tokenMark = '{token}';

/** The requests of the first seconds, by their key. Undefined once they are saved. */
let recorded: Map<string, StartRequest> | undefined = new Map();

/** Identifies a request, whenever it was sent and in whatever order its headers are. */
const toKey = ({ url, headers }: StartRequest): string =>
  JSON.stringify([url.replace(timestamp, ''), Object.entries(headers).sort()]);

/** Rejects when the request is cancelled, as its own response would. */
const untilAborted = (signal: AbortSignal | undefined) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', reject));

/**
 * Returns the response to a request that was already sent for this start. Undefined if there is
 * none, or if it has failed: then the request has to be sent again.
 */
export async function takeStartResponse({
  method,
  url,
  headers,
  signal,
}: TransportRequest): Promise<TransportResponse | undefined> {
  if (method !== 'get') return undefined;
  const key = toKey({ url, headers });
  recorded?.set(key, { url, headers });
  const sent = globalThis.startRequests?.find((one) => toKey(one) === key);
  if (!sent) return undefined;
  globalThis.startRequests = globalThis.startRequests?.filter((one) => one !== sent);
  const response = sent.response.catch(() => undefined);
  return Promise.race([response, untilAborted(signal)]);
}

function sendEarly({ url, headers }: StartRequest): SentRequest {
  const address = url.replace(timestamp, `timestamp=${Date.now()}`);
  const response = transport({ method: 'get', url: address, headers });
  // Perhaps nobody asks for it.
  response.catch(() => {});
  return { url, headers, response };
}

/** Sends the requests of the last start again. In a browser the page has done that already. */
export async function sendStartRequests(): Promise<void> {
  if (globalThis.startRequests) return;
  const saved = getLocalItem<StartRequest[]>('startRequests') || [];
  const { authenticated } = await identityClient.isAuthenticated();
  const token = getLocalItem<string>('accessToken') ?? '';
  globalThis.startRequests = saved
    .map((request) => JSON.stringify(request))
    // With an expired token they would be rejected.
    .filter((text) => authenticated || !text.includes(tokenMark))
    .map((text) => sendEarly(JSON.parse(text.replaceAll(tokenMark, token))));
}

/** Drops the responses that no part of the start has taken: later they would be out of date. */
export function dropStartResponses(): void {
  globalThis.startRequests = undefined;
}

/** Saves the list of the store's requests for the next start. */
export function saveStartRequests(): void {
  const token = getLocalItem<string>('accessToken');
  if (!recorded || !token) return;
  const requests = [...recorded.values()].filter(
    ({ headers, url }) => headers.storeId && !orderHistory.test(url),
  );
  recorded = undefined;
  keyValueStorage.set('startRequests', JSON.stringify(requests).replaceAll(token, tokenMark));
}
