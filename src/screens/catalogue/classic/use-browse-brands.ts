import { growthBookFeatureFlags } from '#/constants';
import { SortProductCategories } from '#/domain/pricing/category-order';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { customData } from '#/hooks/app/monitoring';
import { useAppSelector } from '#/state/hooks';
import { useCategoriesLoad } from './use-categories-load';

/** Returns the categories, from the service that the store's catalogue comes from. */
export function useBrowseBrands() {
  const { hasResponse, load } = useCategoriesLoad(customData.BrowseBrands);
  const { isOn, isBffProductsEnabled } = useGBFeatureFlagHook();
  const product = useAppSelector((state) => state.product);
  const loaded = useAppSelector((state) => state.productCategories);
  const shared = {
    hasResponse,
    load,
    highlightedSubCategories: product.displayHighlightedSubCategories,
    showHighlightedSubCategory: isOn(growthBookFeatureFlags.HIGHLIGHTED_SUBCATEGORY_DESIGN),
  };
  if (isBffProductsEnabled) {
    const { categories, subCategories, loading } = loaded;
    return { ...shared, allCategories: categories, allSubCategories: subCategories, loading };
  }
  return {
    ...shared,
    allCategories: SortProductCategories(product.categoriesSortOrder, product.categories ?? []),
    allSubCategories: product.allSubCategories ?? [],
    loading: !product.isCatalogueLoaded,
  };
}
