import { readConfiguration } from '#/api/configuration-values';
import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { getLocalItem } from '#/api/storage';
import {
  Error as errorKeys,
  useFeatureFlags as getCountryFlags,
  IgnoreAPIAt401ForRememberMe,
  responseStatus,
} from '#/constants';
import { navigationService, sessionViews } from '#/hooks/navigation/types';
import { getAllContentAction } from '#/state/global/loading';
import { withLoader } from '#/state/global/with-loader';
import { showOverlayAction } from '#/state/overlay/actions';
import { checkAccountAction } from '#/state/user/account';
import { type Credentials, checkRememberMe } from '#/state/user/remembered';
import { noteSession } from '#/state/user/session';
import { verifyUserProfileId } from '#/state/user/verification';
import { type FailedResponse, setApiResponseRef } from '#/utils/api-responses';
import { isPermitted, loadAccount, updateAccount } from './account';
import { accessToken, fetchRefreshedToken, isRefusal, prepareRenewal } from './identity';
import { openChangedDocuments } from './routing';
import type { SessionApi } from './session-api';
import { getUserId, signIn } from './sign-in';
import { logoutUserForcefully } from './sign-out';

// What happens when a server no longer accepts the signed-in user. Nobody is signed out because a
// token has run out or a response is missing: only when the provider or the server says so.

/**
 * Gives the result of a step. Fails if the user has signed out meanwhile, also when another one has
 * come.
 */
async function inSession<Result>(step: Promise<Result>): Promise<Result> {
  const isSameSession = noteSession();
  const result = await step;
  if (!isSameSession()) throw new Error('The user has signed out');
  return result;
}

/** Signs the user out unless the account held lets them work in the app. */
export async function keepPermittedUser(api: SessionApi): Promise<boolean> {
  const isKept = isPermitted(api.getState().user.userDetail);
  if (!isKept) await logoutUserForcefully(api);
  return isKept;
}

/** What a newly loaded account may mean for somebody who is in the app already. */
export async function followAccount(api: SessionApi): Promise<void> {
  if (!(await keepPermittedUser(api)) || openChangedDocuments(api)) return;
  const { allStores = [], currentStore } = api.getState().store;
  // The store that they worked in is theirs no more.
  const isStoreLost = allStores.length > 1 && !currentStore;
  if (isStoreLost) navigationService.current?.ResetToInitial(sessionViews.storeSelection);
}

/** Takes in that the rights of the user's stores have changed. */
async function handleCustomerStoreUpdateError(api: SessionApi): Promise<void> {
  const changes = { IsStorePermissionUpdated: false, updateCurrentStore: true, hideLoading: true };
  if (await inSession(updateAccount(api, changes))) await followAccount(api);
}

/** Takes in that another version of a legal document was published. */
async function handleTermsAndConditionsUpdate(api: SessionApi): Promise<void> {
  const { featureFlags, currentLanguage } = api.getState().global;
  const { Config_ContentApiVersion, Config_Content_Version } = readConfiguration(featureFlags);
  await inSession(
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
  await followAccount(api);
}

/**
 * Whether the server accepts the user again. A new token doesn't help where it refuses for another
 * reason.
 */
async function isAccepted(api: SessionApi): Promise<boolean> {
  const { enableAccountBff } = getRemoteFlags();
  const { isRefused, account } = await api.dispatchApi(checkAccountAction, { enableAccountBff });
  return !isRefused && (!account?.customers?.id || isPermitted(account));
}

/** Signs the remembered user in again; they stay where they are. */
async function oktaLogin(api: SessionApi, credentials: Credentials): Promise<void> {
  const { userDetail } = api.getState().user;
  const userId = getUserId(credentials, api.getState());
  const known = await inSession(api.dispatchApi(verifyUserProfileId, { userId }));
  if (known && known.data.status === responseStatus.USER_INACTIVE) {
    await logoutUserForcefully(api);
    return;
  }
  try {
    await signIn(credentials, api.getState());
  } catch (error) {
    if (isRefusal(error)) await logoutUserForcefully(api);
    return;
  }
  await inSession(loadAccount(api, { updateCurrentStore: true, useCurrentAsDefault: true }));
  // Nobody may go on, and order, in somebody else's account.
  const isSameUser = api.getState().user.userDetail?.customers?.id === userDetail?.customers?.id;
  if (!isSameUser) await logoutUserForcefully(api);
  else await followAccount(api);
}

/**
 * Whether an account was asked for. Only the path counts: the server may be called "accounts" as
 * well.
 */
function isAccountRequest({ request }: FailedResponse): boolean {
  const address = request?.url ?? request?.responseURL ?? '';
  const [path = ''] = address.replace(/^[a-z]+:\/\/[^/]+/i, '').split('?');
  return path.includes(IgnoreAPIAt401ForRememberMe.Account);
}

async function handleAccountSpecificUnauthorized(
  api: SessionApi,
  response: FailedResponse,
): Promise<void> {
  const { isMexico } = getCountryFlags(environment.API_SITE_ID);
  if (isAccountRequest(response) && !isMexico) {
    api.dispatch(showOverlayAction(errorKeys.error_description_401));
  }
  await logoutUserForcefully(api);
}

async function handleGenericUnauthorized(api: SessionApi, response: FailedResponse): Promise<void> {
  const renewal = response.isTokenNew ? 'renewed' : await inSession(fetchRefreshedToken());
  if (renewal === 'unknown' || renewal === 'resting') return;
  if (renewal === 'renewed' && (await inSession(isAccepted(api)))) return;
  const canSignInAgain = renewal === 'over' && !isAccountRequest(response);
  const credentials = canSignInAgain ? await inSession(checkRememberMe()) : undefined;
  if (!credentials) {
    await handleAccountSpecificUnauthorized(api, response);
    return;
  }
  await api.dispatch(withLoader(() => oktaLogin(api, credentials)));
}

const handlers = new Map<unknown, (api: SessionApi) => Promise<void>>([
  [responseStatus.CUSTOMER_STORE_UPDATE_ERROR_117, handleCustomerStoreUpdateError],
  [responseStatus.TERM_AND_CONDITIONS_UPDATE_133, handleTermsAndConditionsUpdate],
]);

let isHandling = false;

/** Deals with one refusal at a time: the others are mostly further answers to the same cause. */
export async function handle401SessionExpire(
  api: SessionApi,
  response: FailedResponse,
): Promise<void> {
  // The token goes first at a sign-out. A call that was still under way must not undo it.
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

/** From now on the request clients report refusals here, whatever screen is shown. */
export function installGuard(api: SessionApi): void {
  setApiResponseRef.authenticationCheck = (response) => {
    handle401SessionExpire(api, response).catch(() => {});
  };
  setApiResponseRef.prepareRenewal = prepareRenewal;
}
