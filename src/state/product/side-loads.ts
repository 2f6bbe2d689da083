import type { Answer, ErrorBody } from '#/api/answers';
import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { updateHeadersWithBFFConfig } from '#/api/client';
import { ProductAPI } from '#/api/endpoints/catalogue';
import { responseStatus } from '#/constants';
import { filterFavorite, filterProductsByKey } from '#/domain/pricing/product-filters';
import type { CatalogueProductRecord, RecordId } from '#/domain/pricing/types';
import { shouldShowOverlayAction } from '#/utils/api-responses';
import { readNumber } from '#/utils/decimals';
import { isDeepEqual } from '#/utils/deep-equal';
import { isCurrentStore } from '../current-store';
import { showOverlayAction } from '../overlay/actions';
import type { AppThunk } from '../thunk';
import {
  brandError,
  brandSuccess,
  depositProductsCallApi,
  depositProductsError,
  favouriteProductIdsSuccess,
  favouriteProductsError,
  favouriteProductsSuccess,
} from './actions';
import { type CatalogueLists, filterSubCategories } from './lists';
import { ReturnableProductSampleData } from './samples';
import { API, type FavouriteRecord, type RequestMode } from './types';

/** Tells the user about a refusal, unless the sign-in guard sees to it. */
export const canShowOverlayAction =
  (response: { status?: number; data?: ErrorBody }): AppThunk =>
  (dispatch) => {
    const isGuarded = response.status === responseStatus.UNAUTHORIZED;
    if (!isGuarded && shouldShowOverlayAction(response.data?.errorCode)) {
      dispatch(showOverlayAction());
    }
  };

/** The stock of the products; without an answer nothing counts as sold out. */
export async function getInventoryAction(
  config: ApiConfig,
): Promise<{ id: RecordId; outStock?: boolean }[]> {
  const inventory = { ...config, API_URL: config.API_URL_V1 };
  const response = await ProductAPI.getInventory(inventory).catch(() => null);
  return response?.status === responseStatus.OK ? (response.data.products ?? []) : [];
}

export const getBrandAction =
  (_request: object, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const response = await ProductAPI.getBrand(config).catch(() => null);
    if (!isCurrentStore(getState(), config.STOREID)) return;
    if (response?.status === responseStatus.OK) dispatch(brandSuccess(response.data));
    else dispatch(brandError(response?.data?.message));
  };

export const getFavouriteProductsAction =
  (
    _request: { storeId?: string },
    config: ApiConfig,
  ): AppThunk<Promise<FavouriteRecord[] | undefined>> =>
  async (dispatch, getState) => {
    CacheService.setCache(CONSTANTS.favouriteAPICallWithStoreID, config.STOREID);
    const response = await ProductAPI.getFavouriteProduct(config).catch(() => null);
    if (!isCurrentStore(getState(), config.STOREID)) return;
    if (response?.status === responseStatus.OK) {
      const favourites = response.data.products ?? [];
      dispatch(favouriteProductIdsSuccess(favourites));
      return favourites;
    }
    dispatch(favouriteProductsError(response?.data?.message));
    if (!response) dispatch(showOverlayAction());
  };

/** The favourites as the products that they are. */
export const favouriteProductsSuccessAction = (): AppThunk => (dispatch, getState) => {
  const { product, productCart } = getState();
  const { formattedProducts } = productCart.extraData;
  if (!formattedProducts?.length || product.favouriteProductsIds.length === 0) return;
  const favourites = filterFavorite(formattedProducts, product.favouriteProductsIds);
  if (!isDeepEqual(favourites, product.favouriteProducts)) {
    dispatch(favouriteProductsSuccess(favourites));
  }
};

export const getDepositAction =
  (_request: object, config: ApiConfig): AppThunk<Promise<CatalogueProductRecord[] | undefined>> =>
  async (dispatch, getState) => {
    dispatch(depositProductsCallApi());
    const response = await ProductAPI.getDeposit(config).catch(() => null);
    if (response?.status === responseStatus.OK) {
      const products = (response.data.products ?? []) as CatalogueProductRecord[];
      if (!getState().store.currentStore?.afhStore) return products;
      return products.filter(({ price }) => readNumber(price?.depositQuantity) > 0);
    }
    dispatch(depositProductsError(response?.data?.message));
    dispatch(response ? canShowOverlayAction(response) : showOverlayAction());
  };

interface ReturnsRequest {
  /** The catalogue's products as ones that are handed back. */
  productsData: CatalogueProductRecord[];
  storeId?: string;
  type?: RequestMode;
}

interface ReturnableProducts extends CatalogueLists {
  products: CatalogueProductRecord[];
}

const describeReturns =
  (productsData: CatalogueProductRecord[], ids: readonly string[]): AppThunk<ReturnableProducts> =>
  (dispatch) => {
    const products = filterProductsByKey(productsData, 'externalId', ids);
    const lists = dispatch(filterSubCategories({ data: products, isProductReturn: true }));
    return { ...lists, products };
  };

type ReturnsAnswer = Promise<ReturnableProducts | null | undefined>;

/** What the store may hand back, out of the given products. */
export const getProductReturnsAction =
  ({ productsData, type }: ReturnsRequest, config: ApiConfig): AppThunk<ReturnsAnswer> =>
  async (dispatch) => {
    if (type === API.IgnoreAPI) {
      return ReturnableProductSampleData.getProducts(({ products }) =>
        dispatch(describeReturns(productsData, products)),
      );
    }
    const response: Answer<{ products?: string[] }> | null = await ProductAPI.getProductReturns(
      config,
    ).catch(() => null);
    if (response?.status === responseStatus.OK) {
      return dispatch(describeReturns(productsData, response.data.products ?? []));
    }
    dispatch(response ? canShowOverlayAction(response) : showOverlayAction());
    return response ? null : undefined;
  };

/** As above, asked of the backend-for-frontend. */
export const getBFFProductReturnsAction = (
  request: ReturnsRequest,
  config: ApiConfig,
): AppThunk<ReturnsAnswer> =>
  getProductReturnsAction(request, { ...config, ...updateHeadersWithBFFConfig(config) });
