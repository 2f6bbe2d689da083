import { listAutomaticGifts } from '#/domain/pricing/cart/gift-choice';
import { isDiscountVoucher } from '#/domain/pricing/cart/totals';
import type { PricedCartRecord, PricedLineRecord } from '#/types/carts';
import type { LineGiftRecord } from '#/types/promotions';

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
