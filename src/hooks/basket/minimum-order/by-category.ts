import { isSameId } from '#/domain/pricing/look-ups';
import type { CategoryConfigurationRecord, PricedLineRecord } from '#/domain/pricing/types';
import type { MinimumOrder } from './by-store';

/** Least amounts for the category of the cart, wherever it is delivered from. */
export function calculateMinimumOrder(
  lines: readonly PricedLineRecord[],
  categories: readonly CategoryConfigurationRecord[],
): MinimumOrder {
  const routeTypeId = lines[0]?.product.routeTypeId;
  const category =
    routeTypeId === undefined
      ? undefined
      : categories.find((entry) => isSameId(entry.routeTypeId, routeTypeId));
  const amount = category?.minimumOrderAmount ?? 0;
  return { internalValue: amount, externalValue: amount, internalMouValue: 0, externalMouValue: 0 };
}
