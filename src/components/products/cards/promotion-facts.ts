import { PromoConditionType } from '#/constants';
import type { CatalogueProductRecord } from '#/types/products';
import type { PromotionActionRecord } from '#/types/promotions';

/** The promotion of a product that lowers the price step by step. */
export function getLayeredPromo({
  discount,
}: CatalogueProductRecord): PromotionActionRecord | undefined {
  const { layered, layeredCombination } = discount?.promotion ?? {};
  return layered?.promo ?? layeredCombination?.promo;
}

/**
 * Returns true if the product's gift comes with every order, so that no label has to mention it.
 */
export function hasUnconditionalGift({ discount }: CatalogueProductRecord): boolean {
  // The server always sends this field as the seventh.
  return discount?.promotion?.buyXAmountGetY?.promo?.fields?.[6]?.withOutCondition === true;
}

/** Returns true if a fixed discount belongs to the product itself. */
export function hasProductDiscount({ discount }: CatalogueProductRecord): boolean {
  const { Product, GtinCond } = PromoConditionType;
  const conditions = discount?.promotion?.fixedDiscount?.promoCondition ?? [];
  return conditions.some(({ type }) => type === Product || type === GtinCond);
}
