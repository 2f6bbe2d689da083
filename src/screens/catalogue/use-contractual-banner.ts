import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';

/** Whether to tell, below these products, that the store has discounts by contract. */
export function useContractualBanner(products: readonly CatalogueProductRecord[]): boolean {
  const { hideContractualDiscountLabel } = useLocalFeatureFlag();
  return (
    !hideContractualDiscountLabel &&
    products.some(({ discount }) => (discount?.contractualDiscount?.percent ?? 0) > 0)
  );
}
