import { BASKET_ACTION_STATES, quantityPickerModalMaxValue } from '#/constants';
import { getProductMinimumQuantity } from '#/domain/pricing/quantities';
import type { BasketFlags } from '#/hooks/basket/use-basket-quantity';
import type { CatalogueProductRecord } from '#/types/products';
import { toPositiveNumber } from '#/utils/decimals';

export type BasketState = (typeof BASKET_ACTION_STATES)[keyof typeof BASKET_ACTION_STATES];

type Limits = Pick<
  CatalogueProductRecord,
  'minimumOrderQuantity' | 'quantityAvailable' | 'returnMaximumQuantity' | 'unitMultiplier'
>;

export interface QuantityRules {
  step: number;
  minQuantity: number;
  /** Maximum number of units that can be ordered; 0 for no limit. */
  maxQuantity: number;
}

/** Returns the maximum number of units that can be ordered. The limit for returns is separate. */
export function getMaximumQuantity(
  { quantityAvailable, returnMaximumQuantity }: Limits,
  { isDepositRack, isReturn }: BasketFlags,
): number {
  const isGoingBack = isDepositRack || isReturn;
  return toPositiveNumber((isGoingBack ? returnMaximumQuantity : undefined) ?? quantityAvailable);
}

export function getQuantityRules(product: Limits, flags: BasketFlags): QuantityRules {
  const { minimumOrderQuantity, unitMultiplier } = product;
  return {
    step: Math.max(Math.trunc(toPositiveNumber(unitMultiplier)), 1),
    minQuantity: getProductMinimumQuantity(unitMultiplier, minimumOrderQuantity),
    maxQuantity: getMaximumQuantity(product, flags),
  };
}

/**
 * Returns the quantities that the sheet offers. If the stock is limited, some of them can be below the
 * minimum quantity.
 */
export function getDefaultQuantityList({ step, minQuantity, maxQuantity }: QuantityRules) {
  const count = Math.floor(quantityPickerModalMaxValue / step);
  const quantities = Array.from({ length: count }, (_, index) => (index + 1) * step);
  return quantities.filter((quantity) =>
    maxQuantity ? quantity <= maxQuantity : quantity >= minQuantity,
  );
}

interface MinusButton {
  disabled: boolean;
  quantity: number;
  minQuantity: number;
  basketState: BasketState;
  /** True if the button removes the line instead of going below the minimum. */
  enableDelete: boolean;
}

export function isMinusButtonDisabledCheck({
  disabled,
  quantity,
  minQuantity,
  basketState,
  enableDelete,
}: MinusButton): boolean {
  if (disabled) return true;
  if (enableDelete) return quantity <= Math.max(minQuantity, 1);
  return quantity <= (basketState === BASKET_ACTION_STATES.INITIAL ? minQuantity : 0);
}
