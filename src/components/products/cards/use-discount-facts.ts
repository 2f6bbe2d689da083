import { useLayeredPercent } from '#/hooks/catalogue/use-product-card-price';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import type { CatalogueProductRecord } from '#/types/products';
import { getLayeredPromo, hasProductDiscount, hasUnconditionalGift } from './promotion-facts';

/** Returns the data that the discount labels of a product need. */
export function useDiscountFacts(
  product: CatalogueProductRecord,
  config: ProductSettings,
  /** Quantity of the price beside the labels; by default the one in the basket. */
  quantity?: number,
) {
  const { contractualDiscount, discount } = product;
  return {
    discount,
    contractualDiscountValue: contractualDiscount?.value,
    isOnlineFixedDiscount: discount?.promotion?.fixedDiscount?.fixedPricing?.isOnlineFixedPromo,
    isLayeredPromo: getLayeredPromo(product) !== undefined,
    layeredPercentage: useLayeredPercent(product, quantity),
    applicableFixedDiscount:
      config.featureFlags.applicableFixedDiscount && hasProductDiscount(product),
    withoutConditionPromo: hasUnconditionalGift(product),
  };
}
