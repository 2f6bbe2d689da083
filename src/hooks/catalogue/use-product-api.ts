import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { permissions } from '#/constants';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { afterInteractions } from '#/platform/interactions';
import { getSplitOrderDecisionTableAction } from '#/state/order/actions/order-terms';
import { formatProductsAction } from '#/state/product/formatting';
import { resetExtraDataLoadingAction } from '#/state/product-cart/actions';
import type { RootState } from '#/state/root-state';
import { useProduct } from './use-product';

const isCEStore = (state: RootState) => state.store.currentStore?.permissions === permissions.CE;

/** Whether the terms that products of the main API are priced by are known. */
function useAreTermsLoaded(): boolean {
  const { hasSplitRules } = useLocalFeatureFlag();
  const isCE = useSelector(isCEStore);
  const { allPromotionalProductsLoaded = false, splitRulesLoaded = false } = useSelector(
    (state: RootState) => state.productCart.dataLoaded,
  );
  // These stores order elsewhere: nothing asks for terms of theirs.
  return isCE || (allPromotionalProductsLoaded && (!hasSplitRules || splitRulesLoaded));
}

export function useProductLoader(): { isLoading: boolean } {
  const { isBffProductsEnabled } = useGBFeatureFlagHook();
  const areTermsLoaded = useAreTermsLoaded();
  const { formattedProductsLoaded = false } = useSelector(
    (state: RootState) => state.productCart.dataLoaded,
  );
  return { isLoading: !formattedProductsLoaded || (!isBffProductsEnabled && !areTermsLoaded) };
}

/** Starts the loads of each store that becomes the current one. */
function useProductHandler(isSuggestedSKUCarousel: boolean): void {
  const store = useStore<RootState>();
  const { dispatch, dispatchApi } = useReduxApi();
  const { hasSplitRules } = useLocalFeatureFlag();
  const { ProductCatalog_UseCategoriesAPI } = useFeatureFlagHook();
  const product = useProduct();
  const storeId = useSelector((state: RootState) => state.store.currentStore?.storeId);

  const loadStore = useEffectEvent(async () => {
    const { store: stores, productCart } = store.getState();
    const permission = stores.currentStore?.permissions;
    const load = product.isProductBff
      ? product.getAllProductsBFF()
      : product.getAllProducts().then(() => null);
    // What is held is another load's: nobody may take it for the one that has just begun.
    dispatch(resetExtraDataLoadingAction());
    const { cartproducts } = productCart.cartProducts;
    if (cartproducts.some((line) => line.product.isRewardProduct)) void product.getRewardProducts();
    void product.handleProductsandPromotions(await load, permission);
    if (hasSplitRules && permission !== permissions.CE) {
      void dispatchApi(getSplitOrderDecisionTableAction);
    }
  });
  useEffect(() => {
    const { formattedProductsLoaded } = store.getState().productCart.dataLoaded;
    // After a visit to another store the mark may still be there, but not the catalogue.
    const isLoaded =
      CacheService.getCache(CONSTANTS.productActiveStoreId) === storeId && formattedProductsLoaded;
    if (isSuggestedSKUCarousel || !storeId || isLoaded) return;
    return afterInteractions(() => void loadStore());
  }, [store, storeId, isSuggestedSKUCarousel]);

  // The first store's categories are loaded with the background loads.
  const categoriesStoreId = useRef(storeId);
  const loadCategories = useEffectEvent(() => {
    if (ProductCatalog_UseCategoriesAPI) void product.loadAllCategories();
  });
  useEffect(() => {
    if (isSuggestedSKUCarousel || !storeId || categoriesStoreId.current === storeId) return;
    categoriesStoreId.current = storeId;
    return afterInteractions(() => loadCategories());
  }, [storeId, isSuggestedSKUCarousel]);
}

/** Has the products of the main API priced as soon as they and their terms are there. */
function useProductSaver(): void {
  const { dispatchApi } = useReduxApi();
  const { isBffMultipleCartPersist, isBffProductsEnabled, freeGoodRewardFlag } =
    useGBFeatureFlagHook();
  const { enablePriorityCalculation } = useLocalFeatureFlag();
  const { currentLanguageCode } = useLanguage();
  const { currencyFormat } = useCurrencyFormatter();
  const areTermsLoaded = useAreTermsLoaded();
  const { products, isCatalogueLoaded } = useSelector((state: RootState) => state.product);
  const { formattedProductsLoaded = false } = useSelector(
    (state: RootState) => state.productCart.dataLoaded,
  );

  const format = useEffectEvent(() => {
    void dispatchApi(formatProductsAction, {
      currentLanguageCode,
      currencyFormat,
      enablePriorityCalculation,
      freeGoodRewardFlag,
      isBffMultipleCartPersist,
    });
  });
  const isDue =
    !isBffProductsEnabled && isCatalogueLoaded && areTermsLoaded && !formattedProductsLoaded;
  // biome-ignore lint/correctness/useExhaustiveDependencies: other products are another task
  useEffect(() => {
    if (isDue) format();
  }, [isDue, products]);
}

/** Loads the catalogue of each current store, once in a run. Mounted once. */
export function useProductApi(isSuggestedSKUCarousel = false): { isLoading: boolean } {
  useProductHandler(isSuggestedSKUCarousel);
  useProductSaver();
  return useProductLoader();
}
