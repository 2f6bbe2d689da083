import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { startCustomTimer, stopCustomTimer } from '#/hooks/app/monitoring';
import { useStoreLoads } from '#/hooks/stores/use-store-loads';
import { useProduct } from './use-product';

/** Loads the parts of the range where the catalogue doesn't bring them along, and times it. */
export function useCategoriesLoad(timer: string) {
  const { isBffProductsEnabled, bffCepProductCategories } = useGBFeatureFlagHook();
  const { loadProductsCategories } = useProduct();
  const load = async () => {
    startCustomTimer(timer);
    await loadProductsCategories();
    stopCustomTimer(timer);
  };
  const isWanted = isBffProductsEnabled && !bffCepProductCategories;
  useStoreLoads({ productCategories: { isWanted, load } });
}
