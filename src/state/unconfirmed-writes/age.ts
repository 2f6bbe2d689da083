import { maxProcessingMs, startOfRun } from './reducer';

/** When this run has sent its requests, on a clock that nobody can set, by their `sentAt`. */
const sentInRun = new Map<number, number>();

/** Returns the `sentAt` of a request that is sent now. */
export function markSent(): number {
  const sentAt = Date.now();
  sentInRun.set(sentAt, performance.now());
  return sentAt;
}

/**
 * Compares times of the device's clock. Both ways, since it may have been set back since then.
 */
export const isWithin = (time: number, ms: number): boolean => Math.abs(Date.now() - time) < ms;

/**
 * True when that much time has certainly passed since a request was sent, even if the device's
 * clock was set meanwhile. Only that clock knows the age of requests from before a restart, so
 * these can also still be under way until the app has run for some minutes.
 */
export function hasPassed(sentAt: number, ms: number): boolean {
  const started = sentInRun.get(sentAt);
  if (started !== undefined) return performance.now() - started >= ms;
  return !isWithin(sentAt, ms) && performance.now() - startOfRun >= Math.min(ms, maxProcessingMs);
}
