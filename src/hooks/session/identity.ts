import { environment } from '#/api/environment';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { checkInternetStatus } from '#/platform/connectivity';
import { identityClient } from '#/platform/identity';
import { IdentityError } from '#/platform/identity/error';
import type { IdentityClient } from '#/platform/identity/types';
import { noteSession } from '#/state/user/session';
import { startStopwatch } from '#/utils/stopwatch';

/** The fast store's key for the token that goes out with every call. */
export const accessToken = 'accessToken';

/** Milliseconds after a refresh in which another one brings nothing new. */
const minRefreshIntervalMs = 5_000;

/**
 * How a refresh of the tokens has ended. "over" is the provider's word that nobody is signed in any
 * more; "unknown" is no response, and no reason to send anybody away.
 */
export type Renewal = 'renewed' | 'resting' | 'over' | 'unknown';

let configuration: Promise<void> | undefined;
let running: Promise<Renewal> | undefined;
let getTimeSinceRenewal = () => Number.POSITIVE_INFINITY;

/** The provider's client, ready for use. */
export async function getIdentity(): Promise<IdentityClient> {
  const { OKTA_CLIENT_ID, OKTA_DISCOVERY_URI, OKTA_REDIRECT_URI } = environment;
  configuration ??= identityClient.createConfig({
    clientId: OKTA_CLIENT_ID,
    redirectUri: `${OKTA_REDIRECT_URI}:/callback`,
    endSessionRedirectUri: `${OKTA_REDIRECT_URI}:/logout`,
    discoveryUri: OKTA_DISCOVERY_URI,
    scopes: ['openid', 'profile', 'offline_access'],
    requireHardwareBackedKeyStore: false,
  });
  try {
    await configuration;
  } catch (error) {
    configuration = undefined;
    throw error;
  }
  return identityClient;
}

/**
 * Codes with which the provider refuses a user. Any other speaks of the app or of the provider
 * itself, and passes.
 */
const refusals: readonly (string | undefined)[] = [
  'E0000004',
  'invalid_grant',
  'access_denied',
  'login_required',
];

/** Whether the user has closed the provider's page, which needs no word. */
export function isClosedByUser(error: unknown): boolean {
  return error instanceof IdentityError && error.code === '-1200';
}

/** Whether the provider has decided against the user. */
export function isRefusal(error: unknown): boolean {
  return error instanceof IdentityError && refusals.includes(error.code);
}

async function requestTokens(): Promise<Renewal> {
  const isSameSession = noteSession();
  try {
    const identity = await getIdentity();
    const tokens = await identity.refreshTokens();
    if (!isSameSession()) return 'unknown';
    getTimeSinceRenewal = startStopwatch();
    setLocalItem(accessToken, tokens.access_token);
    // On a full disk the calls go on with the old token, whose refusal then says nothing of the
    // user.
    return getLocalItem(accessToken) === tokens.access_token ? 'renewed' : 'unknown';
  } catch (error) {
    return isRefusal(error) ? 'over' : 'unknown';
  }
}

function startRefresh(): Promise<Renewal> {
  running ??= requestTokens().finally(() => {
    running = undefined;
  });
  return running;
}

/** Gets a new access token and keeps it. Whoever asks meanwhile shares the response. */
export async function fetchRefreshedToken(): Promise<Renewal> {
  if (!(await checkInternetStatus())) return 'unknown';
  if (!running && getTimeSinceRenewal() < minRefreshIntervalMs) return 'resting';
  return startRefresh();
}

/** For a request that goes out now: gets another token should the server refuse this one. */
export function prepareRenewal(usedToken: string): () => Promise<string | undefined> {
  const isSameSession = noteSession();
  const findOther = () => {
    const token = getLocalItem<string>(accessToken);
    return isSameSession() && token && token !== usedToken ? token : undefined;
  };
  return async () => {
    // Another refused request may have brought a new token already.
    if (!findOther() && isSameSession()) await fetchRefreshedToken();
    return findOther();
  };
}

/** Waits for a refresh that is under way, so as not to judge by tokens that are being replaced. */
export async function isAuthenticated(): Promise<{ authenticated: boolean }> {
  try {
    const identity = await getIdentity();
    await running;
    return await identity.isAuthenticated();
  } catch {
    return { authenticated: false };
  }
}

/** At the start of the app: has the tokens refreshed unless they are still good. */
export async function handleRefreshToken(): Promise<void> {
  // Also for nobody: the client still has to end what was signed out without a connection.
  await getIdentity();
  if (!getLocalItem(accessToken)) return;
  const { authenticated } = await isAuthenticated();
  if (!authenticated) void startRefresh();
}
