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

/** How a session begins and ends besides the credentials form and the account menu. */
export function useSession() {
  const api = useSessionApi();
  return {
    /** Takes the user's name at the identity provider, and the token that the provider gave. */
    logIn: (userId: string, token: string) => logIn(api, userId, token),
    /** Signs the user out, but leaves the identity provider's own tokens. */
    logOut: () => logOut(api),
  };
}
