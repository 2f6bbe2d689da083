import { readConfiguration } from '#/api/configuration-values';
import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { getLocalItem } from '#/api/storage';
import {
  Error as errorKeys,
  getCountryFlags,
  IgnoreAPIAt401ForRememberMe,
  responseStatus,
} from '#/constants';
import { navigationService } from '#/hooks/navigation/navigation-service';
import { sessionViews } from '#/hooks/navigation/routes';
import { getAllContentAction } from '#/state/global/loading';
import { withLoader } from '#/state/global/with-loader';
import { showOverlayAction } from '#/state/overlay/actions';
import { checkAccountAction } from '#/state/user/account';
import { type Credentials, checkRememberMe } from '#/state/user/remembered';
import { createSessionCheck } from '#/state/user/session';
import { verifyUserProfileId } from '#/state/user/verification';
import { type FailedResponse, setApiResponseRef } from '#/utils/api-responses';
import { isPermitted, loadAccount, updateAccount } from './account';
import { accessToken, fetchRefreshedToken, isUserRejected, renewRejectedTokens } from './identity';
import { openChangedDocuments } from './routing';
import type { SessionApi } from './session-api';
import { getUserId, signIn } from './sign-in';
import { logoutUserForcefully } from './sign-out';

// Handles requests that a server rejects for the signed-in user. An expired token or a missing
// response never signs the user out: only the identity provider or the server can decide that.

/**
 * Returns the result of a step. Throws if the user has signed out meanwhile, even if another one
 * has signed in.
 */
async function requireSameSession<Result>(step: Promise<Result>): Promise<Result> {
  const isSameSession = createSessionCheck();
  const result = await step;
  if (!isSameSession()) throw new Error('The user has signed out');
  return result;
}

/** Signs the user out unless the account in the state allows them to use the app. */
export async function signOutUnlessPermitted(api: SessionApi): Promise<boolean> {
  const isAllowed = isPermitted(api.getState().user.userDetail);
  if (!isAllowed) await logoutUserForcefully(api);
  return isAllowed;
}

/** Applies a newly loaded account for a user who is already in the app. */
export async function applyLoadedAccount(api: SessionApi): Promise<void> {
  if (!(await signOutUnlessPermitted(api)) || openChangedDocuments(api)) return;
  const { allStores = [], currentStore } = api.getState().store;
  // The user no longer has access to the store that was selected.
  const isStoreLost = allStores.length > 1 && !currentStore;
  if (isStoreLost) navigationService.current?.ResetToInitial(sessionViews.storeSelection);
}

/** Reloads the account after the permissions of the user's stores have changed. */
async function handleCustomerStoreUpdateError(api: SessionApi): Promise<void> {
  const changes = { IsStorePermissionUpdated: false, updateCurrentStore: true, hideLoading: true };
  if (await requireSameSession(updateAccount(api, changes))) await applyLoadedAccount(api);
}

/** Checks the legal documents after a new version of one was published. */
async function handleTermsAndConditionsUpdate(api: SessionApi): Promise<void> {
  const { featureFlags, currentLanguage } = api.getState().global;
  const { Config_ContentApiVersion, Config_Content_Version } = readConfiguration(featureFlags);
  await requireSameSession(
    Promise.all([
      loadAccount(api, { updateCurrentStore: true }),
      api.dispatchApi(getAllContentAction, {
        skipToken: true,
        locale: currentLanguage,
        forceChange: true,
        version: Config_ContentApiVersion,
        versionToStale: Config_Content_Version,
      }),
    ]),
  );
  await applyLoadedAccount(api);
}

/**
 * Returns whether the server accepts the user again. A new token doesn't help if it rejects the
 * user for another reason.
 */
async function isAccepted(api: SessionApi): Promise<boolean> {
  const { enableAccountBff } = getRemoteFlags();
  const { isTokenRejected, account } = await api.dispatchApi(checkAccountAction, {
    enableAccountBff,
  });
  return !isTokenRejected && (!account?.customers?.id || isPermitted(account));
}

