import { isRecord } from './records';

/**
 * Returns true if two values from a server have the same content. With `isOrdered` their fields
 * must also be in the same order. Whole catalogues are compared, so it avoids creating lists.
 */
export function isDeepEqual(first: unknown, second: unknown, isOrdered = false): boolean {
  if (first === second) return true;
  if (!isRecord(first) || !isRecord(second)) return Object.is(first, second);
  if (Array.isArray(first)) {
    if (!Array.isArray(second) || first.length !== second.length) return false;
    for (let index = 0; index < first.length; index += 1) {
      if (!isDeepEqual(first[index], second[index], isOrdered)) return false;
    }
    return true;
  }
  if (Array.isArray(second)) return false;
  const names = Object.keys(second);
  let count = 0;
  for (const name in first) {
    const isInPlace = name === names[count];
    if (!isInPlace && (isOrdered || !Object.hasOwn(second, name))) return false;
    if (!isDeepEqual(first[name], second[name], isOrdered)) return false;
    count += 1;
  }
  return count === names.length;
}
