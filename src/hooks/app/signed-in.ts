import { getLocalItem } from '#/api/storage';
import type { RootState } from '#/state/root-state';

/** Whether somebody is signed in. A stored token counts before the account has been loaded. */
export function isSignedIn({ user }: RootState): boolean {
  return user.loginstatus === true || Boolean(getLocalItem('accessToken'));
}
