import { type Failure, parseFailure } from '#/api/failures';
import { responseStatus } from '#/constants';
import type { ApiResponse, SuccessResponse } from './response';

export interface LoadFailure extends Failure {
  status?: number;
  /**
   * Whether the server has answered, and has nothing to give. Otherwise it is in trouble, or out of
   * reach.
   */
  isExpected: boolean;
}

export type RequestResult<Value> = { value: NonNullable<Value> } | { failure: LoadFailure };

/**
 * The list that a response should hold; nothing when something else stands there. Empty entries are
 * left out: one of them would take down the page that shows the others.
 */
export function asList<List extends readonly unknown[]>(
  value: List | null | undefined,
): List | undefined {
  if (!Array.isArray(value)) return undefined;
  const entries: unknown[] = value;
  return entries.includes(null)
    ? (entries.filter((entry) => entry !== null) as unknown as List)
    : value;
}

/** A body that brings a list, and what belongs to it. */
export function withList<Body extends { data?: readonly unknown[] | null }>(
  body: Body,
): Body | undefined {
  const data = asList(body.data);
  return data && (data === body.data ? body : { ...body, data });
}

/** The body, unless that is a record without any field. A list may be empty. */
export function asFilled<Body>(body: Body): Body | undefined {
  return Array.isArray(body) || Object.keys(body ?? {}).length > 0 ? body : undefined;
}

/** Types describe the bodies that servers promise. What comes may be null, or empty. */
function readBody<Body, Value>(body: Body, read: (body: Body) => Value): Value | undefined {
  try {
    return read(body);
  } catch {
    return undefined;
  }
}

/** Makes the whole response its own data, for callers that need more than the body. */
export async function withFullResponse<Body>(
  asked: Promise<ApiResponse<Body>>,
): Promise<ApiResponse<SuccessResponse<Body>>> {
  const answer = await asked;
  return answer.status === responseStatus.OK ? { ...answer, data: answer } : answer;
}

/**
 * Asks a server and takes out of its response what is wanted. A response without that is a failure
 * like any other, whatever status it has. Never rejects.
 */
export async function requestSafely<Body, Value>(
  ask: () => Promise<ApiResponse<Body>>,
  read: (body: Body) => Value,
): Promise<RequestResult<Value>> {
  try {
    const answer = await ask();
    const { status } = answer;
    if (status !== responseStatus.OK) {
      return { failure: { ...parseFailure(answer), status, isExpected: true } };
    }
    const value = readBody(answer.data, read);
    return value === undefined || value === null
      ? { failure: { body: {}, status, isExpected: true } }
      : { value };
  } catch (error) {
    const { status } = (error ?? {}) as { status?: number };
    return { failure: { ...parseFailure(error), status, isExpected: false } };
  }
}

/** `requestSafely` for callers that have nothing to say about a failure: the result is undefined then. */
export async function requestOrUndefined<Body, Value>(
  ask: () => Promise<ApiResponse<Body>>,
  read: (body: Body) => Value,
): Promise<NonNullable<Value> | undefined> {
  const outcome = await requestSafely(ask, read);
  return 'value' in outcome ? outcome.value : undefined;
}

/** Whether a server has taken what was sent to it, where its response says nothing more. */
export async function trySend(send: () => Promise<ApiResponse<unknown>>): Promise<boolean> {
  return (await requestOrUndefined(send, () => true)) ?? false;
}
