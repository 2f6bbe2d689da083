import type { AppThunk } from '../thunk';
import { logoutUserSuccess } from './actions';
import { endRecovery } from './recovery';

let session = 0;

/** Notes who is signed in before a wait. What arrives after they have left belongs to nobody. */
export function noteSession(): () => boolean {
  const noted = session;
  return () => noted === session;
}

/** Makes void whatever was asked for until now. */
export function endSession(): void {
  session += 1;
}

/** Forgets the user and what the Redux store holds of them. */
export const logoutAction = (): AppThunk => (dispatch) => {
  endSession();
  endRecovery();
  dispatch(logoutUserSuccess());
};
