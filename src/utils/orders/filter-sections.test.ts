import { CountrySiteId } from '#/constants';
import { applyDefaultFilter, clearFilterArray, getFilterTypeObj } from './filter-sections';

const rows = (selected?: string) =>
  ['a', 'b', 'c'].map((filterType) => ({
    title: filterType,
    filterType,
    isSelected: filterType === selected,
  }));

test.each([
  ['a', 'c', 'c'],
  ['a', 'a', 'a'],
  ['a', 'none', undefined],
  [undefined, 'b', 'b'],
])('with %s selected, %s changes the selection to %s', (before, value, after) => {
  const list = rows(before);
  expect(applyDefaultFilter(list, value)).toEqual(rows(after));
  expect(list).toEqual(rows(before));
});

test('clearing also resets a month without a selected row', () => {
  const month = { title: 'May', monthIsSelected: true };
  expect(clearFilterArray([month])).toEqual([{ title: 'May', monthIsSelected: false }]);
  expect(clearFilterArray(rows('b'))).toEqual(rows());
});

test.each([
  ['NewZealand', {}, 'radio', 0, ['ZOR', 'OFFLINE']],
  [
    'NewZealand',
    { OrderHistory_Filter_ReturnOrders: true },
    'checkbox',
    0,
    ['ZOR', 'OFFLINE', 'return'],
  ],
  ['Chile', {}, 'checkbox', -1, ['ZOR', 'OFFLINE']],
  ['Russia', {}, 'checkbox', 0, ['snack', 'beverage']],
] as const)('the order history of %s with %j', (country, featureFlags, type, selected, choices) => {
  const section = getFilterTypeObj({
    siteId: String(CountrySiteId[country]),
    translate: {},
    featureFlags,
    isNewDesignEnabled: false,
  });
  expect(section).toMatchObject({ type, selected, chipCloseIcon: type === 'checkbox' });
  expect(section.list.map(({ filterType }) => filterType)).toEqual(choices);
});
