import { responseStatus } from '../src/constants';
import { demoCode, getPlainName } from './accounts';
import type { BackendContext } from './context';
import { routeState } from './state';

/**
 * Seconds for which a user is locked out after too many wrong codes or too many requests for codes.
 */
export const lockOutSeconds = 300;
const allowedFailures = 3;
const allowedRequests = 5;
/** Seconds after which a code is too old. */
const codeLifetime = 600;
/** A code that always counts as expired, so that this error can be tried without waiting. */
export const expiredCode = '000109';
/** Phone numbers with this ending count as having requested too many codes. */
const lockedEnding = '0000110';

const { INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110: locked } = responseStatus;

interface SentCodes {
  failures: number;
  requests: number;
  lockedUntil: number;
  sentAt?: number;
  /** The phone number or e-mail address that the last code went to. */
  target: string;
}

const getCodes = routeState(() => ({
  /** Codes by the plain name of the user whom they are for. */
  sent: new Map<string, SentCodes>(),
  /**
   * Users, phone numbers and e-mail addresses that were verified with a code, which hasn't been
   * used yet.
   */
  verified: new Set<string>(),
}));

function getSent(context: BackendContext, name: string): SentCodes {
  const { sent } = getCodes(context);
  const existing = sent.get(name) ?? { failures: 0, requests: 0, lockedUntil: 0, target: name };
  sent.set(name, existing);
  return existing;
}

const isLocked = (name: string, { lockedUntil }: SentCodes) =>
  name.endsWith(lockedEnding) || lockedUntil > Date.now();

function lock(codes: SentCodes) {
  Object.assign(codes, {
    failures: 0,
    requests: 0,
    lockedUntil: Date.now() + lockOutSeconds * 1000,
  });
  return locked;
}

const isOlderThan = (seconds: number, { sentAt }: SentCodes) =>
  sentAt !== undefined && Date.now() - sentAt > seconds * 1000;

/**
 * Registers a new code for the user, or for another phone number or e-mail address of the user.
 * Returns an error code if it can't be sent.
 */
export function requestCode(
  context: BackendContext,
  userName: string,
  target = userName,
): string | undefined {
  const name = getPlainName(userName);
  const codes = getSent(context, name);
  if (isLocked(name, codes)) return locked;
  if (isOlderThan(lockOutSeconds, codes)) codes.requests = 0;
  codes.requests += 1;
  if (codes.requests > allowedRequests) return lock(codes);
  Object.assign(codes, { sentAt: Date.now(), target: getPlainName(target) });
  return undefined;
}

/** Returns true if the last code of this user went to this phone number or e-mail address. */
export const isLastTarget = (context: BackendContext, userName: string, target: string) =>
  getSent(context, getPlainName(userName)).target === getPlainName(target);

/** Checks a code. Returns an error code, or undefined if it is correct. */
export function findCodeProblem(
  context: BackendContext,
  userName: string,
  code: unknown,
): string | undefined {
  const name = getPlainName(userName);
  const codes = getSent(context, name);
  if (isLocked(name, codes)) return locked;
  if (code === expiredCode || (code === demoCode && isOlderThan(codeLifetime, codes))) {
    return responseStatus.BACKEND_OTP_EXPIRED_109;
  }
  if (code === demoCode) {
    const { sent, verified } = getCodes(context);
    sent.delete(name);
    verified.add(name).add(codes.target);
    return undefined;
  }
  codes.failures += 1;
  return codes.failures > allowedFailures
    ? lock(codes)
    : responseStatus.INCORRECT_OTP_VERIFICATION_CODE_105;
}

/** Returns true if this user, phone number or e-mail address was verified with a code. */
export const isVerified = (context: BackendContext, name: string) =>
  getCodes(context).verified.has(getPlainName(name));

/** Deletes the verification, because it is only valid for one change. */
export function clearVerification(context: BackendContext, name: string): void {
  getCodes(context).verified.delete(getPlainName(name));
}
