import { parseJson } from './parse-json';

test.each([
  ['[null,{"id":1}, null ]', [{ id: 1 }]],
  ['{"VAT":[null],"types":["a",null]}', { VAT: [], types: ['a'] }],
  [
    '{"products":[{"sizes":[null,{"id":2}],"name":null}]}',
    { products: [{ sizes: [{ id: 2 }], name: null }] },
  ],
  ['{"amounts":[3,null,5]}', { amounts: [3, null, 5] }],
  ['{"actions":[{"fields":[null,{"point":5}]}]}', { actions: [{ fields: [null, { point: 5 }] }] }],
])('null entries of %s are removed, unless positions count', (text, value) => {
  expect(parseJson(text)).toEqual(value);
});
