import { decodeCharacters } from '#/constants';

const htmlTag = /<\/?[a-z][^>]*>/i;
const htmlTags = new RegExp(htmlTag, 'gi');
const characterReference = /&(#\d+|#x[\da-f]+|[a-z]+);/i;

/** Fills the placeholders "{name}" of a translated text. Those without a value are removed. */
export function getMessageFromTemplate(
  template: string | null | undefined,
  values: Readonly<Record<string, string | number | null | undefined>>,
): string {
  return (template ?? '').replace(/\{(\w+)\}/g, (_placeholder, name: string) =>
    String(values[name] ?? ''),
  );
}

/** Replaces spaces with non-breaking ones, so that a text such as "330 ml x 24" isn't wrapped. */
export const keepOnOneLine = (text: string) => text.replaceAll(' ', '\u00a0');

/** Returns the locale for upper and lower case: in Turkish the capital of "i" is "İ". */
const getCaseLocale = (languageCode?: string) => languageCode?.split('_')[0] || 'en';

export const toCapitals = (text: string, languageCode?: string): string =>
  text.toLocaleUpperCase(getCaseLocale(languageCode));

export const toSmallLetters = (text: string, languageCode?: string): string =>
  text.toLocaleLowerCase(getCaseLocale(languageCode));

/** Makes the first letter of every word a capital and leaves the others as they are. */
export function Capitalize(text?: string | null, languageCode?: string): string {
  const locale = getCaseLocale(languageCode);
  return (text ?? '').replace(/(^|\s)\p{Ll}/gu, (start) => start.toLocaleUpperCase(locale));
}

/** Capitalizes the first letter of a text that starts with one, and leaves the others unchanged. */
export const capitalizeFirst = (text?: string | null, languageCode?: string): string =>
  (text ?? '').replace(/^\p{Ll}/u, (start) => start.toLocaleUpperCase(getCaseLocale(languageCode)));

export function toTitleCase(text?: string | null, languageCode?: string): string {
  return Capitalize(toSmallLetters(text ?? '', languageCode), languageCode);
}

/** The text with at most `length` characters; what was cut off shows as an ellipsis. */
export function truncateText(text: string, length: number): string {
  return text.length > length ? `${text.slice(0, length - 1)}…` : text;
}

/** Masks all characters except the last ones. */
export function maskCharacter(text: string, mask: string, visibleCount: number): string {
  const hiddenCount = Math.max(text.length - visibleCount, 0);
  return mask.repeat(hiddenCount) + text.slice(hiddenCount);
}

/** A name from a server as one line of plain text. */
export function sanitizeDisplayValue(value?: string | null): string {
  return (value ?? '').replace(htmlTags, ' ').replace(/\s+/g, ' ').trim();
}

/** Not used by the app. */
export function isHtmlContent(text?: string | null): boolean {
  return Boolean(text) && (htmlTag.test(text ?? '') || characterReference.test(text ?? ''));
}

/** Escapes a text so that HTML doesn't interpret it as markup. */
export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** The text without accents, so that a search for "cafe" finds "café". */
export function normalizeText(text: string): string {
  return text.normalize('NFD').replace(/\p{Diacritic}/gu, '');
}

/** Returns the text of an HTML string. */
export function stripHtmlTags(html?: string | null): string {
  const text = (html ?? '').replace(/\s+/g, ' ').trim();
  return decodeCharacters(text.replace(/<[^>]*(>|$)/g, '').trim());
}

/** Like `stripHtmlTags`, but also removes `&nbsp;` at the ends. */
export function getTextValue(html?: string | null): string {
  return stripHtmlTags(html).trim();
}
