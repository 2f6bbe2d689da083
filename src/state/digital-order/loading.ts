import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { ProductAPI } from '#/api/endpoints/catalogue';
import { responseStatus } from '#/constants';
import { isSameId } from '#/domain/pricing/look-ups';
import type { CatalogueProductRecord, RecordId } from '#/domain/pricing/types';
import { hasDataStale } from '#/utils/versions';
import { forgetLoadedStore, isCurrentStore } from '../current-store';
import type { Version } from '../global/types';
import type { AppThunk } from '../thunk';
import {
  categoriesBrandsError,
  categoriesBrandsSuccess,
  fetchSimilarProductsError,
  fetchSimilarProductsSuccess,
  refreshCategoriesBrands,
} from './actions';
import { SearchElasticProductsApi } from './product-search';
import type { DigitalOrderState, SearchHit, SimilarProduct } from './types';

/** Categories and brands, once for each store and run as long as their version is up to date. */
export const getCategoryAndBrandAction =
  (request: { versionToStale?: Version }, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { STOREID: storeId } = config;
    const guard = CONSTANTS.categoryAPICallWithStoreID;
    if (CacheService.getCache(guard) === storeId) return;
    const { digitalOrder, productCategories } = getState();
    const isHeld = digitalOrder.loadedStoreId === storeId;
    if (isHeld && !hasDataStale(request, productCategories.categoriesVersion)) return;
    CacheService.setCache(guard, storeId);
    const response = await ProductAPI.getProductCategoryList(config).catch(() => null);
    const isSuccess = response?.status === responseStatus.OK;
    const isCurrent = isCurrentStore(getState(), storeId);
    if (!isSuccess || !isCurrent) forgetLoadedStore(guard, storeId);
    if (!isCurrent) return;
    const { versionToStale } = request;
    dispatch(
      isSuccess
        ? categoriesBrandsSuccess({ ...response.data, versionToStale, storeId })
        : categoriesBrandsError(),
    );
  };

/** Works out which brands each category has products of. */
export const getRefreshedCategoryAndBrandAction = (): AppThunk => (dispatch, getState) => {
  const { digitalOrder, productCart } = getState();
  const { formattedProducts } = productCart.extraData;
  const { categories, brands } = digitalOrder;
  if (!formattedProducts && categories.length > 0) return;
  const brandIds = new Map<string, Set<RecordId | undefined>>();
  for (const { categoryId, brandId } of formattedProducts ?? []) {
    const key = String(categoryId);
    const ids = brandIds.get(key) ?? new Set();
    brandIds.set(key, ids.add(brandId));
  }
  dispatch(
    refreshCategoriesBrands(
      categories.map(({ categoryID }) => ({
        categoryID,
        brands: brands.filter(({ brandID }) => brandIds.get(String(categoryID))?.has(brandID)),
      })),
    ),
  );
};

type Hits = Record<string, SearchHit[]>;

const readHits = () =>
  CacheService.getCache<Hits>(CONSTANTS.categoryBasedElasticResponse) ?? ({} as Hits);

/** What the server finds for a phrase; found once, it is kept for the run. */
async function searchProducts(searchPhrase: string, config: ApiConfig) {
  const held = readHits()[searchPhrase];
  if (held?.length) return { status: responseStatus.OK, hits: held };
  const response = await SearchElasticProductsApi.searchElasticProducts(config, { searchPhrase });
  if (response.status !== responseStatus.OK) return { status: response.status, hits: [] };
  const { data: hits } = response;
  CacheService.setCache(CONSTANTS.categoryBasedElasticResponse, {
    ...readHits(),
    [searchPhrase]: hits,
  });
  return { status: responseStatus.OK, hits };
}

function describeSimilar(
  hits: readonly SearchHit[],
  products: readonly CatalogueProductRecord[],
  { subCategories }: DigitalOrderState,
  productId: RecordId,
): SimilarProduct[] {
  const found = new Set(hits.map(({ externalId }) => externalId));
  return products
    .filter(({ id, externalId, outStock }) => {
      return found.has(externalId) && !isSameId(id, productId) && outStock !== true;
    })
    .map(({ id, subCategoryId, subCategory = null }) => ({
      id,
      subCategory: subCategories.find((one) => one.subCategoryId === subCategoryId) ?? subCategory,
    }));
}

export const fetchSimilarProductsBffAction =
  (
    { searchPhrase, productId }: { searchPhrase: string; productId: RecordId },
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const searchText = searchPhrase;
    try {
      const { status, hits } = await searchProducts(searchPhrase.toLowerCase(), config);
      if (status !== responseStatus.OK) return;
      const { digitalOrder, productCart } = getState();
      const products = productCart.extraData.formattedProducts ?? [];
      const payload = describeSimilar(hits, products, digitalOrder, productId);
      dispatch(fetchSimilarProductsSuccess({ payload, searchText }));
    } catch (failure) {
      const { status } = (failure ?? {}) as { status?: number };
      const isEmpty = status === responseStatus.NOT_FOUND;
      dispatch(fetchSimilarProductsError(isEmpty ? { searchText } : undefined));
    }
  };
