import { environment } from '#/api/environment';
import { toLatinDigits } from '#/utils/numbers';
import { findWholeNumber, mayHavePrefix, toNationalNumber } from './phone-numbers';

/** What people type and paste although it is no part of such a text. */
const surplus = {
  // Blanks, and the invisible marks that come along with what is copied from a page.
  word: /[\s\u200B\u200E\u200F\u202A-\u202E\u2066-\u2069\uFEFF]/g,
  digits: /\D/g,
  alphanumeric: /[^\p{L}\p{N}]/gu,
  hyphenated: /[^\p{L}\p{N}-]/gu,
};

/**
 * What a field holds. `text` is any text, without the blanks around it, `exact` one with them, as an
 * old password may have. `userName` is a phone number or an e-mail address, `word` whatever else has no
 * blanks, `hyphenated` a number whose hyphens count.
 */
export type FieldContent = 'text' | 'exact' | 'phone' | 'userName' | keyof typeof surplus;

/** A plus, and the most digits that a phone number has anywhere. */
const maxPhoneLength = 16;

function clean(typed: string, content: Exclude<FieldContent, 'text' | 'exact'>): string {
  const word = typed.replace(surplus.word, '');
  if (content === 'word') return word;
  if (content === 'userName') return findWholeNumber(word, environment.API_SITE_ID) ?? word;
  const text = toLatinDigits(typed).replace(/\p{Pd}/gu, '-');
  return content === 'phone'
    ? toNationalNumber(text, environment.API_SITE_ID)
    : text.replace(surplus[content], '');
}

/** Whether one character more was typed, at any place. */
function isTypedInto(held: string, text: string): boolean {
  const place = [...text].findIndex((character, index) => character !== held[index]);
  return text.slice(0, place) + text.slice(place + 1) === held;
}

interface Field {
  content: FieldContent;
  /** The text before the change. */
  held: string;
  /** The most characters that count. */
  length?: number | null;
}

/** Reads what a field shows after the user has typed or pasted something. */
export function readTyped(typed: string, { content, held, length }: Field): string {
  if (content === 'exact') return typed;
  if (content === 'text') return typed.trim();
  const text = clean(typed, content);
  const isUnfinished = content === 'phone' && mayHavePrefix(text, environment.API_SITE_ID);
  const limit = isUnfinished ? maxPhoneLength : (length ?? Number.POSITIVE_INFINITY);
  if (text.length <= limit) return text;
  // What is typed into the middle of a full field would push out its end.
  return isTypedInto(held, text) ? held : text.slice(0, limit);
}
