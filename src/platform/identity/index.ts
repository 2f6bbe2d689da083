import { CryptoDigestAlgorithm, CryptoEncoding, digestStringAsync } from 'expo-crypto';
import { network } from '#/platform/connectivity/network';
import { randomHex } from '#/platform/random';
import { endSession, revokeEnded } from './ended-sessions';
import { IdentityError } from './error';
import {
  configure,
  createForm,
  findEndpoints,
  getConfiguration,
  getProviderOrigin,
  request,
  withTimeout,
} from './provider';
import { signInPage } from './sign-in-page';
import { tokenStore } from './token-store';
import type { IdentityClient, IdentityTokens, IdentityUser, KeptTokens, SignInPage } from './types';

type Fields = Record<string, string>;
type Credentials = Parameters<IdentityClient['signIn']>[0];

let refresh: Promise<IdentityTokens> | undefined;
let isWatching = false;
/** Counts the sign-ins and their ends: tokens that were asked for before the last one are void. */
let session = 0;

function isGood({ expiresAt, expires_in: lifetime = Number.POSITIVE_INFINITY }: KeptTokens) {
  const left = expiresAt - Date.now();
  // Whoever has more time left than the provider gave has set the clock back.
  return left > 0 && left <= lifetime * 1000;
}

async function requestTokens(
  fields: Fields,
  asked: number,
  former?: KeptTokens,
): Promise<IdentityTokens> {
  const { token_endpoint } = await findEndpoints();
  const tokens = await request<IdentityTokens | null>(token_endpoint, createForm(fields));
  if (asked !== session) throw new IdentityError({ errorSummary: 'The session has ended.' });
  if (!tokens?.access_token)
    throw new IdentityError({ errorSummary: 'The provider gave no token.' });
  const lifetime = tokens.expires_in ?? Number.POSITIVE_INFINITY;
  await tokenStore.write({
    // A provider that goes on with the same refresh token doesn't repeat it.
    refresh_token: former?.refresh_token,
    ...tokens,
    signInId: former?.signInId ?? randomHex(8),
    expiresAt: Math.min(Date.now() + lifetime * 1000, Number.MAX_SAFE_INTEGER),
  });
  return tokens;
}

async function refreshTokens(): Promise<IdentityTokens> {
  const asked = session;
  const known = await tokenStore.read();
  return tokenStore.renew(async () => {
    const tokens = await tokenStore.read();
    if (!tokens?.refresh_token) {
      throw new IdentityError({ errorSummary: 'Nobody is signed in.', code: 'login_required' });
    }
    const isRenewed = tokens.access_token !== known?.access_token;
    if (isRenewed && isGood(tokens)) return tokens;
    const { refresh_token } = tokens;
    return requestTokens({ grant_type: 'refresh_token', refresh_token }, asked, tokens);
  });
}

async function toChallenge(verifier: string): Promise<string> {
  const hash = await digestStringAsync(CryptoDigestAlgorithm.SHA256, verifier, {
    encoding: CryptoEncoding.BASE64,
  });
  return hash.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
}

type AskForCode = (
  code: Parameters<SignInPage['requestSilently']>[0],
) => Promise<URLSearchParams | undefined>;

/** Has the provider send a code that only this app can use, and exchanges it for tokens. */
async function signInWithCode(parameters: Fields, ask: AskForCode): Promise<IdentityTokens> {
  const asked = session;
  const { clientId, redirectUri: configured, scopes } = getConfiguration();
  const { authorization_endpoint } = await findEndpoints();
  const redirectUri = signInPage.getRedirectUri(configured);
  const state = randomHex(16);
  const verifier = randomHex(32);
  const query = new URLSearchParams({
    response_type: 'code',
    client_id: clientId,
    redirect_uri: redirectUri,
    scope: scopes.join(' '),
    state,
    nonce: randomHex(16),
    code_challenge: await toChallenge(verifier),
    code_challenge_method: 'S256',
    ...parameters,
  });
  const answer = await ask({ address: `${authorization_endpoint}?${query}`, redirectUri, state });
  if (!answer) throw new IdentityError({ errorSummary: 'The page was closed.', code: '-1200' });
  const code = answer.get('code');
  if (!code || answer.get('state') !== state) {
    throw new IdentityError({
      errorSummary: answer.get('error_description') ?? 'The sign-in did not succeed.',
      code: answer.get('error') ?? undefined,
    });
  }
  const exchange = { code, redirect_uri: redirectUri, code_verifier: verifier };
  return requestTokens({ grant_type: 'authorization_code', ...exchange }, asked);
}

/** Proves the password. Gives a token with which the provider knows the user, once. */
async function getSessionToken(credentials: Credentials): Promise<string> {
  const answer = await request<{ status?: string; sessionToken?: string } | null>(
    `${getProviderOrigin()}/api/v1/authn`,
    {
      method: 'POST',
      credentials: 'omit',
      headers: { 'content-type': 'application/json', accept: 'application/json' },
      body: JSON.stringify(credentials),
    },
  );
  if (answer?.status === 'SUCCESS' && answer.sessionToken) return answer.sessionToken;
  const errorSummary = `The sign-in has got no further than ${answer?.status}.`;
  throw new IdentityError({ errorSummary, status: answer?.status });
}

/** Codes with which the provider turns away a user. */
const refusals = ['E0000004', 'access_denied'];

export const identityClient: IdentityClient = {
  async createConfig(next) {
    configure(next);
    if (!isWatching) network.onChange(revokeEnded);
    isWatching = true;
    void revokeEnded();
  },

  async isAuthenticated() {
    const tokens = await tokenStore.read();
    return { authenticated: tokens !== undefined && isGood(tokens) };
  },

  async signIn(credentials) {
    session += 1;
    const asked = session;
    try {
      const sessionToken = await getSessionToken(credentials);
      return await signInWithCode({ sessionToken, prompt: 'none' }, (code) =>
        withTimeout((signal) => signInPage.requestSilently(code, signal)),
      );
    } catch (error) {
      const code = error instanceof IdentityError ? error.code : undefined;
      if (!code || refusals.includes(code)) throw error;
    }
    // The provider doesn't let this app in that way, but perhaps by the older one, which is off
    // unless somebody has allowed it.
    const scope = getConfiguration().scopes.join(' ');
    return requestTokens({ grant_type: 'password', ...credentials, scope }, asked);
  },

  async signInWithBrowser({ idp, reuseSession }) {
    session += 1;
    const parameters = { ...(idp && { idp }), ...(!reuseSession && { prompt: 'login' }) };
    const { access_token } = await signInWithCode(parameters, (code) =>
      signInPage.show({ ...code, reuseSession }),
    );
    return { kind: 'authorized', access_token };
  },

  // Whoever asks meanwhile gets the same answer: a provider that changes the refresh token each
  // time takes its second use for a theft.
  refreshTokens() {
    refresh ??= refreshTokens().finally(() => {
      refresh = undefined;
    });
    return refresh;
  },

  async getUser() {
    const tokens = await tokenStore.read();
    const { userinfo_endpoint } = await findEndpoints();
    return request<IdentityUser>(userinfo_endpoint, {
      headers: { authorization: `Bearer ${tokens?.access_token}` },
    });
  },

  async clearTokens() {
    session += 1;
    const tokens = await tokenStore.read();
    await tokenStore.remove();
    if (tokens) await endSession(tokens.refresh_token ?? tokens.access_token);
  },
};
