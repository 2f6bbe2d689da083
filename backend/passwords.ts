import { responseStatus } from '../src/constants';
import type { DemoUser } from './accounts';

const tooCommon = /password|qwerty|12345678|letmein|trevalo1/i;

/**
 * Returns the error code for a password that this user can't choose, or undefined if it is valid.
 */
export function findPasswordProblem(
  user: Pick<DemoUser, 'password' | 'formerPasswords'>,
  password: string,
): string | undefined {
  if (password === user.password) return responseStatus.PASSWORD_CANNOT_BE_CURRENT_PASSWORD;
  if (user.formerPasswords.includes(password)) return responseStatus.PASSWORD_USED_BEFORE;
  if (password.length < 8 || tooCommon.test(password)) return responseStatus.COMMONLY_USED_PASSWORD;
  return undefined;
}

export function setPassword(user: DemoUser, password: string): void {
  user.formerPasswords.push(user.password);
  user.password = password;
  user.failedSignIns = 0;
}
