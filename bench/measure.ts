export function middle(times: readonly number[]): number {
  return times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;
}

/** Runs the work often enough to be timed, and gives the middle time in milliseconds. */
export function medianTime(work: () => unknown, runs = 50): number {
  for (let warmUp = 0; warmUp < 5; warmUp += 1) work();
  const times: number[] = [];
  for (let index = 0; index < runs; index += 1) {
    const start = performance.now();
    work();
    times.push(performance.now() - start);
  }
  return middle(times);
}

export function report(name: string, value: string, goal: string): void {
  console.log(`${name.padEnd(58)} ${value.padStart(12)}   goal: ${goal}`);
}

/** How long a change takes in a basket of 200 lines, and how much longer in one of twice as many. */
export function reportGrowth(subject: string, measure: (lines: number) => number): void {
  measure(200);
  const time = measure(200);
  const longer = measure(400);
  report(subject, `${time.toFixed(2)} ms`, 'at most 4 ms');
  report('The same with 400 lines', `${(longer / time).toFixed(2)} x`, 'at most 2.2 x');
}
