import type { RecordId } from '#/domain/pricing/types';

/** Errands that are under way, by their keys. */
const running = new Map<string, Promise<unknown>>();

export interface WriteRequest {
  /** What is done with the goods: an order, a payment, a transfer. */
  kind: string;
  storeId: string;
  /** The goods as `getContentKey` writes them. */
  contentKey: string;
}

/** Writes which goods there are, and how many; not what they cost, nor how they are paid. */
export function getContentKey(lines: readonly { id: RecordId; quantity?: number }[]): string {
  return lines
    .map(({ id, quantity }) => `${quantity} ${id}`)
    .sort()
    .join();
}

const listIds = (contentKey: string) =>
  contentKey.split(',').map((line) => line.slice(line.indexOf(' ') + 1));

/** Whether two lists, as `getContentKey` tells them, have a product in common, in whatever quantity. */
export function haveCommonProducts(contentKey: string, others: string): boolean {
  const ids = listIds(others);
  return listIds(contentKey).some((id) => ids.includes(id));
}

export const getWriteKey = ({ kind, storeId, contentKey }: WriteRequest): string =>
  JSON.stringify([kind, storeId, contentKey]);

export function parseWriteKey(key: string): WriteRequest {
  const [kind, storeId, contentKey] = JSON.parse(key);
  return { kind, storeId, contentKey };
}

/**
 * Whatever orders, pays, transfers or redeems goes out through here, and so goes out once: a caller who
 * asks for the same while it is under way gets the result of that attempt. Other goods and other stores
 * don't wait for it.
 */
export function sendOnce<Result>(
  write: WriteRequest,
  send: () => Promise<Result>,
): Promise<Result> {
  const key = getWriteKey(write);
  const known = running.get(key) as Promise<Result> | undefined;
  if (known) return known;
  const attempt = send().finally(() => running.delete(key));
  running.set(key, attempt);
  return attempt;
}
