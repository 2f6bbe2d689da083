import { randomBytes } from 'node:crypto';
import { responseStatus } from '../src/constants';
import { type DemoUser, findUser } from './accounts';
import type { BackendContext } from './context';

/** Seconds that a session lasts. */
const lifetime = 3600;
/** Wrong passwords that lock a user. */
const allowedFailures = 5;

export const createToken = () => randomBytes(24).toString('base64url');

/** Starts a session and returns its tokens, in the format of the identity provider. */
export function openSession({ state }: BackendContext, userId: string) {
  const accessToken = createToken();
  const refreshToken = createToken();
  const expiresAt = Date.now() + lifetime * 1000;
  state.sessions.set(accessToken, { userId, accessToken, refreshToken, expiresAt });
  return {
    access_token: accessToken,
    refresh_token: refreshToken,
    id_token: createToken(),
    token_type: 'Bearer',
    expires_in: lifetime,
  };
}

interface PasswordCheck {
  user?: DemoUser;
  reason?: string;
  status?: string;
}

/** Returns the user with this name and password, or the reason for an error. */
export function checkPassword(
  { state }: BackendContext,
  name: string,
  password: string,
): PasswordCheck {
  const user = findUser(state.users, name);
  if (!user) return { reason: 'Unknown name or wrong password' };
  if (user.failedSignIns >= allowedFailures) {
    return { reason: 'This user is locked', status: responseStatus.OKTA_CUSTOMER_LOCKED };
  }
  if (user.password !== password) {
    user.failedSignIns += 1;
    return { reason: 'Unknown name or wrong password' };
  }
  user.failedSignIns = 0;
  return { user };
}
