import { CacheService, CONSTANTS } from '#/api/cache-service';
import { removeLocalItem, setLocalItem } from '#/api/storage';
import { storeSelector } from '#/constants';
import { navigationService, sessionViews } from '#/hooks/navigation/types';
import { removeRemembered } from '#/state/user/remembered';
import { endSession, logoutAction } from '#/state/user/session';
import { invokeAsync } from '#/utils/deferred';
import { accessToken, getIdentity } from './identity';
import { signoutUserFromAirship } from './push-contact';
import type { SessionApi } from './session-api';

/** What the run of the app goes on to need, whoever signs in next. */
const keptCacheKeys: readonly string[] = [
  CONSTANTS.accountClosed,
  CONSTANTS.deeplink,
  CONSTANTS.deeplinkRouteTypeId,
  CONSTANTS.loginPointsStoreId,
];

/** What the fast store has of the user and their stores; the background sync begins anew too. */
const userItems = [
  accessToken,
  storeSelector,
  'beneficiaryDetailBackUp',
  'beneficiaryDetail',
  'RecentSearch',
  'RecentNotificationSearch',
  'storeConfig',
  'content-header-config-with-token',
  'product_api_req_params',
  'last-Background-Fetch-At',
  'is-Background-Fetch-Successful',
  'Background_Sync_Interval_Minutes',
  'Content_Stale_Threshold_Hours_ByStore',
  'enable_Offline_Cache_Products',
  'enable_Offline_Cache_Content_By_Store',
  'content-api-version',
];

/** Removes what is kept of the user outside the state store. Who wants to be remembered still is. */
export async function clearUserData(): Promise<void> {
  for (const key of Object.values(CONSTANTS)) {
    if (!keptCacheKeys.includes(key)) CacheService.deleteCache(key);
  }
  for (const key of userItems) removeLocalItem(key);
  await removeRemembered();
}

export async function clearIdentityTokens(): Promise<void> {
  try {
    const identity = await getIdentity();
    await identity.clearTokens();
  } catch {
    // Without them the access token is worth nothing after an hour, and it is gone from here.
  }
}

const stateDelay = 300;

let finishLeaving: (() => void) | undefined;

/** The screens that are going away still draw their user. */
function forgetUserSoon({ dispatch }: SessionApi): void {
  finishLogOut();
  const finish = () => {
    clearTimeout(timer);
    finishLeaving = undefined;
    dispatch(logoutAction());
  };
  const timer = invokeAsync(finish, stateDelay);
  finishLeaving = finish;
}

/** Before a sign-in: what is still due of a sign-out would hit the next user. */
export function finishLogOut(): void {
  finishLeaving?.();
}

/** Signs the user out and leaves nothing of them but, where they want it, what they sign in with. */
export async function handleLogOut(
  api: SessionApi,
  route: string = sessionViews.welcome,
): Promise<void> {
  endSession();
  setLocalItem('fresh_login', true);
  await Promise.all([clearUserData(), clearIdentityTokens()]);
  CacheService.setCache(CONSTANTS.forceContentFresh, true);
  const navigation = navigationService.current;
  if (navigation?.getCurrentRoute() !== sessionViews.login) {
    navigation?.ResetToInitial(route, route === sessionViews.welcome ? { logout: true } : {});
  }
  forgetUserSoon(api);
}

/** For whom the servers no longer accept. */
export async function logoutUserForcefully(api: SessionApi): Promise<void> {
  signoutUserFromAirship();
  await handleLogOut(api, sessionViews.login);
}
