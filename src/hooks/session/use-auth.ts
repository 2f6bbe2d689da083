import { useEffect } from 'react';
import { getRemoteFlags } from '#/api/remote-flags';
import { getLocalItem } from '#/api/storage';
import { RedirectFrom } from '#/constants';
import { customData, startCustomTimer } from '#/hooks/app/monitoring';
import type { ScreenName } from '#/hooks/navigation/screen-params';
import { navigationService, sessionViews } from '#/hooks/navigation/types';
import { contentTimeoutFailure } from '#/state/global/actions';
import { withLoader } from '#/state/global/with-loader';
import { setCartPending } from '#/state/product-cart/actions';
import { checkAccountAction } from '#/state/user/account';
import { loginUserSuccess } from '#/state/user/actions';
import { logoutAction, noteSession } from '#/state/user/session';
import { loadAccount } from './account';
import { followAccount, installGuard, keepPermittedUser } from './guard';
import { accessToken, fetchRefreshedToken, isAuthenticated } from './identity';
import { checkRedirection, type Origin, shouldRedirectToStoreSelection } from './routing';
import { type SessionApi, useSessionApi } from './session-api';
import { clearUserData, handleLogOut, leaveClosedAccount, logoutUserForcefully } from './sign-out';

/**
 * Options for a user who goes on where they were: nothing that is held and up to date is loaded
 * again.
 */
const silentLoad = {
  updateCurrentStore: true,
  isLogin: true,
  useCurrentAsDefault: true,
  forceChange: false,
};

/**
 * Whether there is no word against a user, but nothing to show them either: their account is not held
 * (a full disk, another version of the app) and could not be loaded.
 */
async function isAccountMissing({ dispatchApi, getState }: SessionApi): Promise<boolean> {
  if (getState().user.userDetail) return false;
  const { enableAccountBff } = getRemoteFlags();
  return !(await dispatchApi(checkAccountAction, { enableAccountBff })).isRefused;
}

/** Leads from the splash into the app, or to the welcome and login screens. */
async function checkAuthentication(api: SessionApi, route: string): Promise<void> {
  const isSameSession = noteSession();
  if (!getLocalItem(accessToken)) {
    // The app was closed in the middle of a sign-out, or with the browser's tab, which takes the
    // token along but nothing else of the user.
    if (api.getState().user.loginstatus) {
      await clearUserData();
      api.dispatch(logoutAction());
    }
    navigationService.current?.ResetToInitial(sessionViews.welcome);
    return;
  }
  const { authenticated } = await isAuthenticated();
  if (!authenticated && (await fetchRefreshedToken()) === 'over') {
    await logoutUserForcefully(api);
    return;
  }
  startCustomTimer(customData.Home_API_New);
  const isStart = route === sessionViews.splash;
  const account = !isStart || (await loadAccount(api, silentLoad));
  // Another call may have been refused meanwhile, and the user sent away.
  if (!isSameSession()) return;
  if (!account && (await isAccountMissing(api))) {
    // As for anything else that the start can't do without: the next one tries again.
    api.dispatch(contentTimeoutFailure(true));
    return;
  }
  if (!(await keepPermittedUser(api))) return;
  api.dispatch(loginUserSuccess());
  checkRedirection(api, { from: isStart ? RedirectFrom.Splash : RedirectFrom.Login });
}

let handOver: Promise<void> | undefined;

/** Begins the way into the app. The splash may ask again while the first one is still under way. */
function initializeOkta(api: SessionApi, route: string): Promise<void> {
  handOver ??= checkAuthentication(api, route).finally(() => {
    handOver = undefined;
  });
  return handOver;
}

interface AutoLoginOptions {
  value?: unknown;
  /** Whether to lead the user on. False when a load was refused and will be tried again. */
  canRedirect?: boolean;
  /** Whether the user has come back to the app, which only needs new tokens. */
  isUpdateTokenOnly?: boolean;
}

/**
 * Renews the session of the running app. Whoever is signed in stays where they are, also when nothing
 * new comes: the next call tells whether the session is over.
 */
async function authenticateAutoLogin(
  api: SessionApi,
  { canRedirect = true }: AutoLoginOptions = {},
): Promise<void> {
  if (!getLocalItem(accessToken)) {
    await logoutUserForcefully(api);
    return;
  }
  const isSameSession = noteSession();
  if ((await fetchRefreshedToken()) !== 'renewed' || !canRedirect) return;
  await loadAccount(api, silentLoad);
  if (isSameSession()) await followAccount(api);
}

/** The session: how it goes on from one start to the next, and how it ends. */
export function useAuth() {
  const api = useSessionApi();
  useEffect(() => installGuard(api), [api]);

  // Users who sign out see the loader: a slow device takes its time to forget what it has kept.
  return {
    initializeOkta: (route: string) => initializeOkta(api, route),
    authenticateAutoLogin: (options?: AutoLoginOptions) => authenticateAutoLogin(api, options),
    async handleLogOut(route?: ScreenName): Promise<void> {
      // The basket's last changes still go out in the user's name.
      api.dispatch(setCartPending());
      await api.dispatch(withLoader(() => handleLogOut(api, route)));
    },
    leaveClosedAccount: () => api.dispatch(withLoader(() => leaveClosedAccount(api))),
    shouldRedirectToStoreSelection: (from: Origin) => shouldRedirectToStoreSelection(api, from),
    clearUserData,
  };
}
