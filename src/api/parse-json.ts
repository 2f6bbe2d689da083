/** Matches a null entry of a list. */
const nullEntry = /[[,]\s*null\s*[,\]]/;

/** Name of the lists with a promotion's values, which are found by their position. */
const positionalList = 'fields';

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

function dropNullEntries(value: unknown, key?: string): unknown {
  if (!isObject(value)) return value;
  if (!Array.isArray(value)) {
    return Object.fromEntries(
      Object.entries(value).map(([name, entry]) => [name, dropNullEntries(entry, name)]),
    );
  }
  // The position of a number can matter as well, for example as the month that it belongs to.
  const isPositional = key === positionalList || value.some((entry) => typeof entry === 'number');
  const entries = isPositional ? value : value.filter((entry) => entry !== null);
  return entries.map((entry) => dropNullEntries(entry));
}

/**
 * Parses a response. Null entries of lists are removed: a single one would break every screen that
 * shows the list.
 */
export function parseJson(text: string): unknown {
  const value = JSON.parse(text);
  // Nearly all responses have none, and large ones would take long to copy.
  return nullEntry.test(text) ? dropNullEntries(value) : value;
}
