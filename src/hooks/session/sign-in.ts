import { type RemoteConfiguration, readConfiguration } from '#/api/configuration-values';
import { setLocalItem } from '#/api/storage';
import { customData, startCustomTimer } from '#/hooks/app/monitoring';
import type { RootState } from '#/state/root-state';
import type { Credentials } from '#/state/user/remembered';
import { accessToken, getIdentity } from './identity';
import { finishLogOut } from './sign-out';

/** The user who signs in: an e-mail address, or otherwise a phone number. */
export type Identifier = Pick<Credentials, 'email' | 'mobile'>;

/** Returns the user's id in the account service. */
export function getUserId({ email, mobile }: Identifier, state: RootState): string {
  const { Config_MobileSuffix = '' } = readConfiguration(state.global.featureFlags);
  return email || mobile + Config_MobileSuffix;
}

function getUserName(user: Identifier, state: RootState): string {
  const { Config_OktaUserPrefix = '' }: Partial<RemoteConfiguration> = readConfiguration(
    state.global.featureFlags,
  );
  return Config_OktaUserPrefix + getUserId(user, state);
}

/** Signs in with a password. Throws the error of the identity provider if it rejects the user. */
export async function signIn({ password, ...user }: Credentials, state: RootState): Promise<void> {
  finishLogOut();
  const identity = await getIdentity();
  const { access_token } = await identity.signIn({ username: getUserName(user, state), password });
  setLocalItem(accessToken, access_token);
  startCustomTimer(customData.Home_API_New);
}
