import { pluralize } from './plurals';

test.each([
  ['en', [1], [0, 2, 21, 1.5]],
  ['ar_SA', [0, 1, 11, 24, 100], [2, 3, 10]],
])('singular or plural in %p', (language, singular, plural) => {
  const choose = (count: number) => pluralize(count, language, 'one', 'many');
  expect(new Set(singular.map(choose))).toEqual(new Set(['one']));
  expect(new Set(plural.map(choose))).toEqual(new Set(['many']));
});
