import { useEffect, useEffectEvent } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useDigitalOrder } from '#/hooks/catalogue/use-digital-order';
import { useAppSelector } from '#/state/hooks';
import { isLoaded } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

/** The categories and brands of the current store; asks for them where the catalogue doesn't bring them. */
export function useCategoryLoad() {
  const { bffProducts } = useGBFeatureFlagHook();
  const { handleGetCategoryAndBrands } = useDigitalOrder();
  const storeId = useAppSelector(selectStoreId);
  const { categories, loadingCategoriesBrands, loadedStoreId } = useAppSelector(
    (state) => state.digitalOrder,
  );
  const isAsked = useAppSelector((state) => isLoaded(state, 'categories'));

  const load = () => {
    if (bffProducts.isVersion_1) handleGetCategoryAndBrands();
  };
  const loadForStore = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has categories of its own
  useEffect(() => loadForStore(), [storeId]);

  const isLoading = loadingCategoriesBrands || (isAsked && loadedStoreId !== storeId);
  return { categories, isLoading, hasFailed: !isLoading && categories.length === 0, load };
}
