import type { AppThunk } from '../thunk';

/**
 * Data that the steps of a new password pass on. It is kept in memory only, because the Redux
 * store is saved.
 */
interface PasswordRecovery {
  /** Sign-in name of the user, for sending another code. */
  username?: string;
  /** Token from the response to the request for a code. */
  recoveryToken?: string;
  /** True once that token is used up. Another code, also one by e-mail, then needs a new token. */
  isTokenUsed?: boolean;
  /** Token from the response to the code; it allows setting a new password. */
  stateToken?: string;
  /** The code that was accepted. It only works once. */
  acceptedCode?: string;
  /** New passwords that the server may have saved, though its response was lost. */
  unconfirmed?: { userId: string; passwords: readonly string[] };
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

/** Returns true if this user id may be taken by the user's own change, whose response was lost. */
export const mayHaveChanged = (userId: string): boolean => recovery.unconfirmed?.userId === userId;

export const setEmailForResendCode =
  (username: string): AppThunk =>
  () =>
    keepForRecovery({ username });
