// Generates data for tests and benchmarks. The same seed always creates the same data, and a
// failing case is reduced to the smallest one that still fails before it is reported.

export interface Random {
  /** A whole number from `min` to `max`, both included. */
  int(min: number, max: number): number;
  pick<T>(list: readonly T[]): T;
  chance(probability: number): boolean;
  list<T>(min: number, max: number, create: (index: number) => T): T[];
}

export function createRandom(seed: number): Random {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const int = (min: number, max: number) => min + Math.floor(next() * (max - min + 1));
  return {
    int,
    pick: (list) => list[int(0, list.length - 1)]!,
    chance: (probability) => next() < probability,
    list: (min, max, create) => Array.from({ length: int(min, max) }, (_, index) => create(index)),
  };
}

/** Generates simpler versions of a value: fewer entries, smaller numbers, flags turned off. */
function* simplify(value: unknown): Generator<unknown> {
  if (typeof value === 'number') {
    for (const simple of [0, 1, 2, 10, Math.trunc(value), Math.trunc(value / 2)]) {
      if (Math.abs(simple) < Math.abs(value)) yield simple;
    }
  } else if (value === true) {
    yield false;
  } else if (Array.isArray(value)) {
    for (const index of value.keys()) yield value.toSpliced(index, 1);
    for (const [index, entry] of value.entries()) {
      for (const simple of simplify(entry)) yield value.with(index, simple);
    }
  } else if (typeof value === 'object' && value !== null) {
    for (const [key, entry] of Object.entries(value)) {
      for (const simple of simplify(entry)) yield { ...value, [key]: simple };
    }
  }
}

/** The smallest case that still breaks. */
export function shrink<T>(broken: T, isBroken: (value: T) => boolean): T {
  for (const simple of simplify(broken)) {
    if (isBroken(simple as T)) return shrink(simple as T, isBroken);
  }
  return broken;
}

/** Tries many generated cases, and throws with the smallest one that breaks. */
export function checkAll<T>(
  count: number,
  create: (random: Random) => T,
  findFault: (value: T) => string | null,
): void {
  for (let seed = 1; seed <= count; seed += 1) {
    const value = create(createRandom(seed));
    if (findFault(value) === null) continue;
    const smallest = shrink(value, (simple) => findFault(simple) !== null);
    throw new Error(`${findFault(smallest)} (seed ${seed})\n${JSON.stringify(smallest, null, 2)}`);
  }
}
