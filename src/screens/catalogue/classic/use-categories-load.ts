import { useState } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { startCustomTimer, stopCustomTimer } from '#/hooks/app/monitoring';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useStoreLoads } from '#/hooks/stores/use-store-loads';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoadedOrLoading } from '#/state/loads/reducer';

/** Loads the parts of the range where the catalogue doesn't bring them along, and times it. */
export function useCategoriesLoad(timer: string) {
  const { isBffProductsEnabled, bffCepProductCategories } = useGBFeatureFlagHook();
  const { loadCatalogue, loadProductsCategories } = useProduct();
  const { getState } = useAppStore();
  const [isAnswered, setAnswered] = useState(() =>
    isLoadedOrLoading(getState(), 'productCategories'),
  );
  const isCatalogueAnswered = useAppSelector(
    (state) => state.productCart.dataLoaded.formattedProductsLoaded === true,
  );
  const load = async () => {
    startCustomTimer(timer);
    await loadProductsCategories();
    stopCustomTimer(timer);
    setAnswered(true);
  };
  const isWanted = isBffProductsEnabled && !bffCepProductCategories;
  useStoreLoads({ productCategories: { isWanted, load } });
  return isWanted ? { isAnswered, load } : { isAnswered: isCatalogueAnswered, load: loadCatalogue };
}
