import { CacheService, CONSTANTS } from '#/api/cache-service';
import { removeItemsOf, setLocalItem } from '#/api/storage';
import type { ScreenName } from '#/hooks/navigation/screen-params';
import { navigationService, sessionViews } from '#/hooks/navigation/types';
import { toastHost } from '#/hooks/ui/toast-host';
import { removeRemembered } from '#/state/user/remembered';
import { endSession, logoutAction } from '#/state/user/session';
import { clearResponses } from '#/sync/response-cache';
import { invokeAsync } from '#/utils/deferred';
import { getIdentity } from './identity';
import { signoutUserFromAirship } from './push-contact';
import type { SessionApi } from './session-api';

/** Cache keys that the run of the app goes on to need, whoever signs in next. */
const keptCacheKeys: readonly string[] = [
  CONSTANTS.deeplink,
  CONSTANTS.deeplinkRouteTypeId,
  CONSTANTS.loginPointsStoreId,
];

/**
 * Removes what is kept of the user outside the Redux store, but for what the login remembers if
 * they want that.
 */
export async function clearUserData(): Promise<void> {
  for (const key of Object.values(CONSTANTS)) {
    if (!keptCacheKeys.includes(key)) CacheService.deleteCache(key);
  }
  removeItemsOf('user');
  await Promise.all([clearResponses(), removeRemembered()]);
}

export async function clearIdentityTokens(): Promise<void> {
  try {
    const identity = await getIdentity();
    await identity.clearTokens();
  } catch {
    // Without the provider's tokens the access token is worth nothing after an hour, and it is gone
    // from here.
  }
}

const stateDelay = 300;

let finishLeaving: (() => void) | undefined;

/** Removes the user from the state a little later: the screens that are going away still render them. */
function forgetUserSoon({ dispatch }: SessionApi): void {
  finishLeaving?.();
  const finish = () => {
    clearTimeout(timer);
    finishLeaving = undefined;
    dispatch(logoutAction());
  };
  const timer = invokeAsync(finish, stateDelay);
  finishLeaving = finish;
}

/**
 * Ends what is still due of a sign-out. To be called before a sign-in, or it would hit the next
 * user.
 */
export function finishLogOut(): void {
  finishLeaving?.();
  toastHost.hide();
}

/** Signs the user out and leaves nothing of them but, where they want it, what they sign in with. */
export async function handleLogOut(
  api: SessionApi,
  route: ScreenName = sessionViews.welcome,
): Promise<void> {
  endSession();
  await Promise.all([clearUserData(), clearIdentityTokens()]);
  setLocalItem('fresh_login', true);
  setLocalItem('fresh_login_content', true);
  CacheService.setCache(CONSTANTS.forceContentFresh, true);
  const navigation = navigationService.current;
  if (navigation?.getCurrentRoute() !== sessionViews.login) {
    navigation?.ResetToInitial(route, route === sessionViews.welcome ? { logout: true } : {});
  }
  forgetUserSoon(api);
}

/** Signs out a user whom the servers no longer accept. */
export async function logoutUserForcefully(api: SessionApi): Promise<void> {
  signoutUserFromAirship();
  await handleLogOut(api, sessionViews.login);
}

/** Signs out a user who has closed their account, and is not to be remembered. */
export async function leaveClosedAccount(api: SessionApi): Promise<void> {
  await removeRemembered({ always: true });
  await handleLogOut(api);
}
