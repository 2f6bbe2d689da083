import { PromoConditionType } from '#/constants';
import type { CatalogueProductRecord, PromotionActionRecord } from '#/domain/pricing/types';

/** The rule that lowers the price step by step. */
export function getLayeredPromo({
  discount,
}: CatalogueProductRecord): PromotionActionRecord | undefined {
  const { layered, layeredCombination } = discount?.promotion ?? {};
  return layered?.promo ?? layeredCombination?.promo;
}

/** The gift for an order's amount comes whatever is ordered: no product has to speak of it. */
export function isWithoutCondition({ discount }: CatalogueProductRecord): boolean {
  return discount?.promotion?.buyXAmountGetY?.promo?.fields?.[6]?.withOutCondition === true;
}

/** Whether a fixed discount is bound to the product itself. */
export function hasProductDiscount({ discount }: CatalogueProductRecord): boolean {
  const { Product, GtinCond } = PromoConditionType;
  const conditions = discount?.promotion?.fixedDiscount?.promoCondition ?? [];
  return conditions.some(({ type }) => type === Product || type === GtinCond);
}
