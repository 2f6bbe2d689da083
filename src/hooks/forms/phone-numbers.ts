import { type CountryName, getCountryName, type SiteId } from '#/constants';

interface Prefix {
  /** Pattern of the country code, including digits that are only dialled from abroad. */
  code: string;
  /** The fewest digits of a mobile number behind the code. */
  digits: number;
  /** Digit that replaces the country code for calls within the country. */
  trunk?: '0';
  /**
   * Area code with the digits that callers within the country dial before a mobile number: "011 15
   * 2345 6789" is +54 9 11 2345 6789.
   */
  mobileCode?: RegExp;
  /** Users type numbers with or without a zero before them, and accounts of either form exist. */
  isZeroOptional?: true;
}

// A mobile number never starts with 0 after the country code, in Mexico never with 1, in Argentina
// never with 9.
// Mexican letterheads still have 01, 044 and 045, which callers within the country dialled until 2019.
const mexico: Prefix = { code: '(?:521?|01|04[45])(?=[2-9])', digits: 10 };

const prefixes: Record<CountryName, Prefix> = {
  Argentina: {
    code: '549?(?=[1-8])',
    digits: 10,
    mobileCode: /^(0?(?:11|[23]\d{2,3}))15/,
    isZeroOptional: true,
  },
  // Callers within Brazil dial 0 before an area code, in Colombia 03 before a mobile number.
  Brazil: { code: '(?:55|0)', digits: 11 },
  Chile: { code: '56', digits: 9 },
  Colombia: { code: '(?:57|03)', digits: 10 },
  DominicanRepublic: { code: '1', digits: 10 },
  Ecuador: { code: '593', digits: 9, trunk: '0', isZeroOptional: true },
  Egypt: { code: '20', digits: 10, trunk: '0', isZeroOptional: true },
  Mexico: mexico,
  MexicoWholesaler: mexico,
  NewZealand: { code: '64', digits: 8, trunk: '0', isZeroOptional: true },
  Peru: { code: '51', digits: 9 },
  Poland: { code: '48', digits: 9 },
  Portugal: { code: '351', digits: 9 },
  Romania: { code: '40', digits: 9, trunk: '0' },
  // Callers within Russia dial 8 first.
  Russia: { code: '[78]', digits: 10 },
  SaudiArabia: { code: '966', digits: 9, trunk: '0', isZeroOptional: true },
  Spain: { code: '34', digits: 9 },
  Thailand: { code: '66', digits: 9, trunk: '0' },
  Turkey: { code: '90', digits: 10, trunk: '0', isZeroOptional: true },
};

const getPrefix = (siteId: SiteId): Prefix => prefixes[getCountryName(siteId) ?? 'NewZealand'];

/**
 * Returns a phone number as it is dialled within its own country: "+64 21 222 3334" is 0212223334
 * in New Zealand. Numbers of other countries keep their plus, so forms reject them.
 * Without a plus, the digits of the country code may also be the start of a national number, such
 * as 48 in Poland and 55 in Brazil. They are only removed if a complete number follows.
 */
export function toNationalNumber(text: string, siteId: SiteId): string {
  const { code, digits, trunk = '', mobileCode } = getPrefix(siteId);
  const number = text
    .replace(/[^\d+]/g, '')
    .replace(/(?!^)\+/g, '')
    .replace(new RegExp(`^(?:\\+|00)${code}0?(?=[1-9])`), trunk)
    .replace(new RegExp(`^${code}0?(?=[1-9]\\d{${digits - 1}})`), trunk);
  const isMobile = mobileCode && number.replace(/^0/, '').length === digits + 2;
  return isMobile ? number.replace(mobileCode, '$1') : number;
}

/** Returns the other form in which the account of this phone number may exist, if there is one. */
export function getOtherForm(number: string, siteId: SiteId): string | undefined {
  if (!number || !getPrefix(siteId).isZeroOptional) return undefined;
  return number.startsWith('0') ? number.slice(1) : `0${number}`;
}

/** Returns true if a number that is being typed may still turn out to start with a prefix. */
export function mayHavePrefix(number: string, siteId: SiteId): boolean {
  const { code, mobileCode } = getPrefix(siteId);
  return new RegExp(`^(?:\\+|00|${code})`).test(number) || mobileCode?.test(number) === true;
}

/**
 * Returns the phone number if the text is a complete one; it must not contain blanks. E-mail
 * addresses may start with digits too.
 */
export function findWholeNumber(text: string, siteId: SiteId): string | undefined {
  const { digits, trunk = '' } = getPrefix(siteId);
  const number = toNationalNumber(text, siteId);
  const isWhole = /^[+(]?\d[\d().-]*\d$/.test(text) && number.length === trunk.length + digits;
  return isWhole ? number : undefined;
}
