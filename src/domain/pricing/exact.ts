import { CalculationType } from '#/constants';
import { handleCalculation } from '#/utils/decimals';

// Exact decimal arithmetic for the pricing of whole carts, which does it some ten thousand times on
// every press. An amount with few decimals is a whole number times a power of ten, and whole numbers
// are exact in plain arithmetic. Taxes of discounted prices soon have eight decimals, so the scales
// go further here than in the shared helpers, which take over where these end.

const SCALES = [1, 1e2, 1e4, 1e6, 1e8, 1e10];

/** Below this a whole number and the amount that it stands for have the same digits. */
const MAX_WHOLE = 1e15;

/** The smallest scale at which the amount is a whole number; 0 when there is none. */
function scaleOf(amount: number): number {
  for (const scale of SCALES) {
    const whole = Math.round(amount * scale);
    if (whole >= MAX_WHOLE || whole <= -MAX_WHOLE) return 0;
    if (whole / scale === amount) return scale;
  }
  return 0;
}

/** Sums can be made at any scale that fits, and one does for nearly all amounts. */
function sumScaleOf(amount: number): number {
  const whole = Math.round(amount * 1e4);
  return whole / 1e4 === amount && Math.abs(whole) < MAX_WHOLE ? 1e4 : scaleOf(amount);
}

export function add(a: number, b: number): number {
  if (b === 0) return a;
  if (a === 0) return b;
  const scaleA = sumScaleOf(a);
  const scaleB = scaleA && sumScaleOf(b);
  if (scaleB) {
    const scale = Math.max(scaleA, scaleB);
    const wholeA = Math.round(a * scale);
    const wholeB = Math.round(b * scale);
    if (Math.abs(wholeA) < MAX_WHOLE && Math.abs(wholeB) < MAX_WHOLE) {
      return (wholeA + wholeB) / scale;
    }
  }
  return handleCalculation(a, b, CalculationType.Add);
}

export function subtract(a: number, b: number): number {
  return b === 0 ? a : add(a, -b);
}

export function multiply(a: number, b: number): number {
  if (a === 0 || b === 0) return 0;
  if (a === 1) return b;
  if (b === 1) return a;
  const scaleA = scaleOf(a);
  const scaleB = scaleA && scaleOf(b);
  if (scaleB) {
    const product = Math.round(a * scaleA) * Math.round(b * scaleB);
    if (Number.isSafeInteger(product)) return product / (scaleA * scaleB);
  }
  return handleCalculation(a, b, CalculationType.Multiply);
}

/** 0 for a division by 0, which would spread through every sum. */
export function divide(a: number, b: number): number {
  return a === 0 ? 0 : handleCalculation(a, b, CalculationType.Divide);
}

export function percentOf(percent: number, amount: number): number {
  return percent === 0 ? 0 : multiply(multiply(percent, 0.01), amount);
}

/**
 * Takes away what no amount has: the traces of endless divisions, and of taxes on fractions of a
 * cent. Shorter amounts also stay within the fast arithmetic above.
 */
export function tidy(amount: number): number {
  const scale = Math.abs(amount) < 1e7 ? 1e8 : 1e4;
  const whole = Math.round(amount * scale);
  return Math.abs(whole) < MAX_WHOLE ? whole / scale : amount;
}

/** What a service sent as an amount or a quantity, as a number; 0 for what is none or cannot be. */
export function readNumber(value: unknown): number {
  const number = typeof value === 'string' ? Number(value) : value;
  return typeof number === 'number' && Math.abs(number) < MAX_WHOLE ? number : 0;
}

/** A quantity, or a discount: never below 0. */
export function readPositive(value: unknown): number {
  return Math.max(readNumber(value), 0);
}

/** An amount of a record for as many units. */
export function scaleAmount(amount: unknown, quantity: number): number {
  return multiply(readNumber(amount), quantity);
}

export function sumOf<T>(
  entries: readonly T[] | null | undefined,
  read: (entry: T) => number,
): number {
  let total = 0;
  for (const entry of entries ?? []) total = add(total, read(entry));
  return total;
}
