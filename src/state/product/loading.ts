import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { ProductAPI, type ProductList } from '#/api/endpoints/catalogue';
import { API_VERSION, ProductsType, ProductType, permissions, responseStatus } from '#/constants';
import { buildBffProductParams, checkIsSnacksAndBeverages } from '#/domain/pricing/product-filters';
import { getSwitches } from '#/domain/pricing/site-switches';
import type { CatalogueProductRecord, RecordId } from '#/domain/pricing/types';
import { shouldShowOverlayAction } from '#/utils/api-responses';
import { forgetLoadedStore, isCurrentStore } from '../current-store';
import { categoriesBrandsError } from '../digital-order/actions';
import type { Version } from '../global/types';
import { showOverlayAction } from '../overlay/actions';
import { productsFormattedSuccess } from '../product-cart/actions';
import { getExtraData } from '../product-cart/snapshot';
import { cleanupPromotion } from '../promotion/loading';
import type { RootState } from '../root-state';
import type { AppThunk } from '../thunk';
import {
  highlightedSubCategoriesSuccess,
  productsCallApi,
  productsError,
  productsSuccess,
} from './actions';
import { type BffLoadResult, extractProductBffResponse } from './bff-response';
import { filterProductsByCategoryType } from './filters';
import { filterCategories, filterSubCategories } from './lists';
import { getInventoryAction } from './side-loads';

const failureMessage = 'Failed to fetch products.';

interface CatalogueRequest {
  /** The store's category type: some stores see the catalogue in two halves. */
  categoryType?: string;
  /** Deposits are kept apart. */
  isAfhStore?: boolean;
  /** Of the main API. From the second on stock has a service of its own. */
  version?: string;
  enablePromotions?: boolean;
  versionToStale?: Version;
}

type MainCatalogue = Omit<ProductList, 'products'> & { products?: CatalogueProductRecord[] };

async function requestCatalogue(config: ApiConfig, hasInventory: boolean) {
  const [response, inventory] = await Promise.all([
    ProductAPI.getProduct(config),
    hasInventory ? getInventoryAction(config) : null,
  ]);
  if (response.status !== responseStatus.OK) {
    throw new Error(response.data?.message ?? failureMessage);
  }
  return { catalogue: response.data as MainCatalogue, inventory };
}

/** The products that have a place in the catalogue, and the deposits of stores that keep them apart. */
function sortProducts(products: readonly CatalogueProductRecord[], isAfhStore: boolean) {
  const isDeposit = ({ productType }: CatalogueProductRecord) =>
    isAfhStore && productType === ProductType.DEPOSIT;
  return {
    depositsProduct: products.filter(isDeposit),
    placed: products.filter(
      (product) =>
        !isDeposit(product) &&
        product.subCategoryId !== undefined &&
        product.subCategoryId !== null,
    ),
  };
}

function takeStock(
  products: CatalogueProductRecord[],
  inventory: readonly { id: RecordId; outStock?: boolean }[] | null,
): CatalogueProductRecord[] {
  if (!inventory) return products;
  const soldOut = new Set(
    inventory.filter(({ outStock }) => outStock === true).map(({ id }) => String(id)),
  );
  return products.map((product) => ({ ...product, outStock: soldOut.has(String(product.id)) }));
}

const prepareCategoriesAndFilters =
  (products: CatalogueProductRecord[], siteId: string, categoryType?: string): AppThunk =>
  (dispatch) => {
    dispatch(highlightedSubCategoriesSuccess({ matchedSubCategories: [] }));
    dispatch(filterCategories(products, siteId));
    if (!checkIsSnacksAndBeverages(siteId, categoryType)) {
      dispatch(filterSubCategories({ data: products }));
      return;
    }
    for (const type of [ProductsType.SNACKS, ProductsType.BEVERAGES]) {
      const data = filterProductsByCategoryType(products, type);
      dispatch(filterSubCategories({ data, categoryType: type }));
    }
  };

