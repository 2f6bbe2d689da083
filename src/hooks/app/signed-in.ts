import { getLocalItem } from '#/api/storage';
import type { RootState } from '#/state/root-state';

/** Returns true if the user is signed in. A stored token counts before the account is loaded. */
export function isSignedIn({ user }: RootState): boolean {
  return user.loginstatus === true || Boolean(getLocalItem('accessToken'));
}
