import { type CountryName, CountrySiteId } from '../src/constants';
import { GetFractionDigits, NumberToCurrency } from '../src/domain/pricing/currency';
import type { LocalisedText } from '../src/state/global/types';
import { getDefaultLanguageCode } from '../src/utils/sites';

/** Currency, locale of its amounts, and whether the symbol stands before them. */
const markets: Record<CountryName, [currency: string, locale: string, isSymbolFirst: boolean]> = {
  Argentina: ['ARS', 'es-AR', true],
  Brazil: ['BRL', 'pt-BR', true],
  Chile: ['CLP', 'es-CL', true],
  Colombia: ['COP', 'es-CO', true],
  DominicanRepublic: ['DOP', 'es-DO', true],
  Ecuador: ['USD', 'es-ec', true],
  Egypt: ['EGP', 'ar-EG', false],
  Mexico: ['MXN', 'es-MX', true],
  MexicoWholesaler: ['MXN', 'es-MX', true],
  NewZealand: ['NZD', 'en-NZ', true],
  Peru: ['PEN', 'es-PE', true],
  Poland: ['PLN', 'pl-PL', false],
  Portugal: ['EUR', 'pt-PT', false],
  Romania: ['RON', 'ro-RO', false],
  Russia: ['RUB', 'ru-RU', false],
  SaudiArabia: ['SAR', 'ar', false],
  Spain: ['EUR', 'es-ES', false],
  Thailand: ['THB', 'th-TH', true],
  Turkey: ['TRY', 'tr-TR', false],
};

export function getMarket(country: CountryName) {
  const [currency, locale, isSymbolFirst] = markets[country];
  // An order costs what its store reads, so some countries pay whole units.
  const { max: decimals } = GetFractionDigits(locale, currency, currency === 'SAR');
  return { currency, decimals, locale, isSymbolFirst };
}

/** The demo's wording has its amounts in dollars: "$1,500", in Arabic "1,500$". */
const dollars = /\$(\d[\d,]*)|(\d[\d,]*)\$/g;

/** A text with its amounts in the country's currency. */
export function writeAmounts(country: CountryName, text: string, languageCode?: string): string {
  const { currency, locale, isSymbolFirst } = getMarket(country);
  return text.replace(dollars, (_, after?: string, before = '') =>
    NumberToCurrency((after ?? before).replaceAll(',', ''), {
      currencyType: locale,
      currencyCode: currency,
      leading: isSymbolFirst,
      withZeroDecimal: true,
      // It leaves no space behind a leading symbol.
      isNewDesignEnabled: isSymbolFirst,
      currentLanguageCode: languageCode,
    }),
  );
}

/** English alone, or with the languages that the wording was translated to. */
export type Wording = string | { en: string; es?: string; ar?: string };

/**
 * A text in every language that the app can ask for in this country. The app takes no other language
 * in place of a missing one, so what is not translated is there in English.
 */
export function localise(country: CountryName, wording: Wording): LocalisedText {
  const known: Partial<LocalisedText> = typeof wording === 'string' ? { en: wording } : wording;
  const own = getDefaultLanguageCode(CountrySiteId[country]);
  const codes = new Set([own, 'en', 'es', 'ar']);
  return Object.fromEntries(
    [...codes].map((code) => {
      const text = known[code.slice(0, 2)];
      return [code, writeAmounts(country, text ?? known.en ?? '', text ? code : 'en')];
    }),
  );
}

/** The language of pages that open outside the app, which can't say what its user has chosen. */
export function getPageLanguage(country: CountryName): 'en' | 'es' | 'ar' {
  const own = getDefaultLanguageCode(CountrySiteId[country]);
  return (['es', 'ar'] as const).find((code) => own.startsWith(code)) ?? 'en';
}

/** Writes texts that have their Spanish and Arabic in a table, by the English wording. */
export const createWriter =
  (translations: Record<string, [es: string, ar: string]>) =>
  (country: CountryName, text: string): LocalisedText => {
    const [es, ar] = translations[text] ?? [];
    return localise(country, { en: text, es, ar });
  };