/** The catalogue of the main API. Its prices are worked out on the device. */
export const getAllProductsAction =
  (
    {
      categoryType,
      isAfhStore = false,
      version,
      enablePromotions,
      versionToStale,
    }: CatalogueRequest,
    config: ApiConfig,
  ): AppThunk<Promise<CatalogueProductRecord[] | undefined>> =>
  async (dispatch, getState) => {
    const { STOREID: storeId, API_SITE_ID: siteId } = config;
    const guard = CONSTANTS.productActiveStoreId;
    dispatch(productsCallApi());
    const isCE = getState().store.storeType === permissions.CE;
    CacheService.setCache(guard, storeId);
    const hasInventory =
      !getSwitches(siteId).isMexico && !isCE && Boolean(version) && version !== API_VERSION.V1;
    try {
      const { catalogue, inventory } = await requestCatalogue(config, hasInventory);
      if (!isCurrentStore(getState(), storeId)) {
        forgetLoadedStore(guard, storeId);
        return;
      }
      const { depositsProduct, placed } = sortProducts(catalogue.products ?? [], isAfhStore);
      const products = takeStock(placed, inventory);
      dispatch(
        productsSuccess({
          payload: products,
          depositsProduct,
          metadata: catalogue.metadata,
          isCE,
          enablePromotions,
          extraData: getExtraData(getState()),
          versionToStale,
        }),
      );
      dispatch(prepareCategoriesAndFilters(products, siteId, categoryType));
      return products;
    } catch (error) {
      forgetLoadedStore(guard, storeId);
      if (isCurrentStore(getState(), storeId)) {
        dispatch(productsError(error instanceof Error ? error.message : undefined));
      }
    }
  };

export interface BffCatalogueRequest {
  freeGoodRewardFlag?: boolean;
  isBffMultipleCartPersist?: boolean;
  bffVersion: string;
  versionToStale?: Version;
}

/** What the store's catalogue is asked for by. */
export function buildCatalogueQuery({ store }: RootState, bffVersion: string) {
  return buildBffProductParams({
    isV2: bffVersion === API_VERSION.V2,
    rawLocations: store.currentStore?.deliveryLocation,
    storeType: store.storeType,
    bffVersion,
  });
}

/** A store without an answer has an empty catalogue: no screen waits for more. */
const endWithoutCatalogue =
  (siteId: string, message: string | undefined): AppThunk =>
  (dispatch, getState) => {
    dispatch(cleanupPromotion());
    dispatch(productsError(message));
    const payload = { products: [], siteId, isProductBff: true };
    dispatch(productsFormattedSuccess({ payload, extraData: getExtraData(getState()) }));
    if (getState().digitalOrder.loadingCategoriesBrands) dispatch(categoriesBrandsError());
  };

/** The catalogue of the backend-for-frontend, or null when it can't be had. */
export const getAllProductsBFFAction =
  (
    { bffVersion, ...options }: BffCatalogueRequest,
    config: ApiConfig,
  ): AppThunk<Promise<BffLoadResult | null>> =>
  async (dispatch, getState) => {
    const { STOREID: storeId, API_SITE_ID: siteId } = config;
    const guard = CONSTANTS.productActiveStoreId;
    CacheService.setCache(guard, storeId);
    const query = buildCatalogueQuery(getState(), bffVersion);
    const response = await ProductAPI.getProductBFF({ ...query }, config).catch(() => null);
    const isCurrent = isCurrentStore(getState(), storeId);
    if (isCurrent && response?.status === responseStatus.OK) {
      // Another store may have been current, and left its mark, while the answer was on its way.
      CacheService.setCache(guard, storeId);
      return { ...extractProductBffResponse({ response, siteId, storeId }), ...options };
    }
    forgetLoadedStore(guard, storeId);
    if (!isCurrent) return null;
    const refusal = response?.status === responseStatus.OK ? undefined : response?.data;
    dispatch(endWithoutCatalogue(siteId, refusal?.message ?? failureMessage));
    if (shouldShowOverlayAction(refusal?.errorCode)) dispatch(showOverlayAction());
    return null;
  };
