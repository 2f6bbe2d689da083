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
