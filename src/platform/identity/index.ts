import { CryptoDigestAlgorithm, CryptoEncoding, digestStringAsync } from 'expo-crypto';
import { randomHex } from '#/platform/random';
import { IdentityError } from './error';
import { signInPage } from './sign-in-page';
import { tokenStore } from './token-store';
import type { IdentityClient, IdentityConfiguration, IdentityTokens, IdentityUser } from './types';

const timeoutMs = 30_000;
const discoveryPath = '/.well-known/openid-configuration';

interface Endpoints {
  authorization_endpoint: string;
  token_endpoint: string;
  userinfo_endpoint: string;
  revocation_endpoint?: string;
  end_session_endpoint?: string;
}

interface KeptTokens extends IdentityTokens {
  expiresAt: number;
}

/** The standard's fields of a refusal, and the two in which this provider says more. */
interface Refusal {
  error?: string;
  error_description?: string;
  errorSummary?: string;
  status?: string;
}

type Fields = Record<string, string>;

let configuration: IdentityConfiguration | undefined;
let endpoints: Promise<Endpoints> | undefined;
let refresh: Promise<IdentityTokens> | undefined;
/**
 * The tokens, not only on the disk: a full disk takes none, and the refresh token before them is
 * used up.
 */
let held: KeptTokens | undefined;
/** Counts the sign-ins and their ends: tokens that were asked for before the last one are void. */
let session = 0;

function getConfiguration(): IdentityConfiguration {
  if (!configuration) throw new IdentityError({ errorSummary: 'The client has no configuration.' });
  return configuration;
}

async function request<Answer>(address: string, init: RequestInit = {}): Promise<Answer> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeoutMs);
  try {
    const response = await fetch(address, { ...init, signal: abort.signal });
    // A public network answers with a page of its own, which must not count as the provider's word.
    if (response.ok) return await response.json();
    const refusal: Refusal = await response.json().catch(() => ({}));
    throw new IdentityError({
      errorSummary:
        refusal.errorSummary ??
        refusal.error_description ??
        `The provider answered ${response.status}.`,
      // A provider in trouble has a code for that too, which says nothing of the user.
      code: response.status < 500 && response.status !== 429 ? refusal.error : undefined,
      status: refusal.status,
    });
  } finally {
    clearTimeout(timer);
  }
}

const post = <Answer>(address: string, fields: Fields) =>
  request<Answer>(address, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded', accept: 'application/json' },
    body: new URLSearchParams(fields).toString(),
  });

function findEndpoints(): Promise<Endpoints> {
  const { discoveryUri } = getConfiguration();
  const address = discoveryUri.includes(discoveryPath)
    ? discoveryUri
    : discoveryUri.replace(/\/$/, '') + discoveryPath;
  endpoints ??= request<Endpoints | null>(address)
    .then((found) => {
      if (found?.token_endpoint) return found;
      throw new IdentityError({ errorSummary: 'The provider gave no addresses.' });
    })
    .catch((error) => {
      endpoints = undefined;
      throw error;
    });
  return endpoints;
}

async function readTokens(): Promise<KeptTokens | undefined> {
  if (held) return held;
  const text = await tokenStore.read();
  return text ? JSON.parse(text) : undefined;
}

async function requestTokens(fields: Fields): Promise<IdentityTokens> {
  const asked = session;
  const { token_endpoint } = await findEndpoints();
  const tokens = await post<IdentityTokens | null>(token_endpoint, {
    client_id: getConfiguration().clientId,
    ...fields,
  });
  if (asked !== session) throw new IdentityError({ errorSummary: 'The session has ended.' });
  if (!tokens?.access_token)
    throw new IdentityError({ errorSummary: 'The provider gave no token.' });
  const lifetime = tokens.expires_in ?? Number.POSITIVE_INFINITY;
  held = {
    // A provider that goes on with the same refresh token doesn't repeat it.
    refresh_token: fields.refresh_token,
    ...tokens,
    expiresAt: Math.min(Date.now() + lifetime * 1000, Number.MAX_SAFE_INTEGER),
  };
  await tokenStore.write(JSON.stringify(held)).catch(() => {});
  return tokens;
}

async function refreshTokens(): Promise<IdentityTokens> {
  const tokens = await readTokens();
  if (!tokens?.refresh_token) {
    throw new IdentityError({ errorSummary: 'Nobody is signed in.', code: 'login_required' });
  }
  return requestTokens({ grant_type: 'refresh_token', refresh_token: tokens.refresh_token });
}

async function toChallenge(verifier: string): Promise<string> {
  const hash = await digestStringAsync(CryptoDigestAlgorithm.SHA256, verifier, {
    encoding: CryptoEncoding.BASE64,
  });
  return hash.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
}

async function endAtProvider(tokens: KeptTokens) {
  const { revocation_endpoint, end_session_endpoint } = await findEndpoints();
  const { clientId } = getConfiguration();
  await Promise.allSettled([
    revocation_endpoint &&
      tokens.refresh_token &&
      post(revocation_endpoint, {
        client_id: clientId,
        token: tokens.refresh_token,
        token_type_hint: 'refresh_token',
      }),
    end_session_endpoint &&
      tokens.id_token &&
      post(end_session_endpoint, { client_id: clientId, id_token_hint: tokens.id_token }),
  ]);
}

export const identityClient: IdentityClient = {
  async createConfig(next) {
    configuration = next;
    endpoints = undefined;
  },

  async isAuthenticated() {
    const tokens = await readTokens();
    if (!tokens) return { authenticated: false };
    const { expiresAt, expires_in: lifetime = Number.POSITIVE_INFINITY } = tokens;
    const left = expiresAt - Date.now();
    // Whoever has more time left than the provider gave has set the clock back.
    return { authenticated: left > 0 && left <= lifetime * 1000 };
  },

  signIn({ username, password }) {
    session += 1;
    const scope = getConfiguration().scopes.join(' ');
    return requestTokens({ grant_type: 'password', username, password, scope });
  },

  async signInWithBrowser({ idp, reuseSession }) {
    session += 1;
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
      code_challenge: await toChallenge(verifier),
      code_challenge_method: 'S256',
      ...(idp && { idp }),
      ...(!reuseSession && { prompt: 'login' }),
    });
    const address = `${authorization_endpoint}?${query}`;
    const returned = await signInPage.show({ address, redirectUri, state, reuseSession });
    if (!returned) throw new IdentityError({ errorSummary: 'The page was closed.', code: '-1200' });

    const answer = new URLSearchParams(returned.slice(returned.indexOf('?')));
    const code = answer.get('code');
    if (!code || answer.get('state') !== state) {
      throw new IdentityError({
        errorSummary: answer.get('error_description') ?? 'The sign-in did not succeed.',
        code: answer.get('error') ?? undefined,
      });
    }
    const { access_token } = await requestTokens({
      grant_type: 'authorization_code',
      code,
      redirect_uri: redirectUri,
      code_verifier: verifier,
    });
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
    const tokens = await readTokens();
    const { userinfo_endpoint } = await findEndpoints();
    return request<IdentityUser>(userinfo_endpoint, {
      headers: { authorization: `Bearer ${tokens?.access_token}` },
    });
  },

  async clearTokens() {
    session += 1;
    const tokens = await readTokens();
    held = undefined;
    await tokenStore.remove();
    // Signed out is signed out, whether the provider hears of it or not.
    if (tokens) endAtProvider(tokens).catch(() => {});
  },
};
