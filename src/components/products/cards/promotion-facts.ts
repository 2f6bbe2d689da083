import { PromoConditionType } from '#/constants';
import type { CatalogueProductRecord, PromotionActionRecord } from '#/domain/pricing/types';

/** The promotion of a product that lowers the price step by step. */
export function getLayeredPromo({
  discount,
}: CatalogueProductRecord): PromotionActionRecord | undefined {
  const { layered, layeredCombination } = discount?.promotion ?? {};
  return layered?.promo ?? layeredCombination?.promo;
}

/** Whether the product's gift comes whatever is ordered, so that no label has to speak of it. */
export function isWithoutCondition({ discount }: CatalogueProductRecord): boolean {
  return discount?.promotion?.buyXAmountGetY?.promo?.fields?.[6]?.withOutCondition === true;
}

/** Whether a fixed discount is bound to the product itself. */
export function hasProductDiscount({ discount }: CatalogueProductRecord): boolean {
  const { Product, GtinCond } = PromoConditionType;
  const conditions = discount?.promotion?.fixedDiscount?.promoCondition ?? [];
  return conditions.some(({ type }) => type === Product || type === GtinCond);
}
