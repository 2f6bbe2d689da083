import Decimal from 'decimal.js';
import { CalculationType } from '#/constants';
import {
  add,
  bankersRoundDecimal,
  convertToFixed,
  DecimalWrapper,
  divide,
  GetTotal,
  handleCalculation,
  multiply,
  percentOf,
  subtract,
  sumOf,
  toNumber,
} from './decimals';

const Exact = Decimal.clone({ precision: 40 });

const values = [
  0,
  0.1,
  0.2,
  0.3,
  1.005,
  2.675,
  1.15,
  -1.15,
  7,
  12.5,
  99.99,
  1234.56,
  0.0001,
  0.000123,
  1e-7,
  1 / 3,
  100 / 7,
  4.35,
  1.1,
  1e15 - 1,
  1e16,
  123456789.12,
  9007199254740991,
  -0.07,
  1.0000000000000002,
  0.12345678,
  1.0123456789,
];

test('every result has the same digits as decimal.js', () => {
  for (const a of values) {
    for (const b of values) {
      const exact = new Exact(a);
      expect(new DecimalWrapper(a).add(b)).toBe(exact.plus(b).toNumber() + 0);
      expect(new DecimalWrapper(a).subtract(b)).toBe(exact.minus(b).toNumber() + 0);
      expect(new DecimalWrapper(a).multiply(b)).toBe(exact.times(b).toNumber() + 0);
      if (b !== 0) expect(new DecimalWrapper(a).divide(b)).toBe(exact.div(b).toNumber() + 0);
    }
    for (const places of [0, 1, 2, 4]) {
      expect(convertToFixed(a, places)).toBe(
        new Exact(a).toDecimalPlaces(places, Decimal.ROUND_HALF_UP).toNumber() + 0,
      );
      expect(bankersRoundDecimal(a, places)).toBe(
        new Exact(a).toDecimalPlaces(places, Decimal.ROUND_HALF_EVEN).toNumber() + 0,
      );
    }
  }
});

test('invalid numbers and divisions by 0 result in 0', () => {
  const { Add, Divide, Multiply } = CalculationType;
  expect(handleCalculation(0.1, 0.2, Add)).toBe(0.3);
  expect(handleCalculation('1.10', 2, Multiply)).toBe(2.2);
  expect(handleCalculation(null, 5, Add)).toBe(0);
  expect(handleCalculation(5, undefined, Add)).toBe(0);
  expect(handleCalculation(5, 0, Divide)).toBe(0);
  expect(new DecimalWrapper('abc').add(1)).toBe(0);
  expect(new DecimalWrapper(Number.NaN).round(2)).toBe(0);
  expect(convertToFixed('')).toBe(0);
});

test("half a unit is rounded away from zero, or to the even digit with banker's rounding", () => {
  expect(convertToFixed(1.005)).toBe(1.01);
  expect(convertToFixed(-1.005)).toBe(-1.01);
  expect(new DecimalWrapper(2.5).round(0)).toBe(3);
  expect(bankersRoundDecimal(0.125, 2)).toBe(0.12);
  expect(bankersRoundDecimal(0.375, 2)).toBe(0.38);
});

test('a total skips entries without the field', () => {
  const lines: { discount?: number | string | null }[] = [
    { discount: 0.1 },
    {},
    { discount: '0.2' },
  ];
  expect(GetTotal(lines, 'discount')).toBe(0.3);
  expect(GetTotal(undefined, 'discount' as never)).toBe(0);
});

/** A repeatable stream of numbers, so that a failure can be looked at again. */
function createRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}

describe('exact arithmetic', () => {
  it('has the same digits as decimal.js for amounts of any size', () => {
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

  it('adds up without floating-point errors', () => {
    expect(add(0.1, 0.2)).toBe(0.3);
    expect(multiply(1.005, 100)).toBe(100.5);
    expect(percentOf(7.5, 23.97)).toBe(1.79775);
    expect(percentOf(15, 22.17225)).toBe(3.3258375);
    expect(sumOf([0.1, 0.7, 0.1, 0.7], (amount) => amount)).toBe(1.6);
    expect(Object.is(multiply(-1, 0), 0)).toBe(true);
  });

  it('converts the values that servers send', () => {
    const values = [3, '2.5', '', ' ', 'abc', null, undefined, Number.NaN, Infinity, {}, true];
    expect(values.map(toNumber)).toEqual([3, 2.5, 0, 0, 0, 0, 0, 0, 0, 0, 0]);
  });
});
