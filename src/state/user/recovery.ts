import type { AppThunk } from '../thunk';

/** What the steps of a password recovery hand on. Kept in memory only: the Redux store is saved. */
interface PasswordRecovery {
  /** Sign-in name of the user who recovers the password, for sending a code again. */
  username?: string;
  /** Token from the request for a code. */
  recoveryToken?: string;
  /** Token from the check of the code; whoever has it can set a password. */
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
