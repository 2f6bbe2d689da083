import { useEffect, useEffectEvent } from 'react';
import { useSelector, useStore } from 'react-redux';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { customData, stopCustomTimer } from '#/hooks/app/monitoring';
import { useCartChangeListener, usePersistCart } from '#/hooks/basket/use-persist-cart';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useProductApi } from '#/hooks/catalogue/use-product-api';
import { usePromotionApi } from '#/hooks/catalogue/use-promotion';
import { useContent } from '#/hooks/content/use-content';
import { getStoreExecutionTargetData } from '#/pending';
import { afterInteractions } from '#/platform/interactions';
import { getDeliveryBFFDataAction, getDeliveryDataAction } from '#/state/order/actions/deliveries';
import type { RootState } from '#/state/root-state';
import { invokeAsync } from '#/utils/deferred';

const isLoadedFor = (storeId: string, guard: string) => CacheService.getCache(guard) === storeId;

/** Loads behind the user's back what the screens of the current store need. Mounted once. */
export function useBackgroundApi(): void {
  const store = useStore<RootState>();
  const { dispatchApi } = useReduxApi();
  const { handleAllContentWithToken } = useContent();
  const { loadAllCategories, loadCreditInfo } = useProduct();
  const { bffEstimatedDelivery } = useLocalFeatureFlag();
  const { CreditManagementCreditLimit } = useGBFeatureFlagHook();
  const {
    ProductCatalog_UseCategoriesAPI,
    Activities_StoreExecutionEnabled,
    Basket_RemoveMOVInSecondAndSubsequentOrders,
  } = useFeatureFlagHook();
  const storeId = useSelector((state: RootState) => state.store.currentStore?.storeId);

  const loadContent = useEffectEvent(() => void handleAllContentWithToken());
  useEffect(() => {
    if (!storeId || isLoadedFor(storeId, CONSTANTS.contentActiveStoreId)) return;
    return afterInteractions(() => loadContent());
  }, [storeId]);

  const loadCategories = useEffectEvent(() => {
    if (ProductCatalog_UseCategoriesAPI) void loadAllCategories();
  });
  useEffect(() => afterInteractions(() => loadCategories()), []);

  const loadCredit = useEffectEvent(() => void loadCreditInfo());
  useEffect(() => {
    if (CreditManagementCreditLimit) loadCredit();
  }, [CreditManagementCreditLimit]);

  useProductApi();
  usePromotionApi();
  usePersistCart();

  const loadStoreExecution = useEffectEvent(() => {
    const { stores = [], currentStore } = store.getState().store;
    // Users with several stores get these with the choice of a store.
    if (!Activities_StoreExecutionEnabled || stores.length !== 1 || !currentStore) return;
    void dispatchApi(getStoreExecutionTargetData, { storeId: currentStore.storeId });
  });
  useEffect(() => {
    const timer = invokeAsync(() => loadStoreExecution());
    return () => clearTimeout(timer);
  }, []);

  const loadDeliveryTerms = useEffectEvent((id: string) => {
    if (!Basket_RemoveMOVInSecondAndSubsequentOrders) return;
    const load = bffEstimatedDelivery ? getDeliveryBFFDataAction : getDeliveryDataAction;
    void dispatchApi(load, { storeId: id });
  });
  useEffect(() => {
    if (storeId && !isLoadedFor(storeId, CONSTANTS.deliveryOrderCriteriaMet)) {
      loadDeliveryTerms(storeId);
    }
  }, [storeId]);

  useCartChangeListener();
  useEffect(() => stopCustomTimer(customData.Home_API), []);
}
