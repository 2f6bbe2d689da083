import type { CatalogueProductRecord, ProductFilterGroup } from '#/types/products';
import * as filters from './filters';

const [BRAND, SUBBRAND, PACKAGE, SIZE] = [1, 2, 3, 4];

const product = (
  id: number,
  fields: Partial<CatalogueProductRecord> = {},
): CatalogueProductRecord => ({ id, brandId: 'A', subCategoryId: 's1', ...fields });

const items = (groups: ProductFilterGroup[], kind: number) =>
  groups.find(({ filterTypeId }) => filterTypeId === kind)?.items.map(({ id }) => id);

/** Toggles these items. */
const choose = (groups: ProductFilterGroup[], ...chosen: [kind: number, id: string][]) =>
  filters.revertCheckedFilters(
    groups,
    chosen.map(([filterById, id]) => ({ filterById, item: { id } })),
  );

const range = [
  product(1, { details: { size: '1L', package: 'Can' } }),
  product(2, { details: { size: '2L', package: { en: 'Can', es: 'Lata' } } }),
  product(3, { brandId: 'B', details: { size: '1L' }, outStock: true }),
  product(4, { brandId: 'C', subBrandId: 's', details: { size: '2L' } }),
];
const groups = filters.getSubCategoryAllFilterData(range);

test("whole numbers are sorted first; missing values aren't listed", () => {
  const mixed = [
    product(1, { brandId: 30, details: { size: '1L' } }),
    product(2, { brandId: 4, subBrandId: 0 }),
    product(3, { brandId: 'x7', details: { size: '2L', package: '' } }),
    product(4, { brandId: undefined }),
  ];
  const built = filters.getSubCategoryAllFilterData(mixed);
  expect(built.map(({ filterTypeId }) => filterTypeId)).toEqual([BRAND, SIZE]);
  expect(items(built, BRAND!)).toEqual(['4', '30', 'x7']);
  expect(items(built, SIZE!)).toEqual(['1L', '2L']);
});

test('each sub-category has the filters of its products, including those in an alternate one', () => {
  const placed = [
    ...range,
    product(5, { brandId: 'D', alternateSubCategories: [{ subCategoryId: 's2' }] }),
  ];
  const map = filters.createProductSubCategoryFilterData(
    [{ subCategoryId: 's1' }, { subCategoryId: 's2' }, { subCategoryId: 'null' }],
    placed,
  );
  expect(Object.keys(map)).toEqual(['0', 's1', 's2']);
  expect(items(map.s2!, BRAND!)).toEqual(['D']);
  expect(items(map[0]!, BRAND!)).toEqual(['A', 'B', 'C', 'D']);
});

test.each<[string, [number, string][], number[]]>([
  ['nothing', [], [1, 2, 3, 4]],
  [
    'two brands and a size',
    [
      [BRAND!, 'A'],
      [BRAND!, 'B'],
      [SIZE!, '1L'],
    ],
    [1, 3],
  ],
  [
    'two sizes, in their order',
    [
      [SIZE!, '1L'],
      [SIZE!, '2L'],
    ],
    [1, 3, 2, 4],
  ],
  [
    'what excludes each other, and a size',
    [
      [BRAND!, 'A'],
      [SUBBRAND!, 's'],
      [SIZE!, '1L'],
    ],
    [],
  ],
  ['a package', [[PACKAGE!, 'Can']], [1, 2]],
])('filters by %s', (_name, chosen, ids) => {
  const left = filters.filterAllProducts(choose(groups, ...chosen), range);
  expect(left.map(({ id }) => id)).toEqual(ids);
});

test('the older filter combines kinds with "or"', () => {
  const chosen = choose(groups, [BRAND!, 'C'], [SIZE!, '1L']);
  expect(filters.filterProducts(chosen, range).map(({ id }) => id)).toEqual([4, 1, 3]);
});

test('only remaining values can be selected, and selected ones stay selected', () => {
  const chosen = choose(groups, [BRAND!, 'A'], [BRAND!, 'B']);
  const fresh = filters.getSubCategoryAllFilterData([range[0]!, range[2]!]);
  const enabled = (withStock: boolean) =>
    filters
      .setSubCategoryFilterSelectedValue(fresh, chosen, withStock)
      .flatMap(({ items: list }) => list.filter((item) => item.isInteractionEnable))
      .map(({ id }) => id);
  expect(enabled(false)).toEqual(['A', 'B', 'Can', '1L']);
  expect(enabled(true)).toEqual(['A', 'Can', '1L']);
  const result = filters.setSubCategoryFilterSelectedValue(fresh, chosen, true);
  expect(filters.getAppliedFilters(result).map(({ id }) => id)).toEqual(['A', 'B']);
});

test('groups of the Redux store are never mutated', () => {
  const freeze = (value: object): void => {
    for (const part of Object.values(value)) if (typeof part === 'object') freeze(part);
    Object.freeze(value);
  };
  freeze(groups);
  const chosen = choose(groups, [BRAND!, 'A'], [SIZE!, '9L']);
  freeze(chosen);
  expect(filters.getAppliedFiltersCount(chosen)).toBe(1);
  expect(filters.CheckFilterChanges(chosen, groups)).toBe(true);
  const cleared = filters.clearSelectedFilters(chosen);
  expect(cleared).toEqual(groups);
  expect(filters.CheckFilterChanges(cleared, groups)).toBe(false);
});

test.each([
  ['as text', '1', [1]],
  ['as a number', 1, [1]],
  ['0 for all routes', 0, [1, 2]],
  ['missing for all routes', undefined, [1, 2]],
])('finds the products of a route: its id %s', (_name, routeTypeId, ids) => {
  const [first, second] = [product(1, { routeTypeId: '1' }), product(2, { routeTypeId: 2 })];
  const found = filters.getProductsByRouteTypeIdAndSubCategoryId([first, second], routeTypeId, 0);
  expect(found.map(({ id }) => id)).toEqual(ids);
});

test.each([
  ['all of them by the number of a half', 1, [1, 2, 3, 4]],
  ['none by the same number as text', '1', []],
  ['those of a sub-category', 's1', [1, 2, 3, 4]],
])('returns %s', (_name, id, ids) => {
  expect(filters.getProductsBySubCategoryId(range, id).map((one) => one.id)).toEqual(ids);
});
