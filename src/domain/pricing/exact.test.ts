import Decimal from 'decimal.js';
import { add, divide, multiply, percentOf, readNumber, subtract, sumOf } from './exact';

const Exact = Decimal.clone({ precision: 40 });

/** A repeatable stream of numbers, so that a failure can be looked at again. */
function createRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}

describe('exact arithmetic', () => {
  it('gives the digits of the decimal library for amounts of every size', () => {
    const random = createRandom(7);
    const draw = () => {
      const size = 10 ** Math.floor(random() * 9);
      const number = Number((random() * size).toFixed(Math.floor(random() * 14)));
      return random() < 0.3 ? -number : number;
    };
    for (let count = 0; count < 20_000; count += 1) {
      const [a, b] = [draw(), draw()];
      const expected = [
        new Exact(a).plus(b),
        new Exact(a).minus(b),
        new Exact(a).times(b),
        b === 0 ? new Exact(0) : new Exact(a).dividedBy(b),
      ].map((result) => result.toNumber() + 0);
      const actual = [add(a, b), subtract(a, b), multiply(a, b), divide(a, b)];
      if (actual.some((result, index) => result !== expected[index])) {
        expect({ a, b, actual }).toEqual({ a, b, actual: expected });
      }
    }
    expect.assertions(0);
  });

  it('never lets a binary fraction into a sum', () => {
    expect(add(0.1, 0.2)).toBe(0.3);
    expect(multiply(1.005, 100)).toBe(100.5);
    expect(percentOf(7.5, 23.97)).toBe(1.79775);
    expect(percentOf(15, 22.17225)).toBe(3.3258375);
    expect(sumOf([0.1, 0.7, 0.1, 0.7], (amount) => amount)).toBe(1.6);
    expect(Object.is(multiply(-1, 0), 0)).toBe(true);
  });

  it('reads what servers send as numbers', () => {
    const values = [3, '2.5', '', ' ', 'abc', null, undefined, Number.NaN, Infinity, {}, true];
    expect(values.map(readNumber)).toEqual([3, 2.5, 0, 0, 0, 0, 0, 0, 0, 0, 0]);
  });
});
