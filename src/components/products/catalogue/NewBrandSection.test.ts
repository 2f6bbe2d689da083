import { listBrands } from './NewBrandSection';

const subCategories = [
  { subCategoryId: 's1', subCategoryName: { en: 'Chips' } },
  { subCategoryId: '' },
  { subCategoryId: 's2', subCategoryImageUrl: 'water.png' },
];

test.each([
  ['the brands', [{ categoryID: 'c', subCategories }], false, ['b1']],
  ['none without categories', [], false, []],
  [
    'in Mexico the sub-categories',
    [
      { categoryID: 'c', subCategories },
      { categoryID: 'none', subCategories: JSON.parse('null') },
    ],
    true,
    ['s1', 's2'],
  ],
])('shop by brand shows %s', (_name, categories, isMexico, expected) => {
  const brands = listBrands({ brands: [{ brandID: 'b1' }], categories }, isMexico);
  expect(brands.map(({ brandID }) => brandID)).toEqual(expected);
});
