import type { ApiConfig } from '#/api/api-config';
import { CategoriesAPI, ProductAPI } from '#/api/endpoints/catalogue';
import { responseStatus } from '#/constants';
import type { CategoryConfigurationRecord } from '#/domain/pricing/types';
import { hasDataStale } from '#/utils/versions';
import { isCurrentStore } from '../current-store';
import type { Version } from '../global/types';
import { API, type RequestMode } from '../product/types';
import type { AppThunk } from '../thunk';
import { categoriesFailure, categoriesReset, categoriesSuccess } from './actions';
import { CategorySampleData } from './sample';

/** The current store's categories, unless they are held in the announced version. */
export const getProductCategoryList =
  (request: { versionToStale?: Version }, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { productCategories, productCart, store } = getState();
    const storeId = store.currentStore?.storeId;
    const isHeld = productCategories.storeId === storeId && productCategories.categories.length > 0;
    if (isHeld && !hasDataStale(request, productCategories.categoriesVersion)) return;
    dispatch(categoriesReset());
    const response = await ProductAPI.getProductCategoryList(config).catch(() => null);
    if (!isCurrentStore(getState(), config.STOREID)) return;
    const categories =
      response?.status === responseStatus.OK ? response.data.categories : undefined;
    if (!categories?.every(({ subCategories }) => Array.isArray(subCategories))) {
      dispatch(categoriesFailure());
      return;
    }
    const { formattedProducts: products = productCart.extraData.formattedProducts } =
      getState().productCart.extraData;
    const { versionToStale } = request;
    dispatch(categoriesSuccess({ categories, products, storeId, versionToStale }));
  };

function readCategories(response: {
  status?: number;
  data?: { data?: readonly CategoryConfigurationRecord[] } | object;
}): CategoryConfigurationRecord[] {
  const isSuccess = response.status === responseStatus.OK;
  const list = isSuccess && response.data && 'data' in response.data ? response.data.data : null;
  if (!list?.length) throw new Error('Server error');
  return [...list];
}

/** One entry for each route that delivers to the store. Fails when there are none. */
export const getCategoryList =
  (
    { type }: { type: RequestMode },
    config: ApiConfig,
  ): AppThunk<Promise<CategoryConfigurationRecord[]>> =>
  async () =>
    type === API.IgnoreAPI
      ? CategorySampleData.getCategories(readCategories)
      : readCategories(await CategoriesAPI.getCategoryList(config));
