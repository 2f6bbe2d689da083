import { CountrySiteId } from './sites';
import {
  addFeatureForCountry,
  keysForFeatureAddition,
  keysForFeatureRemoval,
  removeFeatureFromCountry,
} from './switches';

const { Mexico, NewZealand, Spain } = CountrySiteId;
const { isPlaceOrderCountryFeatureInternal, isPlaceOrderCountryFeatureExternal } =
  keysForFeatureAddition;

test('a site is found by number and by text, an unknown switch is off', () => {
  expect(removeFeatureFromCountry(keysForFeatureRemoval.hideCopyright, String(Mexico))).toBe(true);
  expect(removeFeatureFromCountry(keysForFeatureRemoval.hideCopyright, NewZealand)).toBe(false);
  expect(removeFeatureFromCountry('toString', Mexico)).toBe(false);
  expect(addFeatureForCountry('toString', Mexico)).toBe(false);
});

test.each([
  [isPlaceOrderCountryFeatureInternal, Spain, [false, true, false, true]],
  [isPlaceOrderCountryFeatureInternal, Mexico, [false, false, false, true]],
  [isPlaceOrderCountryFeatureInternal, NewZealand, [false, false, false, false]],
  [isPlaceOrderCountryFeatureExternal, Spain, [true, true, true, true]],
  [isPlaceOrderCountryFeatureExternal, String(Mexico), [false, false, false, true]],
])('%s of site %s hangs on two flags', (key, site, expected) => {
  const flags = [
    [false, false],
    [false, true],
    [true, false],
    [true, true],
  ];
  expect(flags.map(([a, b]) => addFeatureForCountry(key, site, a, b))).toEqual(expected);
});
