import type { SiteId } from '#/constants';
import { getItemPrice } from '#/state/order/delivery-price';
import type { OrderHistoryItem, OrderHistoryRecord } from '#/types/orders';
import { removeExcessDigits, subtract, sumOf, toNumber } from '#/utils/decimals';

interface OrderSums {
  products: number;
  deposits: number;
  returns: number;
  /** Amount taken off the whole order, as by a voucher; 0 or less. */
  discount: number;
  total: number;
}

const isDeposit = ({ depositTypeAFH, isReturn }: OrderHistoryItem) =>
  Boolean(depositTypeAFH) && !isReturn;

/**
 * Returns the parts of the order's total. Undefined if the items cost less than the total: no sums
 * are better than wrong ones.
 */
export function getOrderSums(
  order: OrderHistoryRecord,
  siteId: SiteId,
  enableNetPrice: boolean,
  /** Decimals of totals. */
  places = 2,
): OrderSums | undefined {
  const sum = (test: (item: OrderHistoryItem) => boolean) =>
    sumOf(order.items?.filter(test), (item) => getItemPrice(item, order, siteId, enableNetPrice));
  const total = toNumber(order.deliveryPrice);
  const isReturned = ({ isReturn }: OrderHistoryItem) => !order.isReturnOrder && isReturn === true;
  const returns = sum(isReturned);
  const deposits = sum((item) => !isReturned(item) && isDeposit(item));
  const products = sum((item) => !isReturned(item) && !isDeposit(item));
  const discount = removeExcessDigits(subtract(total, products + deposits + returns));
  // Each line may have a rounding error of half a unit, which the products take.
  const maxRounding = ((order.items?.length ?? 0) + 1) / 2 / 10 ** places;
  if (Math.abs(discount) <= maxRounding) {
    const rest = removeExcessDigits(subtract(total, deposits + returns));
    return { products: rest, deposits, returns, discount: 0, total };
  }
  return discount < 0 ? { products, deposits, returns, discount, total } : undefined;
}