/** Signs out a user whose session has ended, and says so. */
export async function handleEndedSession(api: SessionApi): Promise<void> {
  const { isMexico } = getCountryFlags(environment.API_SITE_ID);
  await logoutUserForcefully(api);
  // Afterwards, since a message goes with the screen on which it appeared.
  if (!isMexico) api.dispatch(showOverlayAction(errorKeys.error_description_401));
}

/** Signs the remembered user in again without changing the screen. */
async function oktaLogin(api: SessionApi, credentials: Credentials): Promise<void> {
  const { userDetail } = api.getState().user;
  const userId = getUserId(credentials, api.getState());
  const known = await requireSameSession(api.dispatchApi(verifyUserProfileId, { userId }));
  if (known && known.data.status === responseStatus.USER_INACTIVE) {
    await handleEndedSession(api);
    return;
  }
  try {
    await signIn(credentials, api.getState());
  } catch (error) {
    if (isUserRejected(error)) await handleEndedSession(api);
    return;
  }
  await requireSameSession(
    loadAccount(api, { updateCurrentStore: true, useCurrentAsDefault: true }),
  );
  // Prevents the user from continuing, and ordering, in another account.
  const isSameUser = api.getState().user.userDetail?.customers?.id === userDetail?.customers?.id;
  if (!isSameUser) await handleEndedSession(api);
  else await applyLoadedAccount(api);
}

/**
 * Returns true if the failed request was for an account. Only the path is checked, since the
 * server's name may contain "accounts" as well.
 */
function isAccountRequest({ request }: FailedResponse): boolean {
  const address = request?.url ?? request?.responseURL ?? '';
  const [path = ''] = address.replace(/^[a-z]+:\/\/[^/]+/i, '').split('?');
  return path.includes(IgnoreAPIAt401ForRememberMe.Account);
}

async function handleGenericUnauthorized(api: SessionApi, response: FailedResponse): Promise<void> {
  const renewal = response.isTokenNew ? 'renewed' : await requireSameSession(fetchRefreshedToken());
  if (renewal === 'unknown' || renewal === 'resting') return;
  if (renewal === 'renewed' && (await requireSameSession(isAccepted(api)))) return;
  const canSignInAgain = renewal === 'over' && !isAccountRequest(response);
  const credentials = canSignInAgain ? await requireSameSession(checkRememberMe()) : undefined;
  if (!credentials) {
    await handleEndedSession(api);
    return;
  }
  await api.dispatch(withLoader(() => oktaLogin(api, credentials)));
}

const handlers = new Map<unknown, (api: SessionApi) => Promise<void>>([
  [responseStatus.CUSTOMER_STORE_UPDATE_ERROR_117, handleCustomerStoreUpdateError],
  [responseStatus.TERM_AND_CONDITIONS_UPDATE_133, handleTermsAndConditionsUpdate],
]);

let isHandling = false;

/** Handles one rejected request at a time, since the others usually have the same cause. */
export async function handle401SessionExpire(
  api: SessionApi,
  response: FailedResponse,
): Promise<void> {
  // A sign-out removes the token first. A request that was still running must not undo that.
  const isSignedIn = api.getState().user.loginstatus && getLocalItem(accessToken);
  if (isHandling || !isSignedIn) return;
  isHandling = true;
  try {
    const handle = handlers.get(String(response.data?.errorCode)) ?? handleGenericUnauthorized;
    await handle(api, response);
  } finally {
    isHandling = false;
  }
}

/** Makes the API clients report rejected requests to this module, whatever screen is open. */
export function handleRejectedRequests(api: SessionApi): void {
  setApiResponseRef.authenticationCheck = (response) => {
    handle401SessionExpire(api, response).catch(() => {});
  };
  renewRejectedTokens();
}
