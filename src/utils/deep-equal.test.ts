import { isDeepEqual } from './deep-equal';

const product = { id: 1, texts: { en: 'Milk', es: 'Leche' }, taxes: [{ percent: 15 }, null] };

test.each<[string, unknown, boolean, boolean]>([
  ['a copy', structuredClone(product), true, true],
  ['fields in another order', { ...product, texts: { es: 'Leche', en: 'Milk' } }, true, false],
  ['another value deep inside', { ...product, taxes: [{ percent: 10 }, null] }, false, false],
  ['an entry less', { ...product, taxes: [{ percent: 15 }] }, false, false],
  ['a list as a record', { ...product, taxes: { 0: { percent: 15 }, 1: null } }, false, false],
  ['a field more', { ...product, outStock: undefined }, false, false],
  ['another field', { id: 1, texts: product.texts, tax: product.taxes }, false, false],
  ['nothing', null, false, false],
])('%s', (_name, other, isEqual, isEqualInOrder) => {
  for (const [first, second] of [
    [product, other],
    [other, product],
  ]) {
    expect(isDeepEqual(first, second)).toBe(isEqual);
    expect(isDeepEqual(first, second, true)).toBe(isEqualInOrder);
  }
});
