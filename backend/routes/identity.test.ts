/** @jest-environment node */
import { createHash } from 'node:crypto';
import { demoCode, demoPassword } from '../accounts';
import { startTestBackend, type TestBackend } from '../testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.post('/__demo/reset'));
afterEach(() => jest.restoreAllMocks());

const form = { 'content-type': 'application/x-www-form-urlencoded' };

test('a password opens a session, which ends after an hour', async () => {
  const token = await backend.signIn();
  const account = await backend.get('/api/v2/account', token);
  expect(account.body).toMatchObject({ customers: { firstName: 'Mia', contact: [{}, {}] } });
  const user = await backend.get('/oauth2/default/v1/userinfo', token);
  expect(user.body).toMatchObject({ preferred_username: '0211234567@phone.trevalo.example' });

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_001);
  const late = await backend.get('/api/v2/account', token);
  expect(late).toMatchObject({ status: 401, body: { errorCode: '118' } });
  const unknown = await backend.get('/api/v2/account', 'nonsense');
  expect(unknown).toMatchObject({ status: 401, body: { errorCode: '119' } });
});

test('five wrong passwords lock a user, whose right one then helps no more', async () => {
  const signIn = (username: string, password: string) =>
    backend.askForTokens({ grant_type: 'password', username, password });
  for (let attempt = 0; attempt < 5; attempt += 1) {
    const refused = await signIn('mia@harbourdairy.example', 'wrong');
    expect(refused).toMatchObject({ status: 400, body: { error: 'invalid_grant' } });
  }
  for (const name of ['mia@harbourdairy.example', 'locked@trevalo.example']) {
    expect((await signIn(name, demoPassword)).body).toMatchObject({ status: 'LOCKED_OUT' });
  }
});

test('a refresh token is good once, and not after a sign-out', async () => {
  const refresh = (refresh_token: string) =>
    backend.askForTokens({ grant_type: 'refresh_token', refresh_token });
  const username = '0211234567';
  const first = await backend.askForTokens({
    grant_type: 'password',
    username,
    password: demoPassword,
  });
  const second = await refresh(first.body.refresh_token);
  expect((await backend.get('/api/v1/account', second.body.access_token)).status).toBe(200);
  expect((await refresh(first.body.refresh_token)).status).toBe(400);

  const body = new URLSearchParams({ token: second.body.refresh_token }).toString();
  await backend.call('POST', '/oauth2/default/v1/revoke', { headers: form, body });
  expect((await refresh(second.body.refresh_token)).status).toBe(400);
});

describe('the sign-in page', () => {
  const verifier = 'a-long-secret-of-the-app';
  const page = (redirect_uri: string) =>
    `/oauth2/default/v1/authorize?${new URLSearchParams({
      redirect_uri,
      state: 's1',
      code_challenge: createHash('sha256').update(verifier).digest('base64url'),
      code_challenge_method: 'S256',
    })}`;
  const submit = (redirectUri: string, password: string) =>
    backend.call('POST', page(redirectUri), {
      headers: form,
      body: new URLSearchParams({ username: '0212223334', password }).toString(),
    });

  test('sends back with a code that only the app can use, once', async () => {
    expect((await backend.get(page('trevalo:/callback'))).body).toContain('Sign in to Trevalo');
    expect((await submit('trevalo:/callback', 'wrong')).body).toContain('wrong password');

    const exchange = (code: string, code_verifier: string) =>
      backend.askForTokens({
        grant_type: 'authorization_code',
        code,
        code_verifier,
        redirect_uri: 'trevalo:/callback',
      });
    const getCode = async () => {
      const { status, headers } = await submit('trevalo:/callback', demoPassword);
      const address = new URL(headers.location ?? '');
      expect([status, address.searchParams.get('state')]).toEqual([302, 's1']);
      return address.searchParams.get('code') ?? '';
    };
    expect((await exchange(await getCode(), 'guessed')).status).toBe(400);
    const code = await getCode();
    const { body } = await exchange(code, verifier);
    expect((await backend.get('/api/v1/account', body.access_token)).status).toBe(200);
    expect((await exchange(code, verifier)).status).toBe(400);
  });

  test('lets somebody with a Google account register', async () => {
    const address = `${page('trevalo:/callback')}&idp=google-registration`;
    expect((await backend.get(address)).body).toContain('Continue with Google');
    const email = 'lupe@kowhai.example';
    const { headers } = await backend.call('POST', address, {
      headers: form,
      body: new URLSearchParams({ firstName: 'Lupe', lastName: 'Ruiz', email }).toString(),
    });
    const { body } = await backend.askForTokens({
      grant_type: 'authorization_code',
      code: new URL(headers.location ?? '').searchParams.get('code') ?? '',
      code_verifier: verifier,
      redirect_uri: 'trevalo:/callback',
    });
    const token = body.access_token;
    const person = await backend.get('/oauth2/default/v1/userinfo', token);
    expect(person.body).toMatchObject({ given_name: 'Lupe', preferred_username: email });
    expect((await backend.get('/api/v1/account', token)).status).toBe(401);

    const phone = '0219998888';
    const post = (path: string, fields: object) => backend.post(`/api/v1/auth${path}`, fields);
    await post('/validateProfile', { userId: email, phoneNumber: phone, erpID: '500777' });
    await post('/verifyCode', { userId: email, code: demoCode });
    const profile = { userId: email, registrationType: 'SSO', email, mobilePhone: phone };
    expect((await post('', { profile })).body).toEqual({ success: true });
    expect((await backend.get('/api/v1/account', token)).status).toBe(200);
  });

  test.each([
    'https://elsewhere.example/',
    'http://127.0.0.1.elsewhere.example/',
    'javascript:alert(1)',
  ])('sends nobody to %s', async (address) => {
    expect((await submit(address, demoPassword)).status).toBe(400);
  });
});
