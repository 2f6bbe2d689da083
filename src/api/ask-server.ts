import { type Failure, readFailure } from '#/api/failures';
import { responseStatus } from '#/constants';
import type { Answer } from './answers';

export type Outcome<Value> = { value: NonNullable<Value> } | { failure: Failure };

/** The list that an answer should hold; nothing when something else stands there. */
export function asList<List extends readonly unknown[]>(
  value: List | null | undefined,
): List | undefined {
  return Array.isArray(value) ? value : undefined;
}

/**
 * Asks a server and takes out of its answer what is wanted. An answer without that is a failure like
 * any other, whatever status it has. Never rejects.
 */
export async function askServer<Body, Value>(
  ask: () => Promise<Answer<Body>>,
  read: (body: Body) => Value,
): Promise<Outcome<Value>> {
  try {
    const answer = await ask();
    if (answer.status !== responseStatus.OK) return { failure: readFailure(answer) };
    const value = readBody(answer.data, read);
    return value === undefined || value === null ? { failure: { body: {} } } : { value };
  } catch (error) {
    return { failure: readFailure(error) };
  }
}

/** Types describe the bodies that servers promise. What comes may be null, or a page of a network. */
function readBody<Body, Value>(body: Body, read: (body: Body) => Value): Value | undefined {
  try {
    return read(body);
  } catch {
    return undefined;
  }
}
