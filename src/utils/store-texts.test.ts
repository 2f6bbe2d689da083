import { CountrySiteId } from '#/constants';
import { getCardLine, getInitials, getSelectorLine } from './store-texts';

test.each([
  ['Corner Shop', 'CS'],
  ['Kiosk', 'KI'],
  ['Mini Market Centre', 'MC'],
  ['Corner Shop ', 'CS'],
  ['🍎 Fruit', '🍎F'],
  ['', ''],
  [undefined, ''],
])('the initials of %j are %j', (name, initials) => {
  expect(getInitials(name)).toBe(initials);
});

test('a store is described by its address and, where the country shows it, its number', () => {
  const addresses = { addressLine1: '18 Harbour Street', city: 'Auckland' };
  const store = { storeId: '500120', postalCode: '1010', addresses };
  const { Egypt, Mexico, NewZealand } = CountrySiteId;
  expect(getSelectorLine(store, NewZealand)).toBe('18 Harbour Street, Auckland, 1010, 500120');
  expect(getSelectorLine(store, Mexico)).toBe('18 Harbour Street, Auckland, 1010');
  expect(getSelectorLine({ storeId: '500120' }, NewZealand)).toBe('500120');
  expect(getCardLine(store, NewZealand)).toBe('18 Harbour Street, Auckland, 1010, 500120');
  expect(getCardLine(store, Egypt)).toBe('18 Harbour Street');
  expect(getCardLine({ storeId: '500120' }, Mexico)).toBe('500120');
});
