/** @jest-environment node */
import { demoCode, demoPassword } from '../accounts';
import { expiredCode } from '../codes';
import { startTestBackend, type TestBackend } from '../testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.post('/__demo/reset'));
afterEach(() => jest.restoreAllMocks());

const username = '0211234567@phone.trevalo.example';

async function startRecovery(): Promise<string> {
  const { body } = await backend.post<{ recoveryToken: string }>('/api/v1/auth/forgotpwd', {
    userIdType: 'Phone',
    username,
  });
  return body.recoveryToken;
}

test('a code replaces a forgotten password and unlocks the user', async () => {
  const recoveryToken = await startRecovery();
  const prove = (code: string) =>
    backend.post<{ stateToken: string }>('/api/v1/auth/forgotpwd/verifyRecovery', {
      username,
      recoveryToken,
      code,
    });
  expect((await prove('000000')).body).toMatchObject({ errorCode: '105' });
  const { stateToken } = (await prove(demoCode)).body;
  expect((await prove(demoCode)).body).toMatchObject({ errorCode: '123' });

  const choose = async (newPassword: string) => {
    const address = '/api/v1/auth/credentials/reset_password';
    return (await backend.post(address, { stateToken, newPassword })).body;
  };
  expect(await choose(demoPassword)).toMatchObject({ errorCode: '127' });
  expect(await choose('password1')).toMatchObject({ errorCode: '128' });
  expect(await choose('Kereru-2027')).toEqual({ status: 'SUCCESS' });
  expect(await choose('Kereru-2028')).toMatchObject({ errorCode: '123' });
  expect(await backend.signIn('0211234567', 'Kereru-2027')).toBeDefined();
});

test('in Russia the same users have Russian phone numbers', async () => {
  const russia = await startTestBackend({ site: 'Russia' });
  expect(await russia.signIn('9211234567')).toBeDefined();
  expect(await russia.signIn('0211234567')).toBeUndefined();
  await russia.close();
});

test('the fourth wrong code locks only this user, for five minutes', async () => {
  const verify = async (userId: string, code: string) =>
    (await backend.post('/api/v1/auth/verifyCode', { userId, code })).body;
  for (const errorCode of ['105', '105', '105', '110', '110']) {
    expect(await verify(username, '000000')).toMatchObject({ success: false, errorCode });
  }
  expect(await verify(username, demoCode)).toMatchObject({ errorCode: '110', locked: true });
  const resend = await backend.post('/api/v1/auth/resendOtp', { userId: username });
  expect(resend.body).toMatchObject({ success: false, errorCode: '110' });
  expect(await verify('0212223334', demoCode)).toEqual({ success: true });

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 301_000);
  expect(await verify(username, demoCode)).toEqual({ success: true });
});

test('a code expires, and too many requests for codes lock the user', async () => {
  const userId = '0212223334';
  const requestCode = async () =>
    (await backend.post('/api/v1/auth/generateCode', { userId })).body;
  const verify = async (code: string) =>
    (await backend.post('/api/v1/auth/verifyCode', { userId, code })).body;
  expect(await requestCode()).toMatchObject({ success: true });
  expect(await verify(expiredCode)).toMatchObject({ errorCode: '109' });
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 601_000);
  expect(await verify(demoCode)).toMatchObject({ errorCode: '109' });
  for (let request = 0; request < 5; request += 1) {
    expect(await requestCode()).toMatchObject({ success: true });
  }
  expect(await requestCode()).toMatchObject({ errorCode: '110' });
  clock.mockReturnValue(now + 902_000);
  expect(await requestCode()).toMatchObject({ success: true });
  expect(await verify(demoCode)).toEqual({ success: true });
});

test('a code only goes to the phone numbers and e-mail addresses of its account', async () => {
  const token = await backend.signIn();
  const send = async (path: string, body: object, bearer?: string) =>
    (await backend.post(`/api/v1/auth/${path}`, { userId: username, ...body }, bearer)).body;
  const stranger = { otpId: 'stranger@elsewhere.example' };
  expect(await send('resendOtp', stranger)).toMatchObject({ errorCode: '122' });
  expect(await send('resendOtp', stranger, token)).toMatchObject({ errorCode: '122' });
  const alternative = { alternativePhone: '0219998888' };
  expect(await send('generateCode', alternative)).toMatchObject({ errorCode: '119' });
  expect(await send('generateCode', alternative, token)).toMatchObject({ success: true });
  expect(await send('resendOtp', { otpId: 'mia@harbourdairy.example' })).toMatchObject({
    success: true,
  });
  // The signed-in user changes to this address.
  await send('newEmailOTP', { email: stranger.otpId }, token);
  expect(await send('resendOtp', stranger, token)).toMatchObject({ success: true });
});

test('the error for an unknown user differs from that for a wrong password', async () => {
  const check = (userId: string) => backend.get(`/api/v1/auth/verifyUserId?userId=${userId}`);
  expect((await check(username)).body).toMatchObject({ status: 'ACTIVE' });
  expect(await check('0999')).toMatchObject({ status: 400, body: { errorCode: '113' } });
});
