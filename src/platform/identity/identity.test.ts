import { openAuthSessionAsync } from 'expo-web-browser';
import { identityClient } from '.';
import { tokenStore } from './token-store';

const provider = 'https://id.example.com/oauth2/default';
const discovery = {
  authorization_endpoint: `${provider}/authorize`,
  token_endpoint: `${provider}/token`,
  userinfo_endpoint: `${provider}/userinfo`,
  revocation_endpoint: `${provider}/revoke`,
  end_session_endpoint: `${provider}/logout`,
};

type Answer = { status?: number; body: object };
const sent: { address: string; fields: Record<string, string> }[] = [];
let answerToken: () => Answer | Promise<Answer>;
let answerDiscovery: () => Answer;

const sentTo = (end: string) => sent.filter(({ address }) => address.endsWith(end));

beforeEach(async () => {
  sent.length = 0;
  answerDiscovery = () => ({ body: discovery });
  answerToken = () => ({
    body: { access_token: 'access', refresh_token: 'refresh-1', id_token: 'id', expires_in: 60 },
  });
  globalThis.fetch = jest.fn(async (input, init) => {
    const address = String(input);
    sent.push({ address, fields: Object.fromEntries(new URLSearchParams(String(init?.body))) });
    const answers: Record<string, () => Answer | Promise<Answer>> = {
      [`${provider}/.well-known/openid-configuration`]: () => answerDiscovery(),
      [discovery.token_endpoint]: () => answerToken(),
      [discovery.userinfo_endpoint]: () => ({ body: { preferred_username: 'ana' } }),
    };
    const { status = 200, body } = (await answers[address]?.()) ?? { body: {} };
    return new Response(JSON.stringify(body), { status });
  });
  await identityClient.createConfig({
    clientId: 'app',
    redirectUri: 'trevalo:/callback',
    endSessionRedirectUri: 'trevalo:/logout',
    discoveryUri: provider,
    scopes: ['openid', 'offline_access'],
    requireHardwareBackedKeyStore: false,
  });
});

test('a password sign-in lasts until its tokens are cleared, here and at the provider', async () => {
  const tokens = await identityClient.signIn({ username: 'ana', password: 'a&b' });
  expect(tokens.access_token).toBe('access');
  expect(sentTo('/token')[0]?.fields).toEqual({
    client_id: 'app',
    grant_type: 'password',
    username: 'ana',
    password: 'a&b',
    scope: 'openid offline_access',
  });
  expect(await identityClient.isAuthenticated()).toEqual({ authenticated: true });
  expect(await identityClient.getUser()).toEqual({ preferred_username: 'ana' });

  await identityClient.clearTokens();
  expect(await identityClient.isAuthenticated()).toEqual({ authenticated: false });
  await new Promise(setImmediate);
  expect(sentTo('/revoke')[0]?.fields).toMatchObject({ token: 'refresh-1' });
  expect(sentTo('/logout')[0]?.fields).toMatchObject({ id_token_hint: 'id' });
});

test('answers without addresses or tokens fail, and the next attempt asks again', async () => {
  const attempt = () => identityClient.signIn({ username: 'ana', password: 'a&b' });
  for (const body of [{}, null!]) {
    answerDiscovery = () => ({ body });
    await expect(attempt()).rejects.toMatchObject({ name: 'IdentityError', code: undefined });
  }
  answerDiscovery = () => ({ body: discovery });
  const answer = answerToken;
  answerToken = () => ({ body: {} });
  await expect(attempt()).rejects.toMatchObject({ name: 'IdentityError', code: undefined });
  expect(await identityClient.isAuthenticated()).toEqual({ authenticated: false });
  answerToken = answer;
  expect((await attempt()).access_token).toBe('access');
});

test('tokens are not good for longer because the clock is set back', async () => {
  await identityClient.signIn({ username: 'ana', password: 'a&b' });
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now - 3_600_000);
  expect(await identityClient.isAuthenticated()).toEqual({ authenticated: false });
  clock.mockRestore();
});

test('a refusal tells the reason and the state of the account', async () => {
  answerToken = () => ({
    status: 400,
    body: { error: 'invalid_grant', error_description: 'Locked.', status: 'LOCKED_OUT' },
  });
  await expect(identityClient.signIn({ username: 'a', password: 'b' })).rejects.toMatchObject({
    errorSummary: 'Locked.',
    status: 'LOCKED_OUT',
  });
});

