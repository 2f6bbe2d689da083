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

/** Products by their external ids, each with whether the store has ordered it. */
type ProductMarks = readonly Record<string, unknown>[] | null | undefined;

/** The products of a list that the catalogue has, in its order. */
export function listMarkedProducts(
  catalogue: readonly CatalogueProductRecord[] | null | undefined,
  list: ProductMarks,
) {
  const orderedById = new Map((list ?? []).flatMap((entry) => Object.entries(entry).slice(0, 1)));
  return (catalogue ?? [])
    .filter(({ externalId }) => orderedById.has(String(externalId)))
    .map((product) => ({
      ...product,
      orderPurchased: orderedById.get(String(product.externalId)) === true,
    }));
}
