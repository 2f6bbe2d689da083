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

/** Whether the terms that products of the main API are priced by are known. */
function useAreTermsLoaded(): boolean {
  const { hasSplitRules } = useLocalFeatureFlag();
  const isCE = useAppSelector(isCEStore);
  const { allPromotionalProductsLoaded = false, splitRulesLoaded = false } = useAppSelector(
    (state) => state.productCart.dataLoaded,
  );
  // These stores order elsewhere: nothing asks for terms of theirs.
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

/** Prices the products of the main API by the terms that are held. */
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

/** Has the products of the main API priced as soon as they and their terms are there. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: other products are another task
  useEffect(() => {
    if (isDue) format();
  }, [isDue, products]);
}

/** Makes what is loaded of a catalogue ready for the screens. Mounted once. */
export function useProductApi(): { isLoading: boolean } {
  useProductSaver();
  return useProductLoader();
}
