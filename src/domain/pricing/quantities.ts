import { sumOf, toNumber } from '#/utils/decimals';

/** Returns the first step that reaches the minimum quantity, or 1 for products with neither. */
export function getProductMinimumQuantity(
  unitMultiplier: number | null | undefined,
  minimumOrderQuantity: number | null | undefined,
): number {
  const minimum = Math.max(toNumber(minimumOrderQuantity), 1);
  const step = toNumber(unitMultiplier);
  return step > 1 ? Math.ceil(minimum / step) * step : minimum;
}

/**
 * Rounds up to a quantity that can be ordered. It increases in steps of the unit multiplier, or of
 * the minimum if the caller only knows that. 0 remains 0.
 */
export function getCalculatedQuantity(
  wanted: number,
  minimum: number,
  unitMultiplier: number = minimum,
): number {
  if (!(wanted > 0)) return 0;
  return getProductMinimumQuantity(unitMultiplier, Math.max(wanted, minimum));
}

export function getTotalQuantity({
  suggestedProducts,
}: {
  suggestedProducts?: readonly { quantity?: number }[] | null;
}): number {
  return sumOf(suggestedProducts, ({ quantity }) => toNumber(quantity));
}

/** The largest quantity of a line: the fields take three digits. */
export const maxLineQuantity = 999;

/** Returns true if a line can't have another step, because stock or fields end before it. */
export function isLastQuantity(quantity: number, step: number, maxQuantity = 0): boolean {
  return quantity + step > Math.min(maxQuantity || maxLineQuantity, maxLineQuantity);
}