test('refreshes at the same time are one, and keep the refresh token that is not repeated', async () => {
  answerToken = () => ({
    body: { access_token: 'old', refresh_token: 'refresh-1', expires_in: 0 },
  });
  await identityClient.signIn({ username: 'a', password: 'b' });
  expect(await identityClient.isAuthenticated()).toEqual({ authenticated: false });

  answerToken = () => ({ body: { access_token: 'new', expires_in: 60 } });
  const both = await Promise.all([identityClient.refreshTokens(), identityClient.refreshTokens()]);
  expect(both.map((tokens) => tokens.access_token)).toEqual(['new', 'new']);
  await identityClient.refreshTokens();
  expect(sentTo('/token').map(({ fields }) => fields.refresh_token)).toEqual([
    undefined,
    'refresh-1',
    'refresh-1',
  ]);
});

test('a full disk does not lose the refresh token that the provider has changed', async () => {
  await identityClient.signIn({ username: 'a', password: 'b' });
  jest.spyOn(tokenStore, 'write').mockRejectedValueOnce(new Error('No space left'));
  answerToken = () => ({ body: { access_token: 'new', refresh_token: 'refresh-2' } });
  expect(await identityClient.refreshTokens()).toMatchObject({ access_token: 'new' });
  await identityClient.refreshTokens();
  expect(sentTo('/token').at(-1)?.fields.refresh_token).toBe('refresh-2');
});

test('the page of a public network is no answer of the provider', async () => {
  const answer = globalThis.fetch;
  globalThis.fetch = jest.fn(async () => new Response('<html>Accept our terms</html>'));
  await expect(identityClient.signIn({ username: 'a', password: 'b' })).rejects.toThrow();
  globalThis.fetch = answer;
  expect(await identityClient.signIn({ username: 'a', password: 'b' })).toMatchObject({
    access_token: 'access',
  });
});

test('tokens that arrive after the sign-out are void', async () => {
  await identityClient.signIn({ username: 'a', password: 'b' });
  let answerLate: (answer: Answer) => void = () => {};
  answerToken = () =>
    new Promise((resolve) => {
      answerLate = resolve;
    });
  const refresh = identityClient.refreshTokens();
  await new Promise(setImmediate);
  await identityClient.clearTokens();
  answerLate({ body: { access_token: 'late', expires_in: 60 } });
  await expect(refresh).rejects.toThrow('The session has ended.');
  expect(await identityClient.isAuthenticated()).toEqual({ authenticated: false });
});

test("the provider's page answers with a code that only this app can use", async () => {
  let query = new URLSearchParams();
  let returned = (state: string | null) => `trevalo:/callback?code=c1&state=${state}`;
  jest.mocked(openAuthSessionAsync).mockImplementation(async (address) => {
    query = new URL(address).searchParams;
    return { type: 'success', url: returned(query.get('state')) };
  });
  const signIn = () => identityClient.signInWithBrowser({ idp: 'google', reuseSession: false });

  expect(await signIn()).toEqual({ kind: 'authorized', access_token: 'access' });
  expect(Object.fromEntries(query)).toMatchObject({
    idp: 'google',
    prompt: 'login',
    redirect_uri: 'trevalo:/callback',
    code_challenge_method: 'S256',
  });
  const { code_verifier = '' } = sentTo('/token')[0]?.fields ?? {};
  const { createHash } = jest.requireActual<typeof import('node:crypto')>('node:crypto');
  const challenge = createHash('sha256').update(code_verifier).digest('base64url');
  expect(query.get('code_challenge')).toBe(challenge);

  returned = () => 'trevalo:/callback?code=stolen&state=other';
  await expect(signIn()).rejects.toThrow('The sign-in did not succeed.');
  returned = (state) => `trevalo:/callback?error=access_denied&state=${state}`;
  await expect(signIn()).rejects.toMatchObject({ code: 'access_denied' });
  jest.mocked(openAuthSessionAsync).mockResolvedValue({ type: 'cancel' } as never);
  await expect(signIn()).rejects.toMatchObject({ code: '-1200' });
});
