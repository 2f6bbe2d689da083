/**
 * Returns the key of a text that isn't in the key tables: the first "_" of its name becomes a dot.
 */
export function memberKey(name: string): string {
  return name.replace('_', '.');
}

/** Returns the keys of several such texts by their names. */
export function keysByName<Name extends string>(...names: Name[]): Record<Name, string> {
  return Object.fromEntries(names.map((name) => [name, memberKey(name)])) as Record<Name, string>;
}

/**
 * Returns a key table with other names: `withPrefix('MyStoreView_', MyStoreView)` has
 * `MyStoreView_title` for `title`. With a third argument it has only the names that begin with it,
 * and the prefix takes its place: `withPrefix('Sort_', Sort, 'sort_')` has `Sort_by` for `sort_by`.
 */
export function withPrefix<
  Prefix extends string,
  Keys extends Readonly<Record<string, string>>,
  Start extends string = '',
>(prefix: Prefix, keys: Keys, start?: Start) {
  const entries = Object.entries(keys)
    .filter(([name]) => name.startsWith(start ?? ''))
    .map(([name, key]) => [`${prefix}${name.slice(start?.length ?? 0)}`, key]);
  return Object.fromEntries(entries) as {
    [Name in keyof Keys as Name extends `${Start}${infer Rest}`
      ? `${Prefix}${Rest}`
      : never]: Keys[Name];
  };
}
