import { parseLongJson } from './parse-json';

describe('a long response', () => {
  const unchecked = <Body>(body: Body) => body;
  const text = 'Crisps },{"id":1,"sku":2,"name":3'.repeat(20);
  const listOf = (count: number, sizes: object[] = []) =>
    Array.from({ length: count }, (_, id) => ({ id, sku: `${id}`, name: { en: text }, sizes }));
  const products = listOf(1_000, [{ id: 1, sku: '1', amounts: [null, 2] }, { id: 2 }]);

  test.each<[string, unknown]>([
    ['a field', { images: [{ id: 1 }, { id: 2 }], products, brands: listOf(500), total: 2 }],
    ['the whole response', products],
    ['deep inside', { data: { catalogue: { products } } }],
    ['a list in which the first record differs', [{ sku: '', id: 7 }, ...products]],
    ['a list of records that contain some of the same kind', listOf(100, listOf(5))],
    ['a single record', [{ id: 1, sku: '2', name: 'a'.repeat(300_000) }]],
  ])('is parsed like any other: its long list is %s', async (_, body) => {
    expect(await parseLongJson(JSON.stringify(body), unchecked)).toEqual(body);
  });

  test('is parsed in pieces', async () => {
    const parse = jest.spyOn(JSON, 'parse');
    const body = { products: [...products, null, ...products] };
    expect(await parseLongJson(JSON.stringify(body), unchecked)).toEqual(body);
    expect(Math.max(...parse.mock.calls.map(([piece]) => piece.length))).toBeLessThan(200_000);
    parse.mockRestore();
  });

  test('that is no JSON is an error', async () => {
    const broken = JSON.stringify(products).slice(0, -1);
    await expect(parseLongJson(broken, unchecked)).rejects.toThrow(SyntaxError);
  });
});
