import { type FieldKind, fieldKinds, listedFieldKinds } from './field-kinds';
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

const isNumeric = (text: string) => Number.isFinite(Number(text || Number.NaN));

const textKinds: readonly FieldKind[] = ['text', 'text or list', 'translations'];
/** An odd number counts as missing and never costs its record. */
const numberKinds: readonly FieldKind[] = ['number', 'numeric text', 'number or list'];
const listKinds: readonly FieldKind[] = ['list', 'number or list', 'text or list'];

function isOfKind(value: unknown, kind: FieldKind): boolean {
  if (typeof value === 'string') {
    return kind === 'numeric text' ? isNumeric(value) : textKinds.includes(kind);
  }
  if (typeof value === 'number') return numberKinds.includes(kind);
  if (Array.isArray(value)) return listKinds.includes(kind);
  return kind === 'translations' && isObject(value);
}

/**
 * Makes a text of a number, and a number of its text. Any other value counts as missing, which every
 * screen can handle.
 */
function correct(value: unknown, kind: FieldKind): string | number | undefined {
  if (typeof value === 'number') return kind === 'list' ? undefined : String(value);
  const isNumber = numberKinds.includes(kind) && typeof value === 'string' && isNumeric(value);
  return isNumber ? Number(value) : undefined;
}

/** What some services send for an empty field. */
const isEmpty = (value: unknown) => value === false || value === '';

/** For translated texts that share their name with other fields. */
const isTranslation = ({ en }: Fields) => typeof en === 'string' || typeof en === 'number';

function correctTranslations(texts: Fields): void {
  for (const language in texts) {
    const value = texts[language];
    if (value !== null && typeof value !== 'string') texts[language] = correct(value, 'text');
  }
}

/**
 * Checks the records of a list, or one that is in no list, and corrects what it can. Large
 * catalogues need it fast.
 */
class RecordCheck {
  private usual: Map<string, boolean> | undefined;
  private readonly kinds: typeof fieldKinds;

  constructor(private readonly list?: readonly unknown[]) {
    this.kinds = list ? listedFieldKinds : fieldKinds;
  }

  isUsable(entry: unknown): boolean {
    if (Array.isArray(entry)) return removeFromList(entry);
    return !isObject(entry) || this.isRecordUsable(entry);
  }

  private isRecordUsable(record: Fields): boolean {
    let isUsable = true;
    for (const name in record) {
      if (record[name] !== null && !this.isFieldUsable(record, name)) isUsable = false;
    }
    return isUsable;
  }

  private isFieldUsable(record: Fields, name: string): boolean {
    const value = record[name];
    const kind = this.kinds.get(name);
    if (kind && !isOfKind(value, kind)) {
      record[name] = correct(value, kind);
      if (record[name] !== undefined || numberKinds.includes(kind) || isEmpty(value)) return true;
      return !wholeLists.includes(name) && !this.isUsual(name, kind);
    }
    if (!isObject(value)) return true;
    if (kind !== 'translations' && !isTranslation(value)) return this.isPartUsable(value, name);
    correctTranslations(value);
    return true;
  }

  private isPartUsable(part: Fields | unknown[], name: string): boolean {
    if (Array.isArray(part)) return removeFromList(part) || !wholeLists.includes(name);
    return name === setting || this.isRecordUsable(part);
  }

  /**
   * True if any record of the list has the declared type in this field. Otherwise the service has
   * changed the field, and all rows would be lost.
   */
  private isUsual(name: string, kind: FieldKind): boolean {
    if (!this.list) return false;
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
 * Corrects the fields of a response that have another type than declared: a single one would break
 * every screen that shows it. What can't be corrected costs the record, if others of its list are
 * sound, and otherwise the field.
 */
export function removeOddRecords<Body>(body: Body): Body {
  new RecordCheck().isUsable(body);
  return body;
}

/** Length of a response that would stop a slow phone for too long if it were parsed at once. */
const maxLengthAtOnce = 1_000_000;

/** Parses a response without its odd records. */
export async function parseRecords(text: string): Promise<unknown> {
  return text.length > maxLengthAtOnce
    ? parseLongJson(text, removeOddRecords)
    : removeOddRecords(parseJson(text));
}
