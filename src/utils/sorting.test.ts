import { SortType } from '#/constants';
import { applySortBy, getSortedByDate, sortByRank } from './sorting';

const ids = (items: readonly { id: number }[]) => items.map(({ id }) => id).join('');

describe('products', () => {
  const products = [
    { id: 1, netPriceValue: 5, displayOrder: 3, details: { sizeId: 20 } },
    { id: 2, netPriceValue: 9, displayOrder: 1, details: { sizeId: 10 } },
    { id: 3, displayOrder: 2 },
    { id: 4, netPriceValue: 5, displayOrder: 2 },
  ];

  test.each([
    ['price', undefined, '2143'],
    ['Price', 'ASC', '3142'],
    ['size', 'asc', '3421'],
    ['relevance', 'asc', '2341'],
    ['name', 'asc', '1234'],
  ])('by %s, %s', (sort, sortType, expected) => {
    const sorted = applySortBy(products, { sortBy: { sort, sortType } });
    expect(ids(sorted)).toBe(expected);
    expect(sorted).not.toBe(products);
  });

  test('a basket line is sorted by its product, and without an order the list stays unchanged', () => {
    const lines = products.map((product) => ({ id: product.id, product }));
    expect(ids(applySortBy(lines, { sortBy: { sort: 'price' } }, 'product'))).toBe('2143');
    expect(applySortBy(products, {})).toBe(products);
  });
});

test('dates and ranks', () => {
  const items = [
    { id: 1, date: '2026-01-01', displayRank: 2 },
    { id: 2 },
    { id: 3, date: '2026-03-01', displayRank: 1 },
    { id: 4, date: '2026-02-01', displayRank: 2 },
  ];
  expect(ids(getSortedByDate(items, 'date', SortType.ZTOA))).toBe('3412');
  expect(ids(getSortedByDate(items, 'date', SortType.ATOZ))).toBe('1432');
  expect(ids(sortByRank(items))).toBe('3142');
});
