import { PromoConditionType } from '#/constants';
import { groupBy, indexBy, isSameId } from '../look-ups';
import { getGroupField, getGroupValue } from '../promotions/conditions';
import type {
  CatalogueProductRecord,
  PromotionConditionRecord,
  PromotionContentRecord,
  PromotionRuleRecord,
  RecordId,
} from '../types';

type Products = readonly CatalogueProductRecord[];

function getConditionIds(condition: PromotionConditionRecord, products: Products): RecordId[] {
  const { type, products: listed, productsCombinationData } = condition;
  if (type === PromoConditionType.Product) return listed ?? [];
  if (type === PromoConditionType.ProudctCombinationCondition) {
    return (productsCombinationData ?? []).map(({ id }) => id);
  }
  const field = getGroupField(type);
  const value = getGroupValue(condition);
  if (!field || value === undefined) return [];
  return (groupBy(products, field).get(value) ?? []).map(({ id }) => id);
}

/**
 * The ids of the products that the rules cover, rule by rule. Rules that were put together from products
 * name these; one for the whole cart has no conditions to find them by.
 */
export function GetPromotionsProductIds(
  rules: readonly PromotionRuleRecord[] | null | undefined,
  products: Products | null | undefined,
): RecordId[] {
  const catalogue = products ?? [];
  const productsById = indexBy(catalogue, 'id');
  return (rules ?? []).flatMap(({ conditions, productIds, routeTypeId }) => {
    const ids =
      productIds ??
      (conditions ?? []).flatMap((condition) => getConditionIds(condition, catalogue));
    if (!routeTypeId) return ids;
    return ids.filter((id) => {
      const product = productsById.get(id);
      return product && isSameId(product.routeTypeId, routeTypeId);
    });
  });
}

/** The products of the given promotions, or of the chosen one where the content marks one. */
export function GetPromotionProduct(
  products: Products | null | undefined,
  rules: readonly PromotionRuleRecord[] | null | undefined,
  contents: readonly PromotionContentRecord[] | null | undefined,
): CatalogueProductRecord[] {
  const chosen = contents?.find(({ isPromotionActive }) => isPromotionActive);
  const meant = chosen ? rules?.filter(({ id }) => isSameId(id, chosen.promotionID)) : rules;
  const ids = new Set(GetPromotionsProductIds(meant, products));
  return (products ?? []).filter(({ id }) => ids.has(id));
}
