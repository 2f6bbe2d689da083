import {
  getCreditDataValues,
  getCreditUsageDetails,
  getStatus,
  getToastType,
} from './credit-usage';
import {
  areArraysEqual,
  areTranslationsEqual,
  createPathSelector,
  getProgressPercentage,
  getTextValue,
  sanitizeDecimalInput,
} from './ui-helpers';

test.each([
  [1000, 850, '80%', '#ED8B00'],
  [1000, 1000, 'all', '#DA291C'],
  [1000, 100, null, undefined],
  [1000, 0, null, undefined],
])('limit %p with %p used warns of %p', (limit, used, creditUsed, fillColor) => {
  expect(getCreditUsageDetails(limit, used)).toMatchObject({ creditUsed });
  expect(getCreditUsageDetails(limit, used).fillColor).toBe(fillColor);
});

test.each([
  [{ limit: 200, used: 250 }, '100%', '0%'],
  [{ limit: 0, used: 0 }, '', ''],
  [null, '', ''],
  [{ limit: 200 }, '0%', '100%'],
])('percentages of %j', (credit, usedCredit, availableCredit) => {
  expect(getCreditDataValues(credit, String, true)).toEqual({ usedCredit, availableCredit });
});

test('ranges and the toasts about them', () => {
  expect([79, 80, 95, 100].map(getStatus)).toEqual(['normal', '80%', '90%', '90%']);
  expect([79, 80, 90, 'all', undefined].map(getToastType)).toEqual([
    '',
    'creditWarning',
    'error',
    'error',
    '',
  ]);
});

test.each([
  ['<p>Hello</p>\n<p>World</p>', 'Hello World'],
  ['&lt;b&gt; &#233;', '<b> é'],
  ['a <b', 'a'],
  [null, ''],
])('the words of %j', (html, text) => expect(getTextValue(html)).toBe(text));

test.each([
  ['1.2.3', '1.23'],
  ['1,5', '15'],
  ['abc', ''],
  ['7.', '7.'],
])('%s is the number %j', (typed, number) => expect(sanitizeDecimalInput(typed)).toBe(number));

test('percentages', () => {
  expect([
    getProgressPercentage(0, 5),
    getProgressPercentage(3, 1),
    getProgressPercentage(10, 12),
  ]).toEqual([0, 33, 100]);
});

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
