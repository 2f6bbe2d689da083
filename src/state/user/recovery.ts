import type { AppThunk } from '../thunk';

/** What the steps of a password recovery hand on. Kept in memory only: the state store is saved. */
interface PasswordRecovery {
  /** Who recovers the password; a code is sent again to them. */
  username?: string;
  /** From the request for a code. */
  recoveryToken?: string;
  /** From the check of the code; whoever has it can set a password. */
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
