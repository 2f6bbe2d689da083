import { createYielder } from '#/utils/deferred';

/** Matches a null entry of a list. */
const nullEntry = /[[,]\s*null\s*[,\]]/;

/** What can stand before a null entry. */
const beforeNullEntry = ['[', ',', ' ', '\n', '\r', '\t'];

/** Name of the lists with a promotion's values, which are found by their position. */
const positionalList = 'fields';

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** Searches for plain texts first: phones need ten times as long for the expression. */
const hasNullEntry = (text: string) =>
  beforeNullEntry.some((mark) => text.includes(`${mark}null`)) && nullEntry.test(text);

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
  return hasNullEntry(text) ? dropNullEntries(value) : value;
}

/** Number of characters that are parsed at once, which takes a slow phone some milliseconds. */
const pieceLength = 100_000;

/** Stands for the first records of a list, which are parsed separately. */
const placeholder = '(parsed records)';

/** Returns the names of a record's first fields, which distinguish it from those inside of it. */
const readNames = (text: string, start: number) =>
  text
    .slice(start, start + 200)
    .match(/"[^"]*":/g)
    ?.slice(0, 3) ?? [];

/** Returns where the last record before `end` ends that begins like the first one of its list. */
function findCut(text: string, names: string[], end: number): number {
  // No text of a record can contain this, since quotes are escaped there.
  const separator = `},{${names[0]}`;
  let cut = text.lastIndexOf(separator, end);
  while (cut > 0 && readNames(text, cut).join() !== names.join()) {
    cut = text.lastIndexOf(separator, cut - 1);
  }
  return cut + 1;
}

/** Returns where the records of the first list begin that is longer than a piece. */
function findLongList(text: string): number | undefined {
  let start = text.indexOf('[{"') + 1;
  while (start > 0 && start < pieceLength) {
    const end = start + pieceLength;
    if (findCut(text, readNames(text, start), end) > end - pieceLength / 2) return start;
    start = text.indexOf('[{"', start) + 1;
  }
  return undefined;
}

/** Parses a part of a list. Undefined if it was cut inside of a record. */
function parsePiece(text: string): unknown[] | undefined {
  try {
    return parseJson(`[${text}]`) as unknown[];
  } catch {
    return undefined;
  }
}

/** Checks a response or a part of it, and may remove records from its lists. */
type Check = <Body>(body: Body) => Body;

function findPlaceholder(value: unknown): unknown[] | undefined {
  if (!isObject(value)) return undefined;
  if (Array.isArray(value) && value[0] === placeholder) return value;
  for (const field of Object.values(value)) {
    const list = findPlaceholder(field);
    if (list) return list;
  }
  return undefined;
}

/**
 * Parses a long response like `parseJson` and checks it, but its long list piece by piece, so that
 * the screen can react in between.
 */
export async function parseLongJson(text: string, check: Check): Promise<unknown> {
  const start = findLongList(text);
  if (!start) return check(parseJson(text));
  const pause = createYielder();
  const names = readNames(text, start);
  const records: unknown[] = [];
  let from = start;
  let cut = findCut(text, names, from + pieceLength);
  while (cut > from + pieceLength / 2) {
    await pause();
    const piece = parsePiece(text.slice(from, cut));
    if (piece) {
      records.push(...check(piece));
      from = cut + 1;
    }
    cut = findCut(text, names, piece ? from + pieceLength : cut - 2);
  }
  await pause();
  // The list itself isn't checked here, since it begins with a text.
  const body = check(parseJson(`${text.slice(0, start)}"${placeholder}",${text.slice(from)}`));
  const list = findPlaceholder(body) ?? [];
  for (const record of [...records, ...check(list.splice(0).slice(1))]) list.push(record);
  return body;
}
