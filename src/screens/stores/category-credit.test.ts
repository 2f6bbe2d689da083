import { getCreditInfoForCategories, getRangeConfiguration, getUsedShare } from './category-credit';

test.each([
  [1000, 795, 80, true],
  [1000, 794, 79, false],
  [1000, 996, 100, true],
  [1000, 1200, 100, true],
  [1000, -5, 0, false],
  [0, 0, 0, false],
])('of %d, %d used are %d percent', (limit, used, share, isWarned) => {
  expect(getUsedShare(limit, used)).toBe(share);
  expect(getRangeConfiguration(share).getBannerMessage !== undefined).toBe(isWarned);
});

test('a category shows the credit of its own route, and none without one', () => {
  const credit = (routeTypeId: string, creditUsedAmount: number) => ({
    routeTypeId,
    creditUsedAmount,
    creditLimitAmount: 100,
  });
  const categories = [
    { routeTypeId: '2', title: { en: 'Drinks' } },
    { routeTypeId: '3', title: { en: 'Ice' } },
    { routeTypeId: 1, title: { en: 'Snacks' } },
  ];
  const shown = getCreditInfoForCategories([credit('1', 10), credit('2', 20)], categories, 'en');
  expect(shown.map(({ categoryName, usedAmount }) => [categoryName, usedAmount])).toEqual([
    ['Drinks', 20],
    ['Snacks', 10],
  ]);
});
