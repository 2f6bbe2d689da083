import { listAutomaticGifts } from '#/domain/pricing/cart/gift-choice';
import { isDiscountVoucher } from '#/domain/pricing/cart/totals';
import type { PricedCartRecord, PricedLineRecord } from '#/types/carts';
import type { LineGiftRecord } from '#/types/promotions';

export const listGoods = (cart: PricedCartRecord | undefined): PricedLineRecord[] =>
  (cart?.cartproducts ?? []).filter(({ product }) => !isDiscountVoucher(product));

export type Gift = Pick<LineGiftRecord, 'freeProductQty' | 'product'>;

/** Lists the gifts of an order: those from promotions, and those that the user has chosen. */
export const listGifts = (cart: PricedCartRecord): Gift[] => [
  ...listAutomaticGifts(cart),
  ...(cart.freeProductsFromYList[0]?.selectedFreeProducts ?? []),
];
