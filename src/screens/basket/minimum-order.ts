import { ProductsType } from '#/constants';
import { isSameId } from '#/domain/pricing/memoize';
import { getShownCategory } from '#/hooks/basket/basket-lines';
import { readMinimumOrderValue } from '#/hooks/basket/minimum-order/minimum-order';
import type { RootState } from '#/state/root-state';
import { subtract, toNumber } from '#/utils/decimals';

export interface MinimumOrderSettings {
  hasDeliveryDateRequired: boolean;
  isBFFDeliveryEstimateEnabled: boolean;
  showDepositFeeAndReturn: boolean;
}

interface MinimumAmount {
  part: 'order' | 'snacks' | 'beverages';
  reached: number;
  /** The minimum; undefined until the delivery estimate is loaded. */
  least: number | undefined;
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
    return [{ part: 'order', reached, least: getEstimatedMinimum(state) }];
  }

  const { externalMOValue, internalMOValue } = readMinimumOrderValue(state);
  const snacks = toNumber(summary?.foodsFinalAmount);
  const beverages = toNumber(summary?.beveragesFinalAmount);
  if (splitOrderDetails?.isSplit && snacks > 0 && beverages > 0) {
    return [
      { part: 'snacks', reached: snacks, least: internalMOValue.amount },
      { part: 'beverages', reached: beverages, least: externalMOValue.amount },
    ];
  }
  if (!splitOrderDetails?.isSplit && splitOrderDetails?.hasMoreThanBeverage) {
    return [{ part: 'beverages', reached: total, least: externalMOValue.amount }];
  }
  const isOutside = cartType?.toLowerCase() === ProductsType.BEVERAGES && externalMOValue.amount;
  const { amount } = isOutside ? externalMOValue : internalMOValue;
  return [{ part: 'order', reached: total, least: amount }];
}

export function findMissingAmounts(state: RootState, settings: MinimumOrderSettings) {
  return getMinimumAmounts(state, settings).filter(
    ({ reached, least }) => least === undefined || reached < least,
  );
}

export function isSoldOut({ productCart }: RootState): boolean {
  const lines = productCart.cartProducts.cartproducts;
  return lines.length > 0 && lines.every(({ product }) => product.outStock);
}
