import { sumOf, toNumber } from '#/utils/decimals';

/** The first step that reaches the least quantity. Products without either go by the piece. */
export function getProductMinimumQuantity(
  unitMultiplier: number | null | undefined,
  minimumOrderQuantity: number | null | undefined,
): number {
  const minimum = Math.max(toNumber(minimumOrderQuantity), 1);
  const step = toNumber(unitMultiplier);
  return step > 1 ? Math.ceil(minimum / step) * step : minimum;
}

/**
 * The quantity in which a product can be ordered, at least the wanted one. It rises in steps of the
 * unit multiplier; a caller that knows the least quantity alone rises by that. Nothing stays nothing.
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
