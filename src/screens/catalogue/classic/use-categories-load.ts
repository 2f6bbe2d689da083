import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { startCustomTimer, stopCustomTimer } from '#/hooks/app/monitoring';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useStoreLoads } from '#/hooks/stores/use-store-loads';
import { useAppSelector } from '#/state/hooks';
import { hasLoadFailed, isLoaded } from '#/state/loads/reducer';

/** Loads the categories if the catalogue doesn't include them, and measures the time. */
export function useCategoriesLoad(timer: string) {
  const { isBffProductsEnabled, bffCepProductCategories: areInCatalogue } = useGBFeatureFlagHook();
  const { loadCatalogue, loadProductsCategories } = useProduct();
  const hasResponse = useAppSelector(
    (state) => isLoaded(state, 'productCategories') || hasLoadFailed(state, 'productCategories'),
  );
  const isCatalogueLoaded = useAppSelector(
    (state) => state.productCart.dataLoaded.formattedProductsLoaded === true,
  );
  const load = async () => {
    startCustomTimer(timer);
    await loadProductsCategories();
    stopCustomTimer(timer);
  };
  const isEnabled = isBffProductsEnabled && !areInCatalogue;
  useStoreLoads({ productCategories: { isEnabled, load } });
  return isEnabled
    ? { hasResponse, load }
    : { hasResponse: isCatalogueLoaded, load: loadCatalogue };
}
