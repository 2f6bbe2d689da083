/**
 * Starts a stopwatch and returns a function for the elapsed milliseconds. The device's clock can be
 * set back, and the monotonic clock stops while some devices sleep, so the larger of the two values
 * is used.
 */
export function startStopwatch(): () => number {
  const [date, run] = [Date.now(), performance.now()];
  return () => Math.max(Date.now() - date, performance.now() - run);
}
