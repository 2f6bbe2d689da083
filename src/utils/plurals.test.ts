import { getPluralForm, pluralize } from './plurals';

test.each(['ar', 'en', 'es', 'pl', 'pt-PT', 'ro', 'ru', 'tr'])(
  'the forms of numbers in %s are those of the platform',
  (locale) => {
    const platform = new Intl.PluralRules(locale);
    const numbers = Array.from({ length: 1200 }, (_, index) => index);
    const code = locale.replace('-', '_');
    expect(numbers.filter((n) => getPluralForm(n, code) !== platform.select(n))).toEqual([]);
  },
);

test.each([
  ['en', [1], [0, 2, 21, 1.5]],
  ['pl_PL', [1], [0, 2, 22, 102]],
  ['ru_RU', [1, 21, 101], [0, 2, 11, 111]],
  ['ar_SA', [0, 1, 11, 24, 100], [2, 3, 10, 103]],
  ['', [1], [0, 2]],
])('singular or plural in %p', (language, singular, plural) => {
  const choose = (count: number) => pluralize(count, language, 'one', 'many');
  expect(new Set(singular.map(choose))).toEqual(new Set(['one']));
  expect(new Set(plural.map(choose))).toEqual(new Set(['many']));
});
