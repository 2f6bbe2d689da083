import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';

// A user who has typed too many wrong codes is locked out for a while. The phone remembers since
// when, so that the time goes on running while the app is closed.

const description = 'description';

/**
 * Key for the start of a lock-out. A user id without an "@" names nobody; all of those share one
 * time.
 */
const startOf = (userId: string) => `currentTime${/^(.*?)@/.exec(userId)?.[1] ?? ''}` as const;

/** Keeps the start of a lock-out. A second refusal doesn't begin the time again. */
export function setLocalData(userId: string): void {
  if (!getLocalItem(startOf(userId))) setLocalItem(startOf(userId), Date.now());
}

export function removeLocalData(userId: string): void {
  removeLocalItem(startOf(userId));
  removeLocalItem(description);
}

/** A text that another part of the app has left to explain the lock-out. */
export const getLockOutText = () => getLocalItem<string>(description) || undefined;

/**
 * Seconds until a lock-out ends. After the period it is the whole period again, for a user who is
 * still refused.
 */
export function getLockOutSeconds(userId: string, period: number): number {
  const start = Number(getLocalItem(startOf(userId))) || 0;
  const left = Math.floor(period - Math.abs(Date.now() - start) / 1000);
  return left < 0 ? period : left;
}
