import { getTranslationKey, type SiteId } from '#/constants';
import type { LocalisedText, TranslationTable } from '#/types/common';
import { getLanguageWithFallback } from '#/utils/languages';

export interface LookupRequest {
  currentLanguage?: string;
  allTransData?: TranslationTable;
  /** The text key. */
  placeHolder?: string;
  site_id?: SiteId;
  /** Suffix of the key of a variant, such as a payment provider's error code. */
  endsWith?: string;
  /** Returns the key of a missing text instead of an empty string. */
  isDev?: boolean;
}

/**
 * Returns the text of a key: first the site's own variant, then its own text, then the common one.
 * If the first match has no text in this language, no other language is used.
 */
export function getTranslationValue({
  currentLanguage = 'en',
  allTransData = {},
  placeHolder = '',
  site_id = -1,
  endsWith = '',
  isDev = false,
}: LookupRequest): string {
  const siteKey = getTranslationKey(site_id, placeHolder);
  const entry =
    allTransData[`${siteKey}.${endsWith}`] ?? allTransData[siteKey] ?? allTransData[placeHolder];
  if (entry) return getLanguageWithFallback(entry, currentLanguage) ?? '';
  return isDev ? `Missing translation [site_id: ${site_id}, key: ${placeHolder}]` : '';
}

/** Returns the site's own texts for a key, in all languages. */
export function getTranslationObject(
  table: TranslationTable,
  key: string,
  siteId: SiteId,
): LocalisedText | undefined {
  return table[getTranslationKey(siteId, key)];
}
