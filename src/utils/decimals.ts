import Decimal from 'decimal.js';
import { type Calculation, CalculationType } from '#/constants';

export type DecimalInput = number | string | null | undefined;

const Exact = Decimal.clone({ precision: 40 });

/**
 * Most amounts have few decimals: times one of these they are whole numbers, on which plain
 * arithmetic is exact, and much faster than the decimal library. Taxes of discounted prices need
 * the last ones.
 */
const SCALES = [1, 1e2, 1e4, 1e6, 1e8, 1e10];

/** Below this a whole number and the amount that it stands for have the same digits. */
const MAX_SCALED = 1e15;

function toFinite(value: DecimalInput): number | null {
  const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : null;
}

/** The smallest scale at which the value is whole; 0 when there is none. */
function scaleOf(value: number): number {
  for (const scale of SCALES) {
    const whole = Math.round(value * scale);
    if (Math.abs(whole) >= MAX_SCALED) return 0;
    if (whole / scale === value) return scale;
  }
  return 0;
}

function plus(a: number, b: number): number {
  const scaleA = scaleOf(a);
  const scaleB = scaleA && scaleOf(b);
  if (scaleB) {
    const scale = Math.max(scaleA, scaleB);
    const wholeA = Math.round(a * scale);
    const wholeB = Math.round(b * scale);
    if (Math.abs(wholeA) < MAX_SCALED && Math.abs(wholeB) < MAX_SCALED) {
      return (wholeA + wholeB) / scale;
    }
  }
  return new Exact(a).plus(b).toNumber();
}

function minus(a: number, b: number): number {
  return plus(a, -b);
}

function times(a: number, b: number): number {
  const scaleA = scaleOf(a);
  const scaleB = scaleA && scaleOf(b);
  if (scaleB) {
    const product = Math.round(a * scaleA) * Math.round(b * scaleB);
    if (Number.isSafeInteger(product)) return product / (scaleA * scaleB);
  }
  return new Exact(a).times(b).toNumber();
}

function over(a: number, b: number): number {
  if (b === 0) return 0;
  const scaleA = scaleOf(a);
  const scaleB = scaleA && scaleOf(b);
  if (scaleB) {
    const dividend = Math.round(a * scaleA) * scaleB;
    const divisor = Math.round(b * scaleB) * scaleA;
    if (Number.isSafeInteger(dividend) && Number.isSafeInteger(divisor)) return dividend / divisor;
  }
  return new Exact(a).dividedBy(b).toNumber();
}

type Operation = (a: number, b: number) => number;

function calculate(operation: Operation, a: DecimalInput, b: DecimalInput): number {
  const left = toFinite(a);
  const right = toFinite(b);
  // Adding 0 turns a negative zero, which would be shown as "-0", into a plain one.
  return left === null || right === null ? 0 : operation(left, right) + 0;
}

function round(value: DecimalInput, places: number, mode: Decimal.Rounding): number {
  const number = toFinite(value);
  if (number === null) return 0;
  const unit = 10 ** places;
  const shifted = number * unit;
  const distanceFromHalf = Math.abs(Math.abs(shifted % 1) - 0.5);
  // Only close to a half can the error of the multiplication change the result.
  if (Math.abs(shifted) < 1e9 && distanceFromHalf > 1e-6) return Math.round(shifted) / unit + 0;
  return new Exact(number).toDecimalPlaces(places, mode).toNumber() + 0;
}

/**
 * Exact decimal arithmetic with plain numbers as results. Never throws: an operand that is not a
 * number gives 0, and so does a division by 0.
 */
export class DecimalWrapper {
  private readonly value: DecimalInput;

  constructor(value: DecimalInput) {
    this.value = value;
  }

  add(other: DecimalInput): number {
    return calculate(plus, this.value, other);
  }

  subtract(other: DecimalInput): number {
    return calculate(minus, this.value, other);
  }

  multiply(other: DecimalInput): number {
    return calculate(times, this.value, other);
  }

  divide(other: DecimalInput): number {
    return calculate(over, this.value, other);
  }

  /** Half a unit is rounded away from zero. */
  round(places: number): number {
    return round(this.value, places, Decimal.ROUND_HALF_UP);
  }
}

const operations: Record<Calculation, Operation> = {
  [CalculationType.Add]: plus,
  [CalculationType.Subtract]: minus,
  [CalculationType.Multiply]: times,
  [CalculationType.Divide]: over,
};

export function handleCalculation(a: DecimalInput, b: DecimalInput, type: Calculation): number {
  return calculate(operations[type], a, b);
}

/** The number rounded to so many decimals, half a unit away from zero; 0 for what is no number. */
export function convertToFixed(value: DecimalInput, places = 2): number {
  return round(value, places, Decimal.ROUND_HALF_UP);
}

/** As `convertToFixed`, but half a unit goes to the even neighbour. */
export function bankersRoundDecimal(value: DecimalInput, places: number): number {
  return round(value, places, Decimal.ROUND_HALF_EVEN);
}

/** Sum of one field over a list; entries without a number there add nothing. */
export function GetTotal<T extends object>(
  list: readonly T[] | null | undefined,
  field: keyof T,
): number {
  let total = 0;
  for (const entry of list ?? []) {
    const value = toFinite(entry[field] as DecimalInput);
    if (value !== null) total = plus(total, value);
  }
  return total + 0;
}
