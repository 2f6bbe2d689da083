/** @jest-environment node */
import { demoCode, demoPassword } from '../accounts';
import { startTestBackend, type TestBackend } from '../testing';

let backend: TestBackend;
let token: string;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  await backend.post('/__demo/reset');
  token = await backend.signIn();
});

interface Account {
  customers: { termsAccepted: { contentId: string }[]; customAddresses: object[] };
}

const change = async (body: object) =>
  (await backend.call<Account>('PUT', '/api/v2/account', { body, token })).body.customers;

test('accepting one changed document keeps the acceptance of the others', async () => {
  const before = await change({});
  const terms = { contentId: 'terms-and-conditions', version_number: 9 };
  const after = await change({ termsAccepted: [terms], updateCurrentStore: true });
  expect(after.termsAccepted).toHaveLength(before.termsAccepted.length);
  expect(after.termsAccepted).toContainEqual(terms);
});

test('a new address is the first one, a changed one keeps its position', async () => {
  await change({ customAddress: { city: 'Napier' } });
  await change({ customAddress: { city: 'Nelson' } });
  const { customAddresses } = await change({ customAddress: { city: 'Picton', position: 0 } });
  expect(customAddresses).toEqual([
    { city: 'Picton', position: 0 },
    { city: 'Napier', position: 1 },
  ]);
});

test('notification settings can be saved in each format', async () => {
  await change({ consent: { smsNotification: false } });
  const settings = { PushNotification: ['a', 'noPushNotificationOnDevice'] };
  await change({ notificationSettings: settings });
  expect(await change({ notificationSettings: { Email: [] } })).toMatchObject({
    consent: { smsNotification: false, emailNotification: true },
    preferences: {
      pushNotificationPermission: 'a;noPushNotificationOnDevice',
      emailPermission: false,
      smsPermission: true,
    },
  });
});

test('a store can have a nickname and an image, which is then available', async () => {
  const post = async (body: object) =>
    (
      await backend.post<{ success: { imageURL: string } }>(
        '/api/v1/account/storeMapImage',
        { storeId: '500121', ...body },
        token,
      )
    ).body;
  expect(await post({ nickName: 'Beach' })).toEqual({ success: { nickName: 'Beach' } });
  const { imageURL } = (await post({ imagebase64: 'cGljdHVyZQ==' })).success;
  expect((await backend.get(new URL(imageURL).pathname)).body).toBe('picture');
  const { body } = await backend.get('/api/v1/account', token);
  expect(body).toMatchObject({ customers: { contact: [{}, { name: 'Beach', image: imageURL }] } });

  const stranger = { storeId: '500340', nickName: 'Mine' };
  const refused = await backend.post('/api/v1/account/storeMapImage', stranger, token);
  expect(refused.status).toBe(403);
});

test('the phone number can only be changed with a code and a new password', async () => {
  const profile = { newUserId: '0219998888@phone.trevalo.example' };
  const request = { profile, credentials: { password: { value: 'Kereru-2027' } } };
  const update = async () => (await backend.post('/api/v1/auth/changeUserId', request, token)).body;
  expect(await update()).toMatchObject({ success: false, errorCode: '123' });
  await backend.post('/api/v1/auth/verifyCode', { userId: '0211234567', code: demoCode });
  expect(await update()).toEqual({ success: true });
  expect(await backend.signIn('0219998888', 'Kereru-2027')).toBeDefined();
  expect(await backend.signIn('0211234567')).toBeUndefined();
});

test('a password change needs the old one', async () => {
  const update = async (oldPassword: string, newPassword: string) => {
    const body = { oldPassword: { value: oldPassword }, newPassword: { value: newPassword } };
    return (await backend.post('/api/v1/auth/changepwd', body, token)).body;
  };
  expect(await update('wrong', 'Kereru-2027')).toMatchObject({ errorCode: '130' });
  expect(await update(demoPassword, 'Kereru-2027')).toEqual({ success: true, password: {} });
  expect(await update('Kereru-2027', demoPassword)).toMatchObject({ errorCode: '129' });
});
