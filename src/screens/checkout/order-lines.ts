import { getOrderTotal } from '#/domain/pricing/cart/cart-summary';
import { listAutomaticGifts } from '#/domain/pricing/cart/gift-choice';
import { isDiscountVoucher } from '#/domain/pricing/cart/totals';
import type { RootState } from '#/state/root-state';
import type { PricedCartRecord, PricedLineRecord } from '#/types/carts';
import type { LineGiftRecord } from '#/types/promotions';

/** Selects the total of the order. It is negative if only containers are returned. */
export function selectOrderTotal({ productCart }: RootState): number | undefined {
  const summary = productCart.foodSummaryDataValue?.checkoutSummary;
  return summary && getOrderTotal(summary);
}

/** Selects the total of the whole basket, also if two warehouses share it. */
export const selectBasketTotal = ({ productCart }: RootState): number | undefined =>
  productCart.summaryDataValues?.checkoutSummary.finalAmount;

export const listGoods = (cart: PricedCartRecord | undefined): PricedLineRecord[] =>
  (cart?.cartproducts ?? []).filter(({ product }) => !isDiscountVoucher(product));

export type Gift = Pick<LineGiftRecord, 'freeProductQty' | 'product'>;

/** Lists the gifts of an order: those from promotions, and those that the user has chosen. */
export function listGifts(cart: PricedCartRecord): Gift[] {
  return [
    ...listAutomaticGifts(cart),
    ...cart.freeProductsFromYList.flatMap(({ selectedFreeProducts, selectedFreeProductsCount }) =>
      selectedFreeProductsCount > 0 ? selectedFreeProducts : [],
    ),
  ];
}
