import { getTranslationKey, type SiteId } from '#/constants';
import type { LocalisedText, TranslationTable } from '#/state/global/types';

export interface LookupRequest {
  currentLanguage?: string;
  allTransData?: TranslationTable;
  /** The key to resolve. */
  placeHolder?: string;
  site_id?: SiteId;
  /** Picks a variant of the text, such as the one for a payment provider's error code. */
  endsWith?: string;
  /** Names missing texts instead of hiding them. */
  isDev?: boolean;
}

/**
 * The text of a key: the site's own variant first, then its own wording, then the common one. The
 * first entry found decides, also when it lacks the language: no other language is shown.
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
  if (entry) return entry[currentLanguage] ?? '';
  return isDev ? `Missing translation [site_id: ${site_id}, key: ${placeHolder}]` : '';
}

/** The site's own entry of a key, in all languages. */
export function getTranslationObject(
  table: TranslationTable,
  key: string,
  siteId: SiteId,
): LocalisedText | undefined {
  return table[getTranslationKey(siteId, key)];
}
