import { useEffect, useEffectEvent } from 'react';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { useAppSelector } from '#/state/hooks';
import { formatProductsAction } from '#/state/product/formatting';
import type { RootState } from '#/state/root-state';
import { onlyCollects } from '#/utils/stores';

const isCEStore = (state: RootState) => onlyCollects(state.store.currentStore?.permissions);

/** Returns true if everything that the prices of the main API's products depend on is loaded. */
function useAreTermsLoaded(): boolean {
  const { hasSplitRules } = useLocalFeatureFlag();
  const isCE = useAppSelector(isCEStore);
  const { allPromotionalProductsLoaded = false, splitRulesLoaded = false } = useAppSelector(
    (state) => state.productCart.dataLoaded,
  );
  // These stores don't order in this app, so nothing loads their promotions.
  return isCE || (allPromotionalProductsLoaded && (!hasSplitRules || splitRulesLoaded));
}

export function useProductLoader(): { isLoading: boolean } {
  const { isBffProductsEnabled } = useGBFeatureFlagHook();
  const areTermsLoaded = useAreTermsLoaded();
  const { formattedProductsLoaded = false } = useAppSelector(
    (state) => state.productCart.dataLoaded,
  );
  return { isLoading: !formattedProductsLoaded || (!isBffProductsEnabled && !areTermsLoaded) };
}

/**
 * Returns a function that calculates the prices of the main API's products with the loaded
 * promotions and rules.
 */
export function useProductFormatting(): () => Promise<void> {
  const { dispatchApi } = useReduxApi();
  const { isBffMultipleCartPersist, freeGoodRewardFlag } = useGBFeatureFlagHook();
  const { enablePriorityCalculation } = useLocalFeatureFlag();
  const { currentLanguageCode } = useLanguage();
  const { currencyFormat } = useCurrencyFormatter();
  return () =>
    dispatchApi(formatProductsAction, {
      currentLanguageCode,
      currencyFormat,
      enablePriorityCalculation,
      freeGoodRewardFlag,
      isBffMultipleCartPersist,
    });
}

/**
 * Calculates the prices of the main API's products as soon as they, their promotions and rules are
 * loaded.
 */
function useProductSaver(): void {
  const formatProducts = useProductFormatting();
  const { isBffProductsEnabled } = useGBFeatureFlagHook();
  const areTermsLoaded = useAreTermsLoaded();
  const { products, isCatalogueLoaded } = useAppSelector((state) => state.product);
  const { formattedProductsLoaded = false } = useAppSelector(
    (state) => state.productCart.dataLoaded,
  );

  const format = useEffectEvent(() => {
    void formatProducts();
  });
  const isDue =
    !isBffProductsEnabled && isCatalogueLoaded && areTermsLoaded && !formattedProductsLoaded;
  // biome-ignore lint/correctness/useExhaustiveDependencies: formats again when the products change
  useEffect(() => {
    if (isDue) format();
  }, [isDue, products]);
}

/** Prepares a loaded catalogue for the screens. Mounted once. */
export function useProductApi(): { isLoading: boolean } {
  useProductSaver();
  return useProductLoader();
}
