import type { StyleProp, TextStyle } from 'react-native';

type Fields = Record<PropertyKey, unknown>;

/**
 * Defines the field instead of assigning it: a server may send a field named "__proto__", and an
 * assignment would change the record's prototype.
 */
function setField(record: object, key: PropertyKey, value: unknown): void {
  Object.defineProperty(record, key, {
    value,
    configurable: true,
    enumerable: true,
    writable: true,
  });
}

function copy(value: unknown, copies: Map<object, unknown>): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof Date) return new Date(value);
  if (value instanceof RegExp) return new RegExp(value.source, value.flags);
  if (copies.has(value)) return copies.get(value);
  const result: Fields | unknown[] = Array.isArray(value) ? new Array(value.length) : {};
  copies.set(value, result);
  for (const key of [...Object.keys(value), ...Object.getOwnPropertySymbols(value)]) {
    const field = copy((value as Fields)[key], copies);
    if (key === '__proto__') setField(result, key, field);
    else (result as Fields)[key] = field;
  }
  return result;
}

/** Creates a deep copy. References within the original, including cycles, are preserved. */
export function deepClone<T>(value: T): T {
  return copy(value, new Map()) as T;
}

/** `deepClone` under its older name. */
export const RemoveReference = deepClone;

/**
 * Merges nested lists of styles into one flat style; later entries win. The fields of nested
 * objects are moved into the style, without the object's name.
 */
export function flatten(style: StyleProp<TextStyle>): TextStyle {
  const flat: Fields = {};
  const merge = (value: object) => {
    for (const [key, field] of Object.entries(value)) {
      if (typeof field === 'object' && field !== null) merge(field);
      else if (!Array.isArray(value)) flat[key] = field;
    }
  };
  if (typeof style === 'object' && style !== null) merge(style);
  return flat;
}
