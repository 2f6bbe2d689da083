import { CountryIdentifier, CountrySiteId } from '#/constants';
import { getUid, queryFeatureFlag } from './remote-configuration';
import { getCountryIdentifier, getPaymentType, showContractualDiscount } from './sites';

test('countries are found by a number or a string', () => {
  expect(getCountryIdentifier(String(CountrySiteId.Poland))).toBe(CountryIdentifier.Poland);
  expect(getCountryIdentifier(999)).toBe(CountryIdentifier.Columbia);
  expect(getCountryIdentifier(CountrySiteId.Colombia, true)).toBe('Colombia');
  expect(showContractualDiscount(String(CountrySiteId.Turkey))).toBe(true);
  expect(showContractualDiscount(CountrySiteId.Thailand)).toBe(false);
});

test('only Poland renames payment methods', () => {
  expect(getPaymentType('Cash', CountrySiteId.Poland)).toBe('NT00');
  expect(getPaymentType('Cash', CountrySiteId.Spain)).toBe('Cash');
});

test('a remote configuration value is returned unchanged, and invalid entries are skipped', () => {
  const uid = getUid('Spain', 'Config_Product_Version');
  const list = [
    { enable: 'x' },
    { uid: 7, enable: 'x' },
    { uid: ` ${uid.toUpperCase()} `, enable: 'false' },
  ];
  const state = { global: { featureFlags: list as { uid: string; enable: unknown }[] } };
  const query = { state, countryIdentifier: 'Spain' };
  expect(queryFeatureFlag({ ...query, featureFlag: 'Config_Product_Version' })).toBe('false');
  expect(queryFeatureFlag({ ...query, featureFlag: 'Other', defaultValue: 3 })).toBe(3);
  expect(queryFeatureFlag({ ...query, state: undefined, featureFlag: 'Other' })).toBe(false);
});
