import { isRecord } from '#/utils/records';
import { environment } from './environment';
import { sendRequest } from './http';
import type { WriteBackMessage } from './write-back-message';

interface WriteBackReply {
  data?: { createRecommendationB2BWB?: unknown };
  errors?: { message?: string }[];
}

/** A value as it stands in a query: JSON, but for the names of fields, which have no quotes. */
function toInput(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(toInput).join()}]`;
  if (!isRecord(value)) return JSON.stringify(value) ?? 'null';
  const fields = Object.entries(value).filter(([, field]) => field !== undefined);
  return `{${fields.map(([name, field]) => `${name}:${toInput(field)}`).join()}}`;
}

/** Tells the service that suggests orders what became of its suggestions. */
export async function track(message: WriteBackMessage, token: string): Promise<WriteBackReply> {
  const { TESSARO_KEY, TESSARO_URL } = environment;
  const input = toInput(message);
  const { data } = await sendRequest({
    method: 'post',
    baseURL: TESSARO_URL,
    path: '',
    headers: {
      'X-API-KEY': TESSARO_KEY,
      'Content-Type': 'application/json',
      Authorization: `Bearer ${token}`,
    },
    data: {
      query: `mutation{createRecommendationB2BWB(b2BRecommendationWBDto:${input})}`,
      variables: {},
    },
  });
  return isRecord(data) ? data : {};
}
