import type { RecordId } from '#/domain/pricing/types';

/** Errands that are under way, by their keys. */
const running = new Map<string, Promise<unknown>>();

export interface Errand {
  /** What is done with the goods: an order, a payment, a transfer. */
  kind: string;
  storeId: string;
  /** The goods as `describeGoods` writes them. */
  goods: string;
}

/** Writes which goods there are, and how many; not what they cost, nor how they are paid. */
export function describeGoods(lines: readonly { id: RecordId; quantity?: number }[]): string {
  return lines
    .map(({ id, quantity }) => `${quantity} ${id}`)
    .sort()
    .join();
}

const listIds = (goods: string) =>
  goods.split(',').map((line) => line.slice(line.indexOf(' ') + 1));

/** Whether two lists, as `describeGoods` tells them, have a product in common, in whatever quantity. */
export function shareGoods(goods: string, others: string): boolean {
  const ids = listIds(others);
  return listIds(goods).some((id) => ids.includes(id));
}

export const getErrandKey = ({ kind, storeId, goods }: Errand): string =>
  JSON.stringify([kind, storeId, goods]);

export function readErrandKey(key: string): Errand {
  const [kind, storeId, goods] = JSON.parse(key);
  return { kind, storeId, goods };
}

/**
 * Whatever orders, pays, transfers or redeems goes out through here, and so goes out once: a caller who
 * asks for the same while it is under way gets the result of that attempt. Other goods and other stores
 * don't wait for it.
 */
export function sendOnce<Result>(errand: Errand, send: () => Promise<Result>): Promise<Result> {
  const key = getErrandKey(errand);
  const known = running.get(key) as Promise<Result> | undefined;
  if (known) return known;
  const attempt = send().finally(() => running.delete(key));
  running.set(key, attempt);
  return attempt;
}
