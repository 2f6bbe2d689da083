import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { customData, startCustomTimer, stopCustomTimer } from '#/hooks/app/monitoring';
import { useStoreLoads } from '#/hooks/stores/use-store-loads';
import { useProduct } from './use-product';

/** Loads the parts of the range where the catalogue doesn't bring them along. */
export function useCategoriesLoad() {
  const { isBffProductsEnabled, bffCepProductCategories } = useGBFeatureFlagHook();
  const { loadProductsCategories } = useProduct();
  const load = async () => {
    startCustomTimer(customData.BrowseBrands);
    await loadProductsCategories();
    stopCustomTimer(customData.BrowseBrands);
  };
  const isWanted = isBffProductsEnabled && !bffCepProductCategories;
  useStoreLoads({ productCategories: { isWanted, load } });
}
