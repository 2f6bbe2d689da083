import { responseStatus } from '../src/constants';
import { demoCode, getPlainName } from './accounts';
import type { BackendContext } from './context';
import { ownState } from './state';

/** Seconds for which too many wrong codes lock somebody out. */
export const lockOutSeconds = 300;
const allowedFailures = 3;

const getCodes = ownState(() => ({
  /** By the plain name of the user who was sent a code. */
  failures: new Map<string, { count: number; lockedUntil: number }>(),
  /** Who has proved a code and not used that yet. */
  verified: new Set<string>(),
}));

export function isLockedOut(context: BackendContext, userName: string): boolean {
  const { lockedUntil = 0 } = getCodes(context).failures.get(getPlainName(userName)) ?? {};
  return lockedUntil > Date.now();
}

/** The error code of the refusal; nothing when the code is right. */
export function findCodeProblem(
  context: BackendContext,
  userName: string,
  code: unknown,
): string | undefined {
  const { failures, verified } = getCodes(context);
  const name = getPlainName(userName);
  const { INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110 } = responseStatus;
  if (isLockedOut(context, name)) return INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110;
  if (code === demoCode) {
    failures.delete(name);
    verified.add(name);
    return undefined;
  }
  const count = (failures.get(name)?.count ?? 0) + 1;
  const isLocked = count > allowedFailures;
  const lockedUntil = isLocked ? Date.now() + lockOutSeconds * 1000 : 0;
  failures.set(name, { count: isLocked ? 0 : count, lockedUntil });
  return isLocked
    ? INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110
    : responseStatus.INCORRECT_OTP_VERIFICATION_CODE_105;
}

/** Whether this user has proved a code. It counts once. */
export function takeVerifiedCode(context: BackendContext, userName: string): boolean {
  return getCodes(context).verified.delete(getPlainName(userName));
}
