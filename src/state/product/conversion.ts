import type { CatalogueProductRecord } from '#/types/products';
import { createYielder } from '#/utils/deferred';

/**
 * False for a product whose price came but can't be read: a store that orders would get it for
 * nothing.
 */
export function isPriceReadable(
  { price }: Pick<CatalogueProductRecord, 'price'>,
  amount: unknown,
): boolean {
  return !price || Number.isFinite(Number(amount ?? Number.NaN));
}

/** Converts a whole catalogue. One unreadable product must not make the others fail. */
export async function convertProducts<Item>(
  items: readonly Item[],
  convert: (item: Item) => CatalogueProductRecord,
): Promise<CatalogueProductRecord[]> {
  const pause = createYielder();
  const products: CatalogueProductRecord[] = [];
  for (const [index, item] of items.entries()) {
    if (index % 50 === 0) await pause();
    try {
      products.push(convert(item));
    } catch {
      // A product that can't be converted is left out of the catalogue.
    }
  }
  return products;
}
