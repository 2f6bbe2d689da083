import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { wait } from '#/utils/deferred';

/** Milliseconds. A frame of a phone: longer work is felt as a stutter. */
const maxBlockingMs = 16;

/**
 * Long work calls this between its pieces: touches and drawing get their turn when it is time. The
 * first call always gives way, since what led to the work has taken time too.
 */
export function createYielder(): () => Promise<void> {
  let startedAt = 0;
  return async () => {
    if (Date.now() - startedAt < maxBlockingMs) return;
    await wait();
    startedAt = Date.now();
  };
}

/** A whole catalogue in another form. A product that can't be read must not cost the store the others. */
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
      // A product that can't be converted stays out of the catalogue.
    }
  }
  return products;
}
