import dayjs from '#/utils/dates/dayjs';
import { isRecord } from '#/utils/records';
import { environment } from './environment';
import { sendRequest } from './http';
import { getAppRegion, getSector, type WriteBackMessage } from './write-back-message';

export interface WriteBackReply {
  data?: { createRecommendationB2BWB?: unknown };
  errors?: { message?: string }[];
}

/** Milliseconds. An answer that comes later counts as none, and queued messages go out again. */
const timeout = 30_000;

/** A value as it stands in a query: JSON, but for the names of fields, which have no quotes. */
function toInput(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(toInput).join()}]`;
  if (!isRecord(value)) return JSON.stringify(value) ?? 'null';
  const fields = Object.entries(value).filter(([, field]) => field !== undefined);
  return `{${fields.map(([name, field]) => `${name}:${toInput(field)}`).join()}}`;
}

async function mutate(mutation: string, token: string): Promise<Record<string, unknown>> {
  const { TESSARO_KEY, TESSARO_URL } = environment;
  const { data } = await sendRequest({
    method: 'post',
    baseURL: TESSARO_URL,
    path: '',
    headers: {
      'X-API-KEY': TESSARO_KEY,
      'Content-Type': 'application/json',
      Authorization: `Bearer ${token}`,
    },
    data: { query: `mutation{${mutation}}`, variables: {} },
    timeout,
  });
  return isRecord(data) ? data : {};
}

/** Sends one message at once. */
export function sendWriteBack(message: WriteBackMessage, token: string): Promise<WriteBackReply> {
  const input = toInput(message);
  return mutate(`createRecommendationB2BWB(b2BRecommendationWBDto:${input})`, token);
}

/** Sends several messages. Gives a code for each, in their order, as far as the service has any. */
export async function sendWriteBackList(
  messages: readonly WriteBackMessage[],
  token: string,
): Promise<number[]> {
  const field = 'createRecommendationB2BWBList';
  const input = toInput(messages);
  const reply = await mutate(`${field}(b2BRecommendationWBDto:${input}){statusCode}`, token);
  const results = !reply.errors && isRecord(reply.data) ? reply.data[field] : undefined;
  return Array.isArray(results) ? results.map((result) => Number(result?.statusCode)) : [];
}

/** Whether the service wants messages to wait and to come in lists, or can't be asked. */
export async function isWriteBackOffline(token: string): Promise<boolean> {
  const siteId = environment.API_SITE_ID;
  const sector = getSector(siteId);
  // The service knows its state by sector alone.
  if (!sector) return false;
  const input = toInput({
    countryCode: getAppRegion(siteId),
    sector,
    timestamp: dayjs.utc().format('GGGG-MM-DD HH:mm'),
  });
  const { data } = await mutate(`getOfflineStatus(${input.slice(1, -1)})`, token).catch(() => ({
    data: undefined,
  }));
  const status = isRecord(data) ? data.getOfflineStatus : undefined;
  return !status || status === 'offline';
}
