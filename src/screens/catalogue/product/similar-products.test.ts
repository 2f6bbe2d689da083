import { pickSimilar } from './SimilarProducts';

test('similar products are of the same kind and not in the basket', () => {
  const found = [
    { id: 1, subCategory: 'Chips' },
    { id: 2, subCategory: { subCategoryId: 's1', subCategoryName: { en: 'Chips' } } },
    { id: 3, subCategory: { en: 'Chips' } },
    { id: 4, subCategory: 'Water' },
    { id: 5, subCategory: null },
  ];
  const getName = (name: unknown) =>
    typeof name === 'string' ? name : ((name as { en?: string } | null)?.en ?? '');
  const similar = pickSimilar(found, 'Chips', [{ id: '1' }], getName);
  expect(similar.map(({ id }) => id)).toEqual([2, 3]);
});
