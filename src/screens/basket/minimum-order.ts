import { ProductsType } from '#/constants';
import { isSameId } from '#/domain/pricing/memoize';
import { getShownCategory } from '#/hooks/basket/basket-lines';
import { readMinimumOrderValue } from '#/hooks/basket/minimum-order/minimum-order';
import type { RootState } from '#/state/root-state';
import { subtract, toNumber } from '#/utils/decimals';

interface MinimumOrderSettings {
  hasDeliveryDateRequired: boolean;
  isBFFDeliveryEstimateEnabled: boolean;
  showDepositFeeAndReturn: boolean;
}

interface MinimumAmount {
  part: 'order' | 'snacks' | 'beverages';
  reached: number;
  /** The minimum; undefined until the delivery estimate is loaded. */
  minimum: number | undefined;
}

/**
 * Returns the minimum from the delivery estimate. It has one for each category; some services only
 * have one for the cart.
 */
function getEstimatedMinimum(state: RootState): number | undefined {
  const { moa: terms } = state.order;
  if (!terms?.moa) return terms?.minAmount;
  const { routeTypeId } = getShownCategory(state);
  return terms.moa.find((entry) => isSameId(entry.routeTypeId, routeTypeId))?.minAmount ?? 0;
}

function getMinimumAmounts(state: RootState, settings: MinimumOrderSettings): MinimumAmount[] {
  const { cartType, splitOrderDetails, summaryDataValues } = state.productCart;
  const summary = summaryDataValues?.basketSummary;
  const total = toNumber(summary?.finalAmount);
  if (settings.showDepositFeeAndReturn && toNumber(summary?.returnDepositTotal) > 0) return [];

  if (settings.hasDeliveryDateRequired && settings.isBFFDeliveryEstimateEnabled) {
    const reached = subtract(total, toNumber(summary?.productDepositTotal));
    return [{ part: 'order', reached, minimum: getEstimatedMinimum(state) }];
  }

  const { externalMOValue, internalMOValue } = readMinimumOrderValue(state);
  const snacks = toNumber(summary?.foodsFinalAmount);
  const beverages = toNumber(summary?.beveragesFinalAmount);
  if (splitOrderDetails?.isSplit && snacks > 0 && beverages > 0) {
    return [
      { part: 'snacks', reached: snacks, minimum: internalMOValue.amount },
      { part: 'beverages', reached: beverages, minimum: externalMOValue.amount },
    ];
  }
  if (!splitOrderDetails?.isSplit && splitOrderDetails?.hasMoreThanBeverage) {
    return [{ part: 'beverages', reached: total, minimum: externalMOValue.amount }];
  }
  const isExternal = cartType?.toLowerCase() === ProductsType.BEVERAGES && externalMOValue.amount;
  const { amount } = isExternal ? externalMOValue : internalMOValue;
  return [{ part: 'order', reached: total, minimum: amount }];
}

export function findMissingAmounts(state: RootState, settings: MinimumOrderSettings) {
  return getMinimumAmounts(state, settings).filter(
    ({ reached, minimum }) => minimum === undefined || reached < minimum,
  );
}

export function isSoldOut({ productCart }: RootState): boolean {
  const lines = productCart.cartProducts.cartproducts;
  return lines.length > 0 && lines.every(({ product }) => product.outStock);
}
