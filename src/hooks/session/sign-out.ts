import { CacheService, CONSTANTS } from '#/api/cache-service';
import { removeItemsOf, setLocalItem } from '#/api/storage';
import { navigationService } from '#/hooks/navigation/navigation-service';
import { sessionViews } from '#/hooks/navigation/routes';
import type { ScreenName } from '#/hooks/navigation/screen-params';
import { toastHost } from '#/hooks/ui/toast-host';
import { removeRemembered } from '#/state/user/remembered';
import { endSession, logoutAction } from '#/state/user/session';
import { clearResponses } from '#/sync/response-cache';
import { invokeAsync } from '#/utils/deferred';
import { getIdentity } from './identity';
import { signoutUserFromAirship } from './push-contact';
import type { SessionApi } from './session-api';

/** Cache keys that stay after a sign-out, since the next user needs them too. */
const keptCacheKeys: readonly string[] = [
  CONSTANTS.deeplink,
  CONSTANTS.deeplinkRouteTypeId,
  CONSTANTS.loginPointsStoreId,
];

/**
 * Removes all data of the user outside the Redux store, except the login data if they want to be
 * remembered.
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
    // Ignored: the access token has already been deleted here, and without the provider's tokens it
    // expires within an hour.
  }
}

const stateDelayMs = 300;

let finishSignOut: (() => void) | undefined;

/**
 * Removes the user from the Redux state after a delay, because the closing screens still render
 * their data.
 */
function forgetUserSoon({ dispatch }: SessionApi): void {
  finishSignOut?.();
  const finish = () => {
    clearTimeout(timer);
    finishSignOut = undefined;
    dispatch(logoutAction());
  };
  const timer = invokeAsync(finish, stateDelayMs);
  finishSignOut = finish;
}

/**
 * Finishes a delayed sign-out. Must be called before a sign-in, or it would affect the next user.
 */
export function finishLogOut(): void {
  finishSignOut?.();
  toastHost.clear();
}

/**
 * Signs the user out and removes all of their data, except the login data if they want to be
 * remembered.
 */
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
