import type { AppThunk } from '../thunk';
import { logoutUserSuccess } from './actions';
import { endRecovery } from './recovery';

let session = 0;

/**
 * Call this before an `await`. The returned function tells whether the same user is still signed
 * in; if not, drop the response.
 */
export function createSessionCheck(): () => boolean {
  const sessionAtStart = session;
  return () => sessionAtStart === session;
}

/** Makes all pending responses count as outdated. */
export function endSession(): void {
  session += 1;
}

/** Signs out, and removes the user's data from the Redux store. */
export const logoutAction = (): AppThunk => (dispatch) => {
  endSession();
  endRecovery();
  dispatch(logoutUserSuccess());
};
