import type { AppThunk } from '../thunk';

/**
 * Data that the steps of a password recovery pass on. It is kept in memory only, because the Redux
 * store is saved.
 */
interface PasswordRecovery {
  /** Sign-in name of the user, for sending another code. */
  username?: string;
  /** Token from the response to the request for a code. */
  recoveryToken?: string;
  /** Token from the response to the code; it allows setting a new password. */
  stateToken?: string;
}

let recovery: PasswordRecovery = {};

export function getPasswordRecovery(): Readonly<PasswordRecovery> {
  return recovery;
}

export function keepForRecovery(part: PasswordRecovery): void {
  recovery = { ...recovery, ...part };
}

export function endRecovery(): void {
  recovery = {};
}

export const setEmailForResendCode =
  (username: string): AppThunk =>
  () =>
    keepForRecovery({ username });
