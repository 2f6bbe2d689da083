import type { LanguageName } from './sites';

type PluralForm = 'zero' | 'one' | 'two' | 'few' | 'many' | 'other';

const isWithin = (count: number, first: number, last: number) => count >= first && count <= last;

const oneOrOther = (count: number): PluralForm => (count === 1 ? 'one' : 'other');

/** True for 2 to 4, 22 to 24 etc., but not for 12 to 14. */
const isSlavicFew = (count: number) => isWithin(count % 10, 2, 4) && !isWithin(count % 100, 12, 14);

/** The rules of `Intl.PluralRules` for whole numbers. The script engine of phones lacks it. */
const rules: Record<LanguageName, (count: number) => PluralForm> = {
  ar: (count) => {
    if (count <= 2) return (['zero', 'one', 'two'] as const)[count] ?? 'other';
    if (isWithin(count % 100, 3, 10)) return 'few';
    return count % 100 > 10 ? 'many' : 'other';
  },
  en: oneOrOther,
  es: oneOrOther,
  pl: (count) => (count === 1 ? 'one' : isSlavicFew(count) ? 'few' : 'many'),
  pt: oneOrOther,
  ro: (count) => {
    if (count === 1) return 'one';
    return count === 0 || isWithin(count % 100, 1, 19) ? 'few' : 'other';
  },
  ru: (count) => {
    if (count % 10 === 1 && count % 100 !== 11) return 'one';
    return isSlavicFew(count) ? 'few' : 'many';
  },
  // Thai words have one form, but some texts are in English.
  th: oneOrOther,
  tr: oneOrOther,
};

const getLanguage = (languageCode: string) => languageCode.split('_')[0] as LanguageName;

/** Returns the grammatical form of a word that follows the number. */
export function getPluralForm(count: number, languageCode: string): PluralForm {
  const getForm = rules[getLanguage(languageCode)] ?? oneOrOther;
  return Number.isInteger(count) ? getForm(Math.abs(count)) : 'other';
}

/**
 * Returns the one of two words that follows the number. In Arabic that is the singular after 11 and
 * more: "3 products", but "12 product".
 */
export function pluralize(
  count: number,
  languageCode: string,
  singular: string,
  plural: string,
): string {
  const form = getPluralForm(count, languageCode);
  const isSingular =
    getLanguage(languageCode) === 'ar' ? form !== 'two' && form !== 'few' : form === 'one';
  return isSingular ? singular : plural;
}
