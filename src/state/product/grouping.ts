/**
 * The entries by a value of theirs, as `groupByKeyName` gives them, for lists of thousands that are
 * grouped dozens of times: a function reads faster than a path.
 */
export function groupByValue<T>(
  list: readonly T[],
  read: (entry: T) => unknown,
): [value: string, entries: [T, ...T[]]][] {
  // A record, not a map: whole numbers come first and in their order.
  const groups: Record<string, [T, ...T[]]> = Object.create(null);
  for (const entry of list) {
    const value = read(entry);
    const key = value === undefined || value === null ? 'null' : String(value);
    const group = groups[key];
    if (group) group.push(entry);
    else groups[key] = [entry];
  }
  return Object.entries(groups);
}
