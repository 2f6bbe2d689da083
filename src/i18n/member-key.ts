/** Key of a text that no table names: the first "_" of its name becomes a point. */
export function memberKey(name: string): string {
  return name.replace('_', '.');
}

export function keysByName<Name extends string>(...names: Name[]): Record<Name, string> {
  return Object.fromEntries(names.map((name) => [name, memberKey(name)])) as Record<Name, string>;
}
