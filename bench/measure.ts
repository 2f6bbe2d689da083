export function median(times: readonly number[]): number {
  return times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;
}

/** Returns the median time of several runs, in milliseconds. */
export function medianTime(work: () => unknown, runs = 50): number {
  for (let warmUp = 0; warmUp < 5; warmUp += 1) work();
  const times: number[] = [];
  for (let index = 0; index < runs; index += 1) {
    const start = performance.now();
    work();
    times.push(performance.now() - start);
  }
  return median(times);
}

export function report(name: string, value: string, goal: string): void {
  console.log(`${name.padEnd(58)} ${value.padStart(12)}   goal: ${goal}`);
}

/**
 * Reports the time for a change in a basket of 200 lines, and by how much it increases with 400
 * lines.
 */
export function reportGrowth(subject: string, measure: (lines: number) => number): void {
  measure(200);
  const time = measure(200);
  const doubledTime = measure(400);
  report(subject, `${time.toFixed(2)} ms`, 'at most 4 ms');
  report('The same with 400 lines', `${(doubledTime / time).toFixed(2)} x`, 'at most 2.2 x');
}
