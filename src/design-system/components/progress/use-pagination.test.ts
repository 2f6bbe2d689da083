import { usePagination } from './use-pagination';

test.each([
  [0, 1, []],
  [5, 5, [1, 2, 3, 4, 5]],
  [6, 3, [1, 2, 3, '...', 6]],
  [12, 4, [1, '...', 4, '...', 12]],
  [12, 10, [1, '...', 10, 11, 12]],
])('of %i pages, on page %i', (pageCount, currentPage, entries) => {
  expect(usePagination({ pageCount, currentPage })).toEqual(entries);
});
