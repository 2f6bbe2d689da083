import type { CartLineRecord, CatalogueProductRecord, RecordId } from './types';

// A price change looks at thousands of products and hundreds of rules, so nothing searches a list in
// a loop: each list gets its maps once and keeps them as long as it lives. The lists must be plain
// ones that nobody changes any more; a reducer's draft is another object on every run.

const kept = new WeakMap<object, Map<string, unknown>>();

/** What is worked out from a list, once. A name stands for one kind of result. */
export function keep<V>(list: object, name: string, build: () => V): V {
  let known = kept.get(list);
  if (!known) {
    known = new Map();
    kept.set(list, known);
  }
  if (!known.has(name)) known.set(name, build());
  return known.get(name) as V;
}

const none = new Map<unknown, never>();

/** The entries by one of their fields. Of several with the same value the first one counts. */
export function indexBy<T extends object>(
  list: readonly T[] | null | undefined,
  field: keyof T & string,
): ReadonlyMap<unknown, T> {
  if (!list) return none;
  return keep(list, `first by ${field}`, () => {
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
  return keep(list, `all by ${field}`, () => group(list, (entry) => entry[field]));
}

/** Cart lines by a field of their products. */
export function groupLinesBy(
  lines: readonly CartLineRecord[] | null | undefined,
  field: keyof CatalogueProductRecord,
): ReadonlyMap<unknown, readonly CartLineRecord[]> {
  if (!lines) return none;
  return keep(lines, `products by ${field}`, () => group(lines, (line) => line.item?.[field]));
}

/**
 * The entry with this id, be it a number in one place and a text in the other. Of several the first one
 * counts.
 */
export function findById<T extends { id?: RecordId }>(
  list: readonly T[] | null | undefined,
  id: RecordId | null | undefined,
  field: keyof T & string = 'id',
): T | undefined {
  if (!list) return undefined;
  const entries = keep(
    list,
    `first by ${field} as text`,
    () => new Map(list.toReversed().map((entry) => [String(entry[field]), entry])),
  );
  return entries.get(String(id));
}

/** Some services send the ids of routes as numbers, others as text. */
export function isSameId(a: RecordId | null | undefined, b: RecordId | null | undefined): boolean {
  return a === b || String(a) === String(b);
}
