import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { PromotionAPI } from '#/api/endpoints/catalogue';
import { responseStatus } from '#/constants';
import type { SubCategoryRecord } from '#/domain/pricing/category-order';
import type { CatalogueProductRecord, PromotionRulesRecord } from '#/domain/pricing/types';
import { forgetLoadedStore, isCurrentStore } from '../current-store';
import { promotionsFilteredSuccess } from '../global/actions';
import { createProductSubCategoryFilterData } from '../product/filters';
import { getExtraData } from '../product-cart/snapshot';
import type { AppThunk } from '../thunk';
import { isWelcomeDiscountFlowExecutedAction } from '../user/actions';
import {
  allPromotionalProductSuccess,
  getFilteredPromotionSuccess,
  promotionCallApi,
  promotionError,
  promotionProductError,
  promotionProductSuccess,
  promotionsFiltersSuccess,
  promotionsProductSuccess,
} from './actions';
import type { PromotionResult } from './types';

/** Takes all promotions away from the store. */
export const cleanupPromotion = (): AppThunk => (dispatch, getState) => {
  const extraData = getExtraData(getState());
  dispatch(promotionsFilteredSuccess({ payload: [], extraData }));
  const welcomeDiscount = { percent: 0, promoId: null };
  const payload = { cleanup: true, promotionalProducts: [], welcomeDiscount };
  dispatch(allPromotionalProductSuccess({ payload, extraData: getExtraData(getState()) }));
};

/** The rules of a store. A failure is not shown: the store is then one without promotions. */
export const getAllProductPromotionsAction =
  (
    { storeId }: { storeId: string },
    config: ApiConfig,
  ): AppThunk<Promise<PromotionRulesRecord | undefined>> =>
  async (dispatch, getState) => {
    const guard = CONSTANTS.promotionActiveStoreId;
    dispatch(promotionCallApi({ extraData: getExtraData(getState()) }));
    CacheService.setCache(guard, config.STOREID);
    const response = await PromotionAPI.getPromotion(config, storeId).catch(() => null);
    const isSuccess = response?.status === responseStatus.OK;
    const isCurrent = isCurrentStore(getState(), config.STOREID);
    if (!isSuccess || !isCurrent) forgetLoadedStore(guard, config.STOREID);
    if (!isCurrent) return;
    if (!isSuccess) {
      const failure = { payload: response?.data?.message, extraData: getExtraData(getState()) };
      dispatch(response ? promotionProductError(failure) : promotionError(failure));
      return;
    }
    const hasRules = Boolean(response.data.promotions?.length);
    const rules = hasRules ? response.data : { promotions: [] };
    if (!hasRules) dispatch(cleanupPromotion());
    dispatch(promotionProductSuccess({ payload: rules, extraData: getExtraData(getState()) }));
    dispatch(isWelcomeDiscountFlowExecutedAction(true));
    return rules;
  };

export const updateAllPromotionalProductsAction =
  ({ data }: { data: PromotionResult }): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(
      allPromotionalProductSuccess({
        payload: data,
        productLoading: state.product.loading,
        extraData: getExtraData(state),
      }),
    );
  };

export const setFilterPromotionsAction = getFilteredPromotionSuccess;
export const setPromotionProductsAction = promotionsProductSuccess;

/** Nothing to dispatch while one of the lists is missing. */
export function fetchSelectedPromotionsFiltersAction({
  allSubCategories,
  allProducts,
}: {
  allSubCategories?: readonly SubCategoryRecord[] | null;
  allProducts?: readonly CatalogueProductRecord[] | null;
}) {
  if (!allSubCategories || !allProducts) return;
  const payload = createProductSubCategoryFilterData(allSubCategories, allProducts);
  return promotionsFiltersSuccess({ payload });
}
