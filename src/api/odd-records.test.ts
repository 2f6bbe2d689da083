import { removeOddRecords } from './odd-records';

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
    [{ rewardType: 7, excerpt: { en: 7 } }],
    [{ rewardType: '7', excerpt: { en: '7' } }],
  ],
  ['an empty field', [{ id: 1, images: '', url: false }], [{ id: 1 }]],
  ['null', [{ id: 1, images: null, url: null }], [{ id: 1, images: null, url: null }]],
  [
    'a field that a service uses otherwise',
    [{ url: [1] }, { url: [2] }],
    [{ url: [1] }, { url: [2] }],
  ],
  ['a setting', [{ uid: 'a', enable: { url: 7 } }], [{ uid: 'a', enable: { url: 7 } }]],
])('%s costs none', (_, body, left) => {
  expect(removeOddRecords(body)).toEqual(left);
});
