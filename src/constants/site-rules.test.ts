import {
  getCountryPrefix,
  getIdWithSeperator,
  getStoreAddress,
  getStoreCompleteAddress,
  getTaxIdLength,
  getTimezone,
  getTranslationKey,
  isPhoneNumberStartWith0andLength10,
  isPhoneNumberStartWith9andLength10,
  validPhoneNumberErr,
} from './site-rules';
import { CountrySiteId } from './sites';

const {
  Brazil,
  DominicanRepublic,
  Egypt,
  MexicoWholesaler,
  NewZealand,
  Portugal,
  SaudiArabia,
  Spain,
} = CountrySiteId;

test("text keys start with the country's prefix if it has one", () => {
  expect(getTranslationKey(String(CountrySiteId.Turkey), 'home.title')).toBe('TR.home.title');
  expect(getCountryPrefix(SaudiArabia)).toBe('KSA');
  for (const site of [Spain, MexicoWholesaler, 999]) {
    expect(getTranslationKey(site, 'home.title')).toBe('home.title');
  }
});

test('a tax number can have no length limit', () => {
  const sites = [Brazil, Portugal, DominicanRepublic, NewZealand];
  expect(sites.map(getTaxIdLength)).toEqual([14, 9, null, 50]);
});

test('the platform supports the time zones of all cut-off times', () => {
  for (const site of Object.values(CountrySiteId)) {
    expect(() => new Intl.DateTimeFormat('en', { timeZone: getTimezone(site) })).not.toThrow();
  }
});

test('addresses leave out empty parts, and the city in some countries', () => {
  const address = { addressLine1: '18 Harbour Street', addressLine2: ' ', city: 'Auckland' };
  expect(getStoreAddress('1010', address, NewZealand)).toBe('18 Harbour Street, Auckland, 1010');
  expect(getStoreAddress(1010, address, NewZealand)).toBe('18 Harbour Street, Auckland, 1010');
  expect(getStoreAddress('1010', address, String(Egypt))).toBe('18 Harbour Street');
  expect(getStoreAddress('1010', undefined, NewZealand)).toBe('1010');
  expect(getStoreAddress('', { addressLine1: ' 7  Nile Street ' }, Egypt, true)).toBe(
    'Street Nile 7',
  );
  const twoLines = { ...address, addressLine2: 'Floor 2' };
  expect(getStoreCompleteAddress('1010', twoLines, Egypt)).toBe('18 Harbour Street');
});

test("a store's number is added to its address only once", () => {
  expect(getIdWithSeperator('500120', '18 Harbour Street', true)).toBe(', 500120');
  expect(getIdWithSeperator('500120', '18 Harbour Street', true, false, ' • ')).toBe(' • 500120');
  expect(getIdWithSeperator('500120', '18 Harbour Street', true, true)).toBe('');
  expect(getIdWithSeperator('500120', '18 Harbour Street', false)).toBe('');
  expect(getIdWithSeperator('500120', ' ', true)).toBe('500120');
});

test.each([
  ['', undefined],
  ['9123456789', undefined],
  ['0123456789', validPhoneNumberErr.numberNotStartWith9Err],
  ['912345', validPhoneNumberErr.numberLenghtIsNot10Err],
  [
    '91234567a9',
    validPhoneNumberErr.numberNotStartWith9Err + validPhoneNumberErr.numberLenghtIsNot10Err,
  ],
])('the phone number "%s" that should begin with 9', (value, error) => {
  expect(isPhoneNumberStartWith9andLength10(value).error).toBe(error);
});

test('other countries require a 0 at the start', () => {
  expect(isPhoneNumberStartWith0andLength10('0123456789')).toEqual({});
  expect(isPhoneNumberStartWith0andLength10('9123456789').error).toBe(
    validPhoneNumberErr.numberNotStartWith0Err,
  );
});
