import type { CartLineRecord } from '#/types/carts';
import type { CatalogueProductRecord } from '#/types/products';

// A price change reads thousands of products and hundreds of rules, so no loop may search a list:
// each list gets its maps once, and they are cached as long as the list exists. Lists must be plain
// and immutable. A reducer's draft doesn't work, because it is a new object on every run.

const cache = new WeakMap<object, Map<string, unknown>>();

/** Caches a result that is calculated from a list. Each kind of result needs its own name. */
export function memoizeFor<V>(list: object, name: string, build: () => V): V {
  let results = cache.get(list);
  if (!results) {
    results = new Map();
    cache.set(list, results);
  }
  if (!results.has(name)) results.set(name, build());
  return results.get(name) as V;
}

const none = new Map<unknown, never>();

/** The entries by one of their fields. Of several with the same value the first one counts. */
export function indexBy<T extends object>(
  list: readonly T[] | null | undefined,
  field: keyof T & string,
): ReadonlyMap<unknown, T> {
  if (!list) return none;
  return memoizeFor(list, `first by ${field}`, () => {
    const index = new Map<unknown, T>();
    for (const entry of list) if (!index.has(entry[field])) index.set(entry[field], entry);
    return index;
  });
}

function group<T>(list: readonly T[], read: (entry: T) => unknown): Map<unknown, T[]> {
  const groups = new Map<unknown, T[]>();
  for (const entry of list) {
    const value = read(entry);
    const entries = groups.get(value);
    if (entries) entries.push(entry);
    else groups.set(value, [entry]);
  }
  return groups;
}

/** All entries by one of their fields, each group in the list's order. */
export function groupBy<T extends object>(
  list: readonly T[] | null | undefined,
  field: keyof T & string,
): ReadonlyMap<unknown, readonly T[]> {
  if (!list) return none;
  return memoizeFor(list, `all by ${field}`, () => group(list, (entry) => entry[field]));
}

/** Cart lines by a field of their products. */
export function groupLinesBy(
  lines: readonly CartLineRecord[] | null | undefined,
  field: keyof CatalogueProductRecord,
): ReadonlyMap<unknown, readonly CartLineRecord[]> {
  if (!lines) return none;
  return memoizeFor(lines, `products by ${field}`, () =>
    group(lines, (line) => line.item?.[field]),
  );
}
