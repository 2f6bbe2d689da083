import { type FieldKind, fieldKinds } from './field-kinds';
import { parseJson, parseLongJson } from './parse-json';

type Fields = Record<string, unknown>;

/**
 * Lists whose entries only count together: with a condition less, a promotion would apply to other
 * products.
 */
const wholeLists: readonly string[] = [
  'actions',
  'conditions',
  'fields',
  'productsCombinationData',
];

/** A value of the remote configuration, which can be anything. */
const setting = 'enable';

const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

function isOfKind(value: unknown, kind: FieldKind): boolean {
  if (typeof value === 'string') return kind !== 'list';
  if (Array.isArray(value)) return kind === 'list' || kind === 'text or list';
  return kind === 'translations' && isObject(value);
}

/** Makes a text of a number, and nothing of what some services send for an empty field. */
function correct(value: unknown, kind: FieldKind): unknown {
  if (value === false || (value === '' && kind === 'list')) return undefined;
  return typeof value === 'number' && kind !== 'list' ? String(value) : value;
}

function correctTranslations(texts: Fields): void {
  for (const language in texts) {
    if (typeof texts[language] === 'number') texts[language] = String(texts[language]);
  }
}

/** Checks the records of one list, and corrects what it can. Large catalogues need it fast. */
class RecordCheck {
  private usual: Map<string, boolean> | undefined;

  constructor(private readonly list: readonly unknown[]) {}

  isUsable(entry: unknown): boolean {
    if (Array.isArray(entry)) return removeFromList(entry);
    return !isObject(entry) || this.isRecordUsable(entry);
  }

  private isRecordUsable(record: Fields): boolean {
    for (const name in record) {
      const value = record[name];
      if (value === null) continue;
      const kind = fieldKinds.get(name);
      if (kind && !isOfKind(value, kind)) {
        record[name] = correct(value, kind);
        if (record[name] === value && this.isUsual(name, kind)) return false;
      } else if (isObject(value)) {
        if (kind === 'translations') correctTranslations(value);
        else if (!this.isPartUsable(value, name)) return false;
      }
    }
    return true;
  }

  private isPartUsable(part: Fields | unknown[], name: string): boolean {
    if (Array.isArray(part)) return removeFromList(part) || !wholeLists.includes(name);
    return name === setting || this.isRecordUsable(part);
  }

  /**
   * True if any record of the list has the declared type in this field. Otherwise the service uses
   * the name for something else, and the record isn't odd.
   */
  private isUsual(name: string, kind: FieldKind): boolean {
    this.usual ??= new Map();
    const isUsual =
      this.usual.get(name) ??
      this.list.some((entry) => isObject(entry) && isOfKind(entry[name], kind));
    this.usual.set(name, isUsual);
    return isUsual;
  }
}

/** Removes the odd records from a list. Returns whether there were none. */
function removeFromList(list: unknown[]): boolean {
  if (!isObject(list[0])) return true;
  const check = new RecordCheck(list);
  const usable = list.filter((entry) => check.isUsable(entry));
  if (usable.length === list.length) return true;
  list.splice(0, list.length, ...usable);
  return false;
}

/**
 * Removes a record from its list if one of its fields has another type than declared, and than in
 * the other records: a single one would break every screen that shows the list.
 */
export function removeOddRecords<Body>(body: Body): Body {
  if (Array.isArray(body)) removeFromList(body);
  else if (isObject(body)) Object.values(body).forEach(removeOddRecords);
  return body;
}

/**
 * Length of a response whose records aren't checked: a catalogue of thousands of products, which are
 * converted one by one later on, and left out if that fails.
 */
const maxCheckedLength = 1_000_000;

/** Parses a response without its odd records. */
export async function parseRecords(text: string): Promise<unknown> {
  return text.length > maxCheckedLength ? parseLongJson(text) : removeOddRecords(parseJson(text));
}
