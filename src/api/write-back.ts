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

/** Milliseconds. A response that comes later counts as none, and queued messages go out again. */
const timeoutMs = 30_000;

/**
 * Whether this is the build for sales representatives. It signs its messages itself, so that they need
 * no user's token, and all of them wait for their list.
 */
export function isQiv(): boolean {
  return environment.TESSARO_APP_NAME.toLowerCase() === 'qiv';
}

const clean = (text: string) => text.replaceAll('"', '').trim();

/** Sector and market by which the service knows this build's site. */
export function getWriteBackPlace() {
  const siteId = environment.API_SITE_ID;
  return { sector: getSector(siteId), market: getAppRegion(siteId) };
}

/** The service's address; empty where it has none. A country's own counts only without its sector's. */
export function getValidUrl({ sector, market } = getWriteBackPlace()): string {
  const addresses = parseRecord(environment.TESSARO_URLS) ?? {};
  const entry = [sector, market]
    .map((place) => addresses[clean(place).toUpperCase()])
    .find(Boolean);
  const address = isRecord(entry) ? entry[clean(environment.TESSARO_ENV)] : undefined;
  return typeof address === 'string' ? address : '';
}

/** A value as it stands in a query: JSON, but for the names of fields, which have no quotes. */
function toInput(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(toInput).join()}]`;
  if (!isRecord(value)) return JSON.stringify(value) ?? 'null';
  const fields = Object.entries(value).filter(([, field]) => field !== undefined);
  return `{${fields.map(([name, field]) => `${name}:${toInput(field)}`).join()}}`;
}

async function mutate(mutation: string, token: string): Promise<Record<string, unknown>> {
  // What the build has signed itself must not be replaced by a user's new token.
  const config = isQiv() ? {} : { TOKEN: token };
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
  if (status >= 300) throw new Error(`The write-back service answered ${status}`);
  return isRecord(data) ? data : {};
}

/** Sends one message at once. */
export function sendWriteBack(message: TrackedMessage, token: string): Promise<WriteBackReply> {
  const { mutation, argument } = chooseUseCase(message, 'alone');
  return mutate(`${mutation}(${argument}:${toInput(message)})`, token);
}

/**
 * Sends several messages of one kind. Returns a code for each, in their order, as far as the
 * service has any.
 */
export async function sendWriteBackList(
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

/** Whether the service wants messages to wait and to come in lists, or can't be asked. */
export async function isWriteBackOffline(token: string): Promise<boolean> {
  const { sector, market } = getWriteBackPlace();
  // The service knows its state by sector alone.
  if (!sector || !getValidUrl()) return false;
  const input = toInput({
    countryCode: market,
    sector,
    timestamp: dayjs.utc().format('GGGG-MM-DD HH:mm'),
  });
  const { data } = await mutate(`getOfflineStatus(${input.slice(1, -1)})`, token).catch(() => ({
    data: undefined,
  }));
  const status = isRecord(data) ? data.getOfflineStatus : undefined;
  return !status || status === 'offline';
}
