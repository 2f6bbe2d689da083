import { createYielder } from '#/utils/deferred';

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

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
    return JSON.parse(`[${text}]`);
  } catch {
    return undefined;
  }
}

/** Corrects a response or a part of it. */
type Correct = <Body>(body: Body) => Body;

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
 * Parses a long response like `JSON.parse` and corrects it, but its long list piece by piece, so that
 * the screen can react in between.
 */
export async function parseLongJson(text: string, correct: Correct): Promise<unknown> {
  const start = findLongList(text);
  if (!start) return correct(JSON.parse(text));
  const pause = createYielder();
  const names = readNames(text, start);
  const records: unknown[] = [];
  let from = start;
  let cut = findCut(text, names, from + pieceLength);
  while (cut > from + pieceLength / 2) {
    await pause();
    const piece = parsePiece(text.slice(from, cut));
    if (piece) {
      records.push(...correct(piece));
      from = cut + 1;
    }
    cut = findCut(text, names, piece ? from + pieceLength : cut - 2);
  }
  await pause();
  const body = correct(JSON.parse(`${text.slice(0, start)}"${placeholder}",${text.slice(from)}`));
  const list = findPlaceholder(body) ?? [];
  for (const record of [...records, ...list.splice(0).slice(1)]) list.push(record);
  return body;
}
