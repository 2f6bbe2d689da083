import { removeLocalItem, setLocalItem } from '#/api/storage';
import { LOGIN_USER_SUCCESS } from '#/constants';
import { loginUserSuccess } from '#/state/user/actions';
import { logoutAction } from '#/state/user/session';
import { accessToken } from './identity';
import { reportSignIn } from './monitors';
import { registeredUserOnAirship, signoutUserFromAirship } from './push-contact';
import { type SessionApi, useSessionApi } from './session-api';

export async function logIn(api: SessionApi, userId: string, token: string): Promise<void> {
  setLocalItem(accessToken, token);
  reportSignIn({ UserId: userId, LoginMessageText: LOGIN_USER_SUCCESS });
  void registeredUserOnAirship(userId);
  api.dispatch(loginUserSuccess());
}

export async function logOut(api: SessionApi): Promise<void> {
  removeLocalItem(accessToken);
  signoutUserFromAirship();
  api.dispatch(logoutAction());
}

/**
 * Starts and ends sessions, except for the login form and the account menu. Not used by the app.
 */
export function useSession() {
  const api = useSessionApi();
  return {
    /** Signs in with the user's id at the identity provider and the provider's token. */
    logIn: (userId: string, token: string) => logIn(api, userId, token),
    /** Signs the user out, but leaves the identity provider's own tokens. */
    logOut: () => logOut(api),
  };
}
