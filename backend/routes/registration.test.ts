/** @jest-environment node */
import { acceptAllDocuments } from '../content/legal';
import { startTestBackend, type TestBackend } from '../testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.post('/__demo/reset'));

const post = async (path: string, body: object, token?: string) =>
  (await backend.post(`/api/v1/auth${path}`, body, token)).body;

const userId = '0215557777@phone.trevalo.example';
const numbers = { taxId: '088155201', erpId: '500777' };

test('from the numbers on an invoice to an account with all stores of the owner', async () => {
  expect(await post('/validateTaxId', numbers)).toEqual({ success: true });
  expect(await post('/validateProfile', { userId, ...numbers })).toMatchObject({ success: true });
  const found = await backend.get('/api/v1/auth/stores?taxId=088155201');
  expect(found.body).toMatchObject({ data: [{ storeId: '500777' }, { storeId: '500778' }] });

  const user = {
    profile: { userId, firstName: 'Ana', mobilePhone: '0215557777', email: 'ana@kowhai.example' },
    termsAccepted: acceptAllDocuments(),
    consent: { smsNotification: true },
  };
  const register = (value: string) => post('', { ...user, credentials: { password: { value } } });
  expect(await register('12345678')).toMatchObject({ errorCode: '128' });
  expect(await register('Trevalo2026!')).toEqual({ success: true });
  expect(await register('Trevalo2026!')).toMatchObject({ errorCode: '104' });

  const account = await backend.get('/api/v1/account', await backend.signIn('0215557777'));
  expect(account.body).toMatchObject({
    customers: {
      firstName: 'Ana',
      showOnBoardingScreen: true,
      contact: [
        { storeId: '500777', default: true, points: 100, surveyCompleted: false },
        { storeId: '500778', default: false },
      ],
    },
  });
  expect(await post('/validateTaxId', numbers)).toMatchObject({ errorCode: '103' });
});

test.each([
  ['/validateTaxId', { taxId: '094120337', erpId: '500120' }, '103'],
  ['/validateTaxId', { taxId: '088155201', erpId: '500888' }, '100'],
  ['/validateInvoiceNumber', { erpID: '500777', invoiceNumber: '5008880001' }, '134'],
  ['/validateProfile', { userId: '0211234567', ...numbers }, '104'],
  ['/validateProfile', { userId, taxId: '1' }, '121'],
  ['/validateProfile', { userId, registrationType: 'UPDATE' }, '114'],
])('%s refuses %j with %s', async (path, body, errorCode) => {
  expect(await post(path, body)).toMatchObject({ success: false, errorCode });
});

test('a store without a user can be added to an account, once', async () => {
  const token = await backend.signIn();
  const store = { taxId: '066420118', erpId: '500888' };
  expect(await post('/addStore', { taxId: '1', erpId: '500888' }, token)).toMatchObject({
    errorCode: '125',
  });
  expect(await post('/addStore', store, token)).toEqual({ success: true });
  expect(await post('/addStore', store, token)).toMatchObject({ errorCode: '126' });
});
