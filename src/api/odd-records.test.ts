import { parseRecords, removeOddRecords } from './odd-records';

const sound = { id: 1, displayOn: ['a'], url: 'a', conditions: [{ products: [1] }] };

test.each<[string, unknown, unknown]>([
  ['a text in place of a list', [sound, { id: 2, displayOn: 'odd' }], [sound]],
  ['a number in place of a list', { data: [{ id: 2, displayOn: 7 }, sound] }, { data: [sound] }],
  ['a record in place of a text', [sound, { id: 2, url: {} }], [sound]],
  [
    'a promotion with an odd condition',
    [sound, { id: 2, conditions: [{ products: [2] }, { products: 'odd' }] }],
    [sound],
  ],
  ['the only promotion with odd conditions', [{ id: 2, conditions: 7 }], []],
  [
    'an odd record inside of another',
    [{ images: [{ image: 'a' }, { image: [] }] }],
    [{ images: [{ image: 'a' }] }],
  ],
])('%s costs one record', (_, body, left) => {
  expect(removeOddRecords(body)).toEqual(left);
});

test.each<[string, unknown, unknown]>([
  [
    'a number for a text',
    [{ rewardType: 7, excerpt: { en: 7 }, name: { en: 7 } }],
    [{ rewardType: '7', excerpt: { en: '7' }, name: { en: '7' } }],
  ],
  ['a text for a number', [{ itemCount: '7.5' }], [{ itemCount: 7.5 }]],
  ['an odd number', [{ id: 1, itemCount: 'odd' }, { itemCount: 7 }], [{ id: 1 }, { itemCount: 7 }]],
  [
    'a text in place of taxes',
    [{ price: { tax: 'odd' } }, { tax: '7' }, { tax: [{ value: 7 }] }],
    [{ price: {} }, { tax: 7 }, { tax: [{ value: 7 }] }],
  ],
  [
    'an amount that is no number',
    [{ id: 1, totalPrice: 'odd' }, { totalPrice: '7.5' }, { totalPrice: 7 }],
    [{ id: 1 }, { totalPrice: '7.5' }, { totalPrice: 7 }],
  ],
  ['an empty field', [{ id: 1, images: '', url: false }], [{ id: 1 }]],
  ['null', [{ id: 1, images: null, url: null }], [{ id: 1, images: null, url: null }]],
  [
    'a field that is odd in each record',
    [
      { id: 1, url: [1] },
      { id: 2, url: [2] },
    ],
    [{ id: 1 }, { id: 2 }],
  ],
  ['an odd field of the only record', [{ id: 1, displayOn: 7 }], [{ id: 1 }]],
  ['an odd record in no list', { id: 1, phone: 7, contact: 'odd' }, { id: 1, phone: '7' }],
  ['a setting', [{ uid: 'a', enable: { url: 7 } }], [{ uid: 'a', enable: { url: 7 } }]],
])('%s costs none', (_, body, left) => {
  expect(removeOddRecords(body)).toEqual(left);
});

test('a large catalogue loses its odd records too, wherever they are', async () => {
  const products = Array.from({ length: 4_000 }, (_, id) => ({
    id,
    note: 'a'.repeat(300),
    url: 'b',
  }));
  const odd = { id: 'odd', note: '', url: {} };
  const body = { products: [odd, ...products, odd], brands: [sound, odd] };
  expect(await parseRecords(JSON.stringify(body))).toEqual({ products, brands: [sound] });
});
