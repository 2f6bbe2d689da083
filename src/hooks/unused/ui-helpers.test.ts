import {
  areArraysEqual,
  areTranslationsEqual,
  createPathSelector,
  sanitizeDecimalInput,
} from './ui-helpers';

test.each([
  ['1.2.3', '1.23'],
  ['1,5', '15'],
  ['abc', ''],
  ['7.', '7.'],
])('%s is the number %j', (typed, number) => expect(sanitizeDecimalInput(typed)).toBe(number));

test('values that would be rendered identically are equal', () => {
  const row = { id: 1, title: 'a' };
  expect(areArraysEqual([row], [{ ...row }])).toBe(true);
  expect(areArraysEqual([null], [undefined])).toBe(true);
  expect(areArraysEqual([null], [row])).toBe(false);
  expect(areArraysEqual(undefined, undefined)).toBe(false);
  expect(areTranslationsEqual({ a: 'x' }, { a: 'x' })).toBe(true);
  expect(areTranslationsEqual({ a: 'x' }, { b: 'x' })).toBe(false);
});

test('an invalid path returns undefined', () => {
  const read = createPathSelector('store.currentStore.storeId');
  expect(read({})).toBeUndefined();
  expect(read({ store: { currentStore: { storeId: 'S1' } } })).toBe('S1');
});
