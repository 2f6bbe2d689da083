import { isSameId } from '#/domain/pricing/memoize';
import type { CartLineRecord, SavedQuantities } from '#/types/carts';
import type { RecordId } from '#/types/common';
import { isDeepEqual } from '#/utils/deep-equal';
import type { StoreCarts } from './types';

// Several phones can change one cart at the same time, and the server only takes whole carts. So each
// phone remembers what the server had, and tells its own changes from those of others by that.

type Lines = readonly CartLineRecord[];

function countLines(lines: Lines): Record<string, number> {
  const quantities: Record<string, number> = {};
  for (const { id, quantity } of lines) quantities[id] = (quantities[id] ?? 0) + quantity;
  return quantities;
}

export const haveSameLines = (one: Lines, other: Lines): boolean =>
  isDeepEqual(countLines(one), countLines(other));

export const toSavedQuantities = (lines: Lines): SavedQuantities =>
  Object.fromEntries(Object.entries(countLines(lines)).map(([id, quantity]) => [id, [quantity]]));

/** Adds lines that the server may have from here on. */
export function addSavedQuantities(known: SavedQuantities, lines: Lines): SavedQuantities {
  const sent = countLines(lines);
  const ids = [...Object.keys(known), ...Object.keys(sent)];
  return Object.fromEntries(
    ids.map((id) => [id, [...new Set([...(known[id] ?? [0]), sent[id] ?? 0])]]),
  );
}

/** Returns what the server may have of the category's cart, without the changes of others. */
export function getKnown(
  { emptiedCarts, persistedCartData, savedQuantities }: StoreCarts,
  category: RecordId,
): SavedQuantities {
  const cart = persistedCartData[category];
  if (cart?.isUpdatePending || category in emptiedCarts) return savedQuantities[category] ?? {};
  return cart?.cartId ? toSavedQuantities(cart.productsData) : {};
}

/**
 * True when the category's cart was ordered or emptied elsewhere. `savedId` is the id of the cart that
 * the server has now, if it has one with lines.
 */
export function isCartReplaced(
  { emptiedCarts, persistedCartData }: StoreCarts,
  category: RecordId,
  savedId: RecordId | undefined,
): boolean {
  const cartId = persistedCartData[category]?.cartId || emptiedCarts[category];
  return Boolean(cartId) && !isSameId(cartId, savedId);
}

export interface Merge {
  category: RecordId;
  /** The lines on this device. */
  local: Lines;
  saved: Lines;
  /** True when the cart was ordered or emptied elsewhere, and `saved` belongs to the next one. */
  isGone?: boolean;
}

/**
 * Merges the changes made on this device with those that others have saved. A line that only one
 * side has changed follows that side, and one that both have changed stays as it is here.
 */
export function mergeLines(
  carts: StoreCarts,
  { category, isGone, local, saved }: Merge,
): CartLineRecord[] {
  const known = getKnown(carts, category);
  const here = countLines(local);
  const there = countLines(saved);
  const choose = (id: RecordId): number => {
    const [mine = 0, theirs = 0] = [here[id], there[id]];
    const before = known[id] ?? [0];
    // What was ordered must not be ordered again, even if its quantity was changed here.
    if (isGone && before.some((quantity) => quantity > 0)) return theirs;
    return before.includes(theirs) || !before.includes(mine) ? mine : theirs;
  };
  const lines = new Map<string, CartLineRecord>();
  for (const line of [...local, ...saved]) {
    const key = String(line.id);
    lines.set(key, { ...lines.get(key), ...line });
  }
  return [...lines.values()]
    .map((line) => ({ ...line, quantity: choose(line.id) }))
    .filter(({ quantity }) => quantity > 0);
}
