/**
 * Starts measuring; gives the milliseconds since then. The device's clock can be set back, and the one
 * that can't stands still while some devices sleep: whichever has gone further is right.
 */
export function startStopwatch(): () => number {
  const [date, run] = [Date.now(), performance.now()];
  return () => Math.max(Date.now() - date, performance.now() - run);
}
