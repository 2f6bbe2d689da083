import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import type { CatalogueProductRecord } from '#/types/products';

/** Returns true if a banner below these products should mention the store's contract discounts. */
export function useContractualBanner(products: readonly CatalogueProductRecord[]): boolean {
  const { hideContractualDiscountLabel } = useLocalFeatureFlag();
  return (
    !hideContractualDiscountLabel &&
    products.some(({ discount }) => (discount?.contractualDiscount?.percent ?? 0) > 0)
  );
}
