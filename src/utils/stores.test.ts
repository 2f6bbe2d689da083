import type { StoreRecord } from '#/types/stores';
import { listUsableStores } from './stores';

const main = { storeId: '1', default: true, permissions: 'CEDO' };
const second = { storeId: '2', default: false, permissions: 'DO' };
const asDefault = { ...second, default: true };

test.each<[string, StoreRecord[], StoreRecord[]?]>([
  ['one without an id is left out', [main, { ...second, storeId: '' }], [main]],
  ['a default store without an id', [{ ...main, storeId: '' }, second], [asDefault]],
  ['a default store without a type', [{ ...main, permissions: undefined }, second], [asDefault]],
  ['no default store', [{ ...main, default: false }, second], [main, second]],
  ['withdrawn rights stay withdrawn', [{ ...main, permissions: 'NONE' }, second], undefined],
  ['no store is sound', [{ ...main, permissions: undefined }], undefined],
])('the stores of an account: %s', (_, stores, usable = stores) => {
  expect(listUsableStores(stores)).toEqual(usable);
});
