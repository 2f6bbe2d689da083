import type { RecordId } from '#/types/common';
import type { CatalogueProductRecord } from '#/types/products';

/** Targets and campaigns refer to products by `id` or by `externalId`. */
export function findTargetProducts(
  catalogue: readonly CatalogueProductRecord[] | null | undefined,
  ids: readonly RecordId[],
): CatalogueProductRecord[] {
  const wanted = new Set<RecordId | undefined>(ids);
  return (catalogue ?? []).filter(({ externalId, id }) => wanted.has(externalId) || wanted.has(id));
}

/** The products of a must-have target: `{ [externalId]: whether the store has ordered it }`. */
type MustHaveList = readonly Record<string, unknown>[] | null | undefined;

/**
 * Returns the must-have products that the catalogue has, in its order. `orderPurchased`: the store has
 * ordered the product.
 */
export function findMustHaveProducts(
  catalogue: readonly CatalogueProductRecord[] | null | undefined,
  list: MustHaveList,
) {
  const orderedById = new Map((list ?? []).flatMap((entry) => Object.entries(entry).slice(0, 1)));
  return (catalogue ?? [])
    .filter(({ externalId }) => orderedById.has(String(externalId)))
    .map((product) => ({
      ...product,
      orderPurchased: orderedById.get(String(product.externalId)) === true,
    }));
}
