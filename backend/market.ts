import Decimal from 'decimal.js';
import { type CountryName, CountrySiteId } from '../src/constants';
import {
  type CurrencyFormat,
  GetFractionDigits,
  NumberToCurrency,
} from '../src/domain/pricing/currency';
import type { LocalisedText } from '../src/state/global/types';
import { getDefaultLanguageCode } from '../src/utils/sites';
import { speakSpanish } from './texts/es/spain';

/**
 * Currency, locale of its amounts, whether the symbol stands before them, and what one of the demo's
 * dollars is worth, in round numbers, so that "$10 off" is a round amount everywhere.
 */
const markets: Record<
  CountryName,
  [currency: string, locale: string, isSymbolFirst: boolean, rate: number]
> = {
  Argentina: ['ARS', 'es-AR', true, 800],
  Brazil: ['BRL', 'pt-BR', true, 3],
  Chile: ['CLP', 'es-CL', true, 500],
  Colombia: ['COP', 'es-CO', true, 2500],
  DominicanRepublic: ['DOP', 'es-DO', true, 40],
  Ecuador: ['USD', 'es-ec', true, 0.6],
  Egypt: ['EGP', 'ar-EG', false, 30],
  Mexico: ['MXN', 'es-MX', true, 10],
  MexicoWholesaler: ['MXN', 'es-MX', true, 10],
  NewZealand: ['NZD', 'en-NZ', true, 1],
  Peru: ['PEN', 'es-PE', true, 2],
  Poland: ['PLN', 'pl-PL', false, 2],
  Portugal: ['EUR', 'pt-PT', false, 0.6],
  Romania: ['RON', 'ro-RO', false, 3],
  Russia: ['RUB', 'ru-RU', false, 50],
  SaudiArabia: ['SAR', 'ar', false, 2],
  Spain: ['EUR', 'es-ES', false, 0.6],
  Thailand: ['THB', 'th-TH', true, 20],
  Turkey: ['TRY', 'tr-TR', false, 20],
};

export function getMarket(country: CountryName) {
  const [currency, locale, isSymbolFirst] = markets[country];
  // An order costs what its store reads, so some countries pay whole units.
  const { max: decimals } = GetFractionDigits(locale, currency, currency === 'SAR');
  return { currency, decimals, locale, isSymbolFirst };
}

/**
 * All amounts of the demo are written in dollars. Whoever sends, charges or compares one takes it from
 * here, in the money of the country. What costs something never costs nothing for want of small coins.
 */
export function toLocalMoney(country: CountryName, dollars: number): number {
  const { decimals } = getMarket(country);
  const [, , , rate] = markets[country];
  return new Decimal(dollars).times(rate).toDecimalPlaces(decimals, Decimal.ROUND_UP).toNumber();
}

/** An amount in the money of the country, as the app writes it. */
export function writeMoney(
  country: CountryName,
  amount: number,
  look: Partial<CurrencyFormat> = {},
): string {
  const { currency, locale, isSymbolFirst } = getMarket(country);
  return NumberToCurrency(amount, {
    currencyType: locale,
    currencyCode: currency,
    leading: isSymbolFirst,
    ...look,
  });
}

/** The demo's wording has its amounts in dollars: "$1,500", in Arabic "1,500$". */
const dollars = /\$(\d[\d,]*)|(\d[\d,]*)\$/g;

/** A text with its amounts in the country's currency. */
export function writeAmounts(country: CountryName, text: string, languageCode?: string): string {
  const { isSymbolFirst } = getMarket(country);
  return text.replace(dollars, (_, after?: string, before = '') => {
    const amount = toLocalMoney(country, Number((after ?? before).replaceAll(',', '')));
    return writeMoney(country, amount, {
      withZeroDecimal: Number.isInteger(amount),
      // In the new design's format there is no space behind a leading symbol.
      isNewDesignEnabled: isSymbolFirst,
      currentLanguageCode: languageCode,
    });
  });
}

/** English alone, or with the languages that the wording was translated to. */
export type Wording = string | { en: string; es?: string; ar?: string };

/**
 * A text in every language that the app can ask for in this country. The app takes no other language
 * in place of a missing one, so what is not translated is there in English.
 */
export function localise(country: CountryName, wording: Wording): LocalisedText {
  const known: Partial<LocalisedText> =
    typeof wording === 'string' ? { en: wording } : { ...wording };
  if (known.es) known.es = speakSpanish(country, known.es);
  const own = getDefaultLanguageCode(CountrySiteId[country]);
  const codes = new Set([own, 'en', 'es', 'ar']);
  return Object.fromEntries(
    [...codes].map((code) => {
      const text = known[code.slice(0, 2)];
      return [code, writeAmounts(country, text ?? known.en ?? '', text ? code : 'en')];
    }),
  );
}

/** Writes texts that have their Spanish and Arabic in a table, by the English wording. */
export const createWriter =
  (translations: Record<string, [es: string, ar: string]>) =>
  (country: CountryName, text: string): LocalisedText => {
    const [es, ar] = translations[text] ?? [];
    return localise(country, { en: text, es, ar });
  };
