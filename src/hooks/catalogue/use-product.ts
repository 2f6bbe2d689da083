import { environment } from '#/api/environment';
import { ORDER_STATUS, OrderType } from '#/constants';
import { checkIsSnacksAndBeverages } from '#/domain/pricing/product-filters';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { EVENT_CONSTANTS, eventBus } from '#/hooks/app/event-bus';
import { useBFFCategoryDeliveryEstimate } from '#/hooks/basket/use-category-delivery';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useLanguage } from '#/hooks/language/use-language';
import { getCreditInfo } from '#/state/credit/loading';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { loadInvalidated } from '#/state/loads/reducer';
import { getAllOrdersAction } from '#/state/order/history';
import { getSplitOrderDecisionTableAction } from '#/state/order/terms';
import {
  type CategoryChoice,
  categoriesConfigurationLoadedAction,
  selectSubCategory,
  updateCategoryTypeAction,
} from '#/state/product/actions';
import { applyCatalogueAction } from '#/state/product/bff-catalogue';
import type { BffLoadResult } from '#/state/product/bff-response';
import { getCatalogueAction } from '#/state/product/cached-loading';
import { getDepositAction } from '#/state/product/favourites-and-returns';
import { getProductsBySubCategoryId } from '#/state/product/filters';
import { getAllProductsAction } from '#/state/product/loading';
import { getSuggestedSKUsAction } from '#/state/product/suggested-orders';
import { API } from '#/state/product/types';
import { resetExtraDataLoadingAction } from '#/state/product-cart/actions';
import { getCategoryList, getProductCategoryList } from '#/state/product-categories/loading';
import { selectCurrentStore } from '#/state/selectors';
import type { RecordId } from '#/types/common';
import { onlyCollects } from '#/utils/stores';

/** The loads of the catalogue, and what is chosen in it. */
export function useProduct() {
  const store = useAppStore();
  const { dispatch, dispatchApi } = useReduxApi();
  const flags = useGBFeatureFlagHook();
  const configuration = useFeatureFlagHook();
  const { hasSplitRules, isMexico } = useLocalFeatureFlag();
  const { getLocaleValue } = useLanguage();
  const { handleSetSelectedCategoryType } = useProductCounter();
  const { getDeliveryEstimateAndCategoryFromBFF } = useBFFCategoryDeliveryEstimate();
  const currentStore = useAppSelector(selectCurrentStore);
  const { isBffProductsEnabled: isProductBff, bffProducts, isBffMultipleCartPersist } = flags;
  const versionToStale = configuration.Config_Product_Version;

  const getAllProducts = () =>
    dispatchApi(getAllProductsAction, {
      isAfhStore: Boolean(currentStore?.afhStore),
      version: configuration.Config_ProductApiVersion,
      versionToStale,
    });

  const getAllProductsBFF = (options?: { isOutdated: boolean }) =>
    dispatchApi(getCatalogueAction, {
      ...options,
      freeGoodRewardFlag: flags.freeGoodRewardFlag,
      isBffMultipleCartPersist,
      bffVersion: bffProducts.version,
      ignoreVersionReplace: true,
      versionToStale,
    });

  /** Does nothing for the main API, whose products are applied by `useProductApi`. */
  const handleProductsandPromotions = async (
    result: BffLoadResult | null | undefined,
    storeType: string | undefined,
  ) => {
    if (!isProductBff || !result) return;
    const hasFavourites = await dispatchApi(applyCatalogueAction, {
      result,
      permission: storeType,
      isVersion2: bffProducts.isVersion_2,
      bffCepProductCategories: flags.bffCepProductCategories,
      enableSOWithProductBFF: flags.enableSOWithProductBFF,
    });
    if (hasFavourites) return;
    // Favourites that were loaded before a visit to another store are no longer in the state.
    dispatch(loadInvalidated('favourites'));
    eventBus.publish(EVENT_CONSTANTS.REFRESH_FAVORITE, { refresh: true });
  };

  /** Loads claimed rewards that can be ordered with the products of the basket. */
  const getRewardProducts = (
    filter = { orderType: OrderType.REWARDS, status: ORDER_STATUS.REDEEMED } as object,
  ) =>
    dispatchApi(getAllOrdersAction, {
      ...filter,
      freeGoodRewardFlag: true,
      isBffMultipleCartPersist,
    });

  /** Loads the store's whole catalogue with everything that its prices depend on. */
  const loadCatalogue = async () => {
    const { store: stores, productCart } = store.getState();
    const storeType = stores.currentStore?.permissions;
    const load = isProductBff ? getAllProductsBFF() : getAllProducts().then(() => null);
    const { cartProducts, extraData } = productCart;
    // Yesterday's catalogue with its prices can be used until the new one is loaded. Otherwise the
    // flags of an earlier load are reset, so that they aren't mistaken for those of this one.
    const hasPricedCatalogue = isProductBff && Boolean(extraData.formattedProducts?.length);
    if (!hasPricedCatalogue) dispatch(resetExtraDataLoadingAction());
    const { cartproducts } = cartProducts;
    if (cartproducts.some((line) => line.product.isRewardProduct)) void getRewardProducts();
    void handleProductsandPromotions(await load, storeType);
    if (hasSplitRules && !onlyCollects(storeType)) {
      void dispatchApi(getSplitOrderDecisionTableAction);
    }
  };

  /** Loads the categories that are delivery routes, `loadProductsCategories` those of products. */
  const loadAllCategories = async () => {
    if (flags.isBFFDeliveryEstimateV2Enabled) {
      await getDeliveryEstimateAndCategoryFromBFF(false, true);
      return;
    }
    const request = dispatchApi(getCategoryList, { type: API.WithAPI });
    const categories = await request.catch(() => undefined);
    if (!categories) return;
    const [category, ...others] = categories;
    if (!isMexico && category && others.length === 0) {
      const { title, routeTypeId } = category;
      await handleSetSelectedCategoryType(getLocaleValue(title), { routeTypeId });
    }
    dispatch(categoriesConfigurationLoadedAction(categories));
  };

  const updateCategoryType = (
    categoryType: string,
    choice: Omit<CategoryChoice, 'categoryType'>,
  ) => {
    const { selectedCategoryType } = store.getState().product;
    const isOther = selectedCategoryType?.toLowerCase() !== categoryType.toLowerCase();
    const hasTypes = checkIsSnacksAndBeverages(
      environment.API_SITE_ID,
      currentStore?.userCategoryType,
    );
    if (hasTypes && isOther) dispatch(updateCategoryTypeAction({ ...choice, categoryType }));
  };

  return {
    isProductBff,
    getAllProducts,
    getAllProductsBFF,
    handleProductsandPromotions,
    loadCatalogue,
    loadAllCategories,
    updateCategoryType,
    getRewardProducts,
    loadCreditInfo: () => dispatchApi(getCreditInfo),
    getSuggestedSKUs: () => dispatchApi(getSuggestedSKUsAction, { versionToStale }),
    getDepositData: () => dispatchApi(getDepositAction),
    /** Selects a sub-category and returns its products; 0 selects all. */
    fetchSelectedBrandProducts: (subCategoryId: RecordId) => {
      dispatch(selectSubCategory(subCategoryId));
      const { formattedProducts } = store.getState().productCart.extraData;
      return getProductsBySubCategoryId(formattedProducts, subCategoryId);
    },
    loadProductsCategories: () =>
      dispatchApi(getProductCategoryList, {
        versionToStale: configuration.Config_ProductCategories_Version,
      }),
  };
}
