import { DateFormat } from '#/constants';
import dayjs from '#/utils/dates/dayjs';
import { isRecord, parseRecord } from '#/utils/records';
import { environment } from './environment';
import { sendSigned } from './signed-request';
import { chooseUseCase, type TrackedMessage } from './write-back-kinds';
import { getAppRegion, getSector } from './write-back-message';

export interface WriteBackReply {
  data?: { createRecommendationB2BWB?: unknown };
  errors?: { message?: string }[];
}

/**
 * Time-out in milliseconds. A later response counts as none, and queued messages are sent again.
 */
const timeoutMs = 30_000;

/**
 * True in the build for sales representatives, named "QIV". It signs its messages itself, so they
 * need no user token, and it queues all of them.
 */
export function isSalesRepBuild(): boolean {
  return environment.TESSARO_APP_NAME.toLowerCase() === 'qiv';
}

const clean = (text: string) => text.replaceAll('"', '').trim();

/** Returns the sector and market of this build's country in the service. */
export function getWriteBackRegion() {
  const siteId = environment.API_SITE_ID;
  return { sector: getSector(siteId), market: getAppRegion(siteId) };
}

/**
 * Returns the service's address; empty if there is none. The country's address is used only if its
 * sector has none.
 */
export function getValidUrl({ sector, market } = getWriteBackRegion()): string {
  const addresses = parseRecord(environment.TESSARO_URLS) ?? {};
  const entry = [sector, market].map((name) => addresses[clean(name).toUpperCase()]).find(Boolean);
  const address = isRecord(entry) ? entry[clean(environment.TESSARO_ENV)] : undefined;
  return typeof address === 'string' ? address : '';
}

/** Formats a value for a GraphQL query: JSON, but without quotes around the names of fields. */
function toInput(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(toInput).join()}]`;
  if (!isRecord(value)) return JSON.stringify(value) ?? 'null';
  const fields = Object.entries(value).filter(([, field]) => field !== undefined);
  return `{${fields.map(([name, field]) => `${name}:${toInput(field)}`).join()}}`;
}

async function mutate(mutation: string, token: string): Promise<Record<string, unknown>> {
  // A token that the build has signed must not be replaced by a user's new one.
  const config = isSalesRepBuild() ? {} : { TOKEN: token };
  const { status, data } = await sendSigned(config, ({ TOKEN = token }) => ({
    method: 'post',
    baseURL: getValidUrl(),
    path: '',
    headers: {
      'X-API-KEY': environment.TESSARO_KEY,
      'Content-Type': 'application/json',
      Authorization: `Bearer ${TOKEN}`,
    },
    data: { query: `mutation{${mutation}}`, variables: {} },
    timeout: timeoutMs,
  }));
  if (status >= 300) throw new Error(`The write-back service responded with ${status}`);
  return isRecord(data) ? data : {};
}

/** Sends one message immediately. */
export function trackAnalysisOnline(
  message: TrackedMessage,
  token: string,
): Promise<WriteBackReply> {
  const { mutation, argument } = chooseUseCase(message, 'alone');
  return mutate(`${mutation}(${argument}:${toInput(message)})`, token);
}

/**
 * Sends several messages of one kind. Returns the service's status codes in the same order; some
 * may be missing.
 */
export async function apiCallForBulkUpdate(
  messages: readonly TrackedMessage[],
  token: string,
): Promise<number[]> {
  const [first] = messages;
  if (!first) return [];
  const { mutation, argument } = chooseUseCase(first, 'list');
  const field = `${mutation}List`;
  const reply = await mutate(`${field}(${argument}:${toInput(messages)}){statusCode}`, token);
  const results = !reply.errors && isRecord(reply.data) ? reply.data[field] : undefined;
  return Array.isArray(results) ? results.map((result) => Number(result?.statusCode)) : [];
}

/**
 * Returns true when the service wants messages to be queued and sent in lists, or doesn't respond.
 */
export async function isWriteBackOffline(token: string): Promise<boolean> {
  const { sector, market } = getWriteBackRegion();
  // The service has one status for each sector.
  if (!sector || !getValidUrl()) return false;
  const input = toInput({
    countryCode: market,
    sector,
    timestamp: dayjs.utc().format(`${DateFormat.GGGG_MM_DD} HH:mm`),
  });
  const { data } = await mutate(`getOfflineStatus(${input.slice(1, -1)})`, token).catch(() => ({
    data: undefined,
  }));
  const status = isRecord(data) ? data.getOfflineStatus : undefined;
  return !status || status === 'offline';
}
