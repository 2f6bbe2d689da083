import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { useLayeredPercent } from '#/hooks/catalogue/use-product-card-price';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { getLayeredPromo, hasProductDiscount, isWithoutCondition } from './promotion-facts';

/** What the labels of a product have to know about its discounts, wherever it is rendered. */
export function useDiscountFacts(product: CatalogueProductRecord, config: ProductSettings) {
  const { contractualDiscount, discount } = product;
  return {
    discount,
    contractualDiscountValue: contractualDiscount?.value,
    isOnlineFixedDiscount: discount?.promotion?.fixedDiscount?.fixedPricing?.isOnlineFixedPromo,
    isLayeredPromo: getLayeredPromo(product) !== undefined,
    layeredPercentage: useLayeredPercent(product),
    applicableFixedDiscount:
      config.featureFlags.applicableFixedDiscount && hasProductDiscount(product),
    withoutConditionPromo: isWithoutCondition(product),
  };
}
