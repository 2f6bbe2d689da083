import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';

// After too many wrong codes the user is locked out for a while. The start time is stored on the
// device, so that the time also passes while the app is closed.

const descriptionKey = 'description';

/**
 * Returns the storage key for the start of a lock-out. All user ids without an "@" share one key.
 */
const getStartKey = (userId: string) => `currentTime${/^(.*?)@/.exec(userId)?.[1] ?? ''}` as const;

/**
 * Stores the start of a lock-out. A second rejection doesn't restart it before it has ended. After
 * that it does, or each look at the remaining time would show the whole period again.
 */
export function setLocalData(userId: string, period: number): void {
  const isRunning = getLockOutSeconds(userId, period) < period;
  if (!isRunning) setLocalItem(getStartKey(userId), Date.now());
}

/** Ends the lock-out. */
export function removeLocalData(userId: string): void {
  removeLocalItem(getStartKey(userId));
  removeLocalItem(descriptionKey);
}

/**
 * Returns the explanation that is stored with the lock-out. This version of the app stores none, an
 * earlier one may have.
 */
export const getLockOutText = () => getLocalItem<string>(descriptionKey) || undefined;

/**
 * Returns the seconds until a lock-out ends. After that it returns the whole period, for a user who
 * is rejected again.
 */
export function getLockOutSeconds(userId: string, period: number): number {
  const start = Number(getLocalItem(getStartKey(userId))) || 0;
  const left = Math.floor(period - Math.abs(Date.now() - start) / 1000);
  return left < 0 ? period : left;
}
