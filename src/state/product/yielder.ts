import type { CatalogueProductRecord } from '#/types/products';
import { wait } from '#/utils/deferred';

/** In milliseconds: one frame of a phone. Longer work would be visible as a stutter. */
const maxBlockingMs = 16;

/**
 * Creates a function that long work awaits between its steps. When the time is up, it pauses so
 * that touches and rendering are handled. The first call always pauses, since the code before it
 * has taken time too.
 */
export function createYielder(): () => Promise<void> {
  let startedAt = 0;
  return async () => {
    if (Date.now() - startedAt < maxBlockingMs) return;
    await wait();
    startedAt = Date.now();
  };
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
