import { CountrySiteId } from '#/constants';
import { buildConfig } from '#/platform/build-config';
import { getDefaultLanguageCode, type LanguageName } from '#/utils/sites';
import { type FlagImage, flagImages } from './flags';

export interface Language {
  siteId: number;
  /** Code of the language in texts, content and multilingual responses. */
  languageCode: string;
  /** The language's own name. */
  displayName: string;
  /** Text key of the language's name, which the pickers show below `displayName`. */
  displaySubName: string;
  image: FlagImage;
}

/** Flags are used where the language code names no country. */
const names: Record<LanguageName, [displayName: string, displaySubName: string, flag: string]> = {
  ar: ['العربية', 'language.arabic', 'SA'],
  en: ['English', 'language.english', 'GB'],
  es: ['Español', 'language.spanish', 'ES'],
  pl: ['Polski', 'language.polish', 'PL'],
  pt: ['Português', 'language.portuguese', 'PT'],
  ro: ['Română', 'language.romanian', 'RO'],
  ru: ['Русский', 'language.russian', 'RU'],
  th: ['ไทย', 'language.thai', 'TH'],
  tr: ['Türkçe', 'language.turkish', 'TR'],
};

/** Beside a site's own language and English. */
const furtherLanguages: Record<number, LanguageName[]> = {
  [CountrySiteId.NewZealand]: ['es', 'ar'],
};

function describeLanguage(siteId: number, languageCode: string): Language {
  const [language, country] = languageCode.split('_');
  const [displayName, displaySubName, flag] = names[language as LanguageName];
  return {
    siteId,
    languageCode,
    displayName,
    displaySubName,
    image: flagImages[country ?? flag]!,
  };
}

export const languages: readonly Language[] = Object.values(CountrySiteId).flatMap((siteId) => {
  const codes = [getDefaultLanguageCode(siteId), 'en', ...(furtherLanguages[siteId] ?? [])];
  return [...new Set(codes)].map((code) => describeLanguage(siteId, code));
});

const { API_SITE_ID } = buildConfig;

export const defaultLanguageCode = getDefaultLanguageCode(API_SITE_ID);
/** Languages of this build's site; only these can become current. */
export const siteLanguages = languages.filter(({ siteId }) => siteId === Number(API_SITE_ID));

export function findSiteLanguage(code: string | undefined): Language | undefined {
  return siteLanguages.find(({ languageCode }) => languageCode === code);
}
