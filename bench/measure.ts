/** Runs the work often enough to be timed, and gives the middle time in milliseconds. */
export function medianTime(work: () => unknown, runs = 50): number {
  for (let warmUp = 0; warmUp < 5; warmUp += 1) work();
  const times: number[] = [];
  for (let index = 0; index < runs; index += 1) {
    const start = performance.now();
    work();
    times.push(performance.now() - start);
  }
  times.sort((a, b) => a - b);
  return times[Math.floor(times.length / 2)] ?? 0;
}

export function report(name: string, value: string, goal: string): void {
  console.log(`${name.padEnd(58)} ${value.padStart(12)}   goal: ${goal}`);
}
