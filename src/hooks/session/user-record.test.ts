import { ContentTag } from '#/constants';
import type { RootState } from '#/state/root-state';
import { getChangedDocuments, isVersionChanged } from './legal-documents';
import { GetUser, getAddress, getStoreAddress } from './user-record';

jest.mock('#/platform/build-config', () => ({ buildConfig: { API_SITE_ID: '10' } }));

test('addresses leave out empty parts', () => {
  const address = { addressLine1: '3 Cuba Street', addressLine2: ' ', city: 'Wellington' };
  expect(getAddress(address, '6011')).toBe('3 Cuba Street\n6011\nWellington\n');
  expect(getAddress({ ...address, country: 'New Zealand' }, '', ', ')).toBe(
    '3 Cuba Street, Wellington, New Zealand',
  );
  expect(getStoreAddress({ city: 'Wellington' }, '6011', ', ')).toBe(', Wellington, 6011');
});

test.each([
  ['022@phone.example', '022'],
  ['ana@shop.example', '021'],
  [undefined, '021'],
])('a user who signs in as %s can be called at %s', (userId, contactMobile) => {
  expect(GetUser({ phone: '021', userId })).toMatchObject({ contactMobile });
});

test.each([
  [{ phone: '021', userId: '022@x' }, undefined, '021'],
  [{ firstName: 'Ana', contact: [{ storeId: '1', default: true, mobile: '023' }] }, 'Ana ', '023'],
  [{ lastName: 'Ruiz', userId: '022@x' }, 'Ruiz', '022'],
])('%j', (customer, fullName, defaultMobile) => {
  expect(GetUser(customer)).toMatchObject({ fullName, defaultMobile });
});

test.each([
  [4, '3', true],
  ['4', '4', false],
  [10, '9', true],
  ['1.5', '1.5', false],
  [4, undefined, true],
  [4, '', false],
  [undefined, undefined, false],
])('version %s after %s was accepted: %s', (published, accepted, isChanged) => {
  expect(isVersionChanged(published, accepted)).toBe(isChanged);
});

test('only documents that must be accepted again in this country count', () => {
  const { GDPR_ID, PRIVACY_NOTICE, TERMS_AND_CONDITION_ID } = ContentTag;
  const content = [
    { id: TERMS_AND_CONDITION_ID, version_number: 2 },
    { id: 'notice', tags: [PRIVACY_NOTICE], version_number: 2 },
    { id: GDPR_ID, version_number: 2 },
  ];
  const state = { global: { contentData: content, featureFlags: [] }, user: {} };
  const find = (account?: object) => getChangedDocuments(state as unknown as RootState, account);
  expect(find()).toEqual([]);
  expect(find({ customers: {} })).toEqual([TERMS_AND_CONDITION_ID, PRIVACY_NOTICE]);
  const termsAccepted = ['1', '2'].map((version_number) => ({
    contentId: PRIVACY_NOTICE,
    version_number,
  }));
  expect(find({ customers: { termsAccepted } })).toEqual([TERMS_AND_CONDITION_ID]);
});
