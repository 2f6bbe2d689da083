/** Matches a null entry of a list. */
const nullEntry = /[[,]\s*null\s*[,\]]/;

/** Lists of a promotion's values, which are found by their position. */
const positionalList = 'fields';

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

function dropNullEntries(value: unknown, key?: string): unknown {
  if (!isObject(value)) return value;
  if (!Array.isArray(value)) {
    return Object.fromEntries(
      Object.entries(value).map(([name, entry]) => [name, dropNullEntries(entry, name)]),
    );
  }
  const isOfRecords = key !== positionalList && value.some(isObject);
  const entries = isOfRecords ? value.filter((entry) => entry !== null) : value;
  return entries.map((entry) => dropNullEntries(entry));
}

/**
 * Parses a response. Null entries are removed from lists of records: a single one would break every
 * screen that shows the list.
 */
export function parseJson(text: string): unknown {
  const value = JSON.parse(text);
  // Nearly all responses have none, and large ones would take long to copy.
  return nullEntry.test(text) ? dropNullEntries(value) : value;
}
