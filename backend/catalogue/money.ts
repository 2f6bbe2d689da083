import Decimal from 'decimal.js';

type Amount = number | string | undefined;

/** Adds up amounts exactly. A missing amount counts as 0. */
export function addUp(amounts: readonly Amount[]): number {
  return amounts.reduce<Decimal>((sum, amount) => sum.plus(amount ?? 0), new Decimal(0)).toNumber();
}

export function times(amount: number, factor: number): number {
  return new Decimal(amount).times(factor).toNumber();
}

export function percentOf(percent: number, amount: number): number {
  return new Decimal(amount).times(percent).div(100).toNumber();
}

export function perUnit(amount: number, units: number): number {
  return new Decimal(amount).div(units).toNumber();
}

export function round(amount: number, decimals: number): number {
  return new Decimal(amount).toDecimalPlaces(decimals, Decimal.ROUND_HALF_UP).toNumber();
}

export const toCents = (amount: number) => round(amount, 2);
