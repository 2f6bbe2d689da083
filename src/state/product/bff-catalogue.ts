import type { ApiConfig } from '#/api/api-config';
import { readConfiguration } from '#/api/configuration-values';
import { ProductsType, PromotionDisplayOn } from '#/constants';
import { getValidHighlightedSubCategory } from '#/domain/pricing/category-order';
import { indexBy } from '#/domain/pricing/memoize';
import { checkIsSnacksAndBeverages } from '#/domain/pricing/product-filters';
import { updateProductItem } from '#/domain/pricing/product-prices';
import type { SuggestedRecommendation } from '#/types/carts';
import type { RecordId } from '#/types/common';
import type {
  BffProduct,
  CatalogueProductRecord,
  FavouriteRecord,
  ProductCategoryRecord,
} from '#/types/products';
import type { PromotionContentEntry } from '#/types/promotions';
import { isDeepEqual } from '#/utils/deep-equal';
import { onlyCollects } from '#/utils/stores';
import { isCurrentStore } from '../current-store';
import { categoriesBrandsSuccess } from '../digital-order/actions';
import { promotionsFilteredSuccess } from '../global/actions';
import { productsFormattedSuccess } from '../product-cart/actions';
import { extractState, getExtraData } from '../product-cart/snapshot';
import type { FormattedProductsRequest } from '../product-cart/types';
import { categoriesSuccess } from '../product-categories/actions';
import { allPromotionalProductSuccess, bffPromotionContent } from '../promotion/actions';
import type { RootState } from '../root-state';
import type { AppThunk } from '../thunk';

import { favouriteProductIdsSuccess, favouriteProductsSuccess } from './actions';
import {
  type BffLoadResult,
  getFilteredCatgories,
  type PromoData,
  processPromotions,
} from './bff-response';
import { getFilterCategoriesData, getFilterSubCategoriesData } from './category-data';
import { createProductSubCategoryFilterData, filterProductsByCategoryType } from './filters';
import { getActionsOfType } from './lists';
import { suggestedOrderSuccessFailureAction } from './suggested-orders';

import { convertProducts, createYielder } from './yielder';

/** A catalogue whose products have the format that carts and screens use. */
interface PricedCatalogue extends Omit<BffLoadResult, 'finalProducts'> {
  products: CatalogueProductRecord[];
  promoData: PromoData;
}

function toContentEntry(item: PromotionContentEntry): PromotionContentEntry {
  return {
    ...item,
    id: item.id ?? String(item.promotionId),
    promotionID: item.promotionId,
    RouteTypeId: item.routeTypeId,
    StartDate: item.startDate,
    EndDate: item.endDate,
    hidePromotion: !item.displayOn?.includes(PromotionDisplayOn.HOME_PAGE),
  };
}

export const setPromoActions =
  ({ data, promoData, isBffMultipleCartPersist }: PricedCatalogue): AppThunk =>
  (dispatch, getState) => {
    const { promoList, promotion } = promoData;
    const payload = { ...promotion, isBffMultipleCartPersist };
    const extraData = getExtraData(getState());
    dispatch(allPromotionalProductSuccess({ payload, promoList, extraData }));
    if (promoList.length === 0) {
      dispatch(promotionsFilteredSuccess({ payload: { data: [] }, extraData }));
    }
    if (data.promotionContent) {
      dispatch(bffPromotionContent(data.promotionContent.map(toContentEntry)));
    }
  };

/** Returns the categories, brands and filters of the catalogue's products. */
function buildCatalogueLists(
  state: RootState,
  { metadata, products, siteId }: PricedCatalogue,
): Partial<FormattedProductsRequest> {
  const { ProductCatalog_UseCategoriesAPI } = readConfiguration(state.global.featureFlags);
  const highlightedSubCategories = getValidHighlightedSubCategory(
    metadata?.highlightedDisplayCategories,
    products,
    ProductCatalog_UseCategoriesAPI,
  );
  const { userCategoryType } = state.store.currentStore ?? {};
  const isSnacksAndBeverages = checkIsSnacksAndBeverages(siteId, userCategoryType);
  const { subCategoryData, filterRequest } = getFilterSubCategoriesData({
    data: isSnacksAndBeverages
      ? filterProductsByCategoryType(products, state.product.selectedCategoryType)
      : products,
    highlightedSubCategories,
  });
  const { allSubCategories, allProducts } = filterRequest;
  return {
    matchedSubCategories: highlightedSubCategories,
    categoryData: getFilterCategoriesData(products, siteId, ProductCatalog_UseCategoriesAPI),
    isSnacksAndBeverages,
    subCategoryData,
    filters: createProductSubCategoryFilterData(allSubCategories, allProducts),
    ProductCatalog_UseCategoriesAPI,
  };
}

const setProductActions =
  (
    { products, promoData, metadata, siteId, versionToStale, ...catalogue }: PricedCatalogue,
    lists: Partial<FormattedProductsRequest>,
  ): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const configuration = readConfiguration(state.global.featureFlags);
    dispatch(
      productsFormattedSuccess({
        payload: {
          ...lists,
          isCE: onlyCollects(state.store.storeType),
          metadata,
          isProductBff: true,
          products,
          promoList: promoData.promoList,
          siteId,
          versionToStale,
          featureFlags: {
            ...extractState(state),
            cartTotalByDerivedNetPrice: configuration.Config_CartTotalByDerivedNetPrice,
            freeGoodRewardFlag: catalogue.freeGoodRewardFlag,
          },
          isBffMultipleCartPersist: catalogue.isBffMultipleCartPersist,
          categoriesLoadedFromAPI: state.product.categoriesLoadedFromAPI,
        },
        extraData: getExtraData(state),
      }),
    );
  };

/** Stores the categories of the categories service. */
export const setSubCategoriesFromBff =
  (
    categories: ProductCategoryRecord[],
    { API_SITE_ID }: Pick<ApiConfig, 'API_SITE_ID'>,
  ): AppThunk =>
  (dispatch, getState) => {
    if (categories.length === 0) return;
    const { store, productCart } = getState();
    const { storeId, userCategoryType } = store.currentStore ?? {};
    const products = productCart.extraData.formattedProducts ?? [];
    dispatch(
      categoriesSuccess({ categories: getFilteredCatgories(categories), products, storeId }),
    );
    if (!checkIsSnacksAndBeverages(API_SITE_ID, userCategoryType)) return;
    for (const type of [ProductsType.BEVERAGES, ProductsType.SNACKS]) {
      const category = categories.find(({ categoryID }) => categoryID === type);
      const subCategories = (category?.subCategories ?? []).filter(
        ({ productCount = 0 }) => productCount > 0,
      );
      const { storeSubCategories, storeFilters } = getActionsOfType(type);
      const ofType = filterProductsByCategoryType(products, type);
      dispatch(storeSubCategories(subCategories));
      dispatch(storeFilters(createProductSubCategoryFilterData(subCategories, ofType)));
    }
  };

const rankOf = ({ displayRank }: FavouriteRecord) => displayRank ?? Number.POSITIVE_INFINITY;

/** Returns the products that the response marks as favourites, the highest ranks first. */
function listFavourites(products: readonly BffProduct[], isVersion2: boolean): FavouriteRecord[] {
  const marked = products.filter((product) =>
    isVersion2 ? product.favourite : product.isFavourite,
  );
  const favourites = new Map(
    marked.map(({ id, favourite }) => [id, { id, displayRank: favourite?.displayRank }]),
  );
  return [...favourites.values()].sort((a, b) => {
    const [first, second] = [rankOf(a), rankOf(b)];
    return first === second ? 0 : first - second;
  });
}

function listSuggestions(products: readonly BffProduct[]): SuggestedRecommendation[] {
  const suggestions = new Map<RecordId, SuggestedRecommendation>();
  for (const { suggestedOrder } of products) {
    if (suggestedOrder && !suggestions.has(suggestedOrder.productId)) {
      suggestions.set(suggestedOrder.productId, suggestedOrder);
    }
  }
  return [...suggestions.values()];
}

interface CatalogueRequest {
  result: BffLoadResult;
  permission?: string;
  isVersion2: boolean;
  /** True when the response also has the categories of the categories service. */
  bffCepProductCategories?: boolean;
  /** True when the recommendations come with the products, so that no other service is needed. */
  enableSOWithProductBFF?: boolean;
}

/**
 * Puts a response into the state as the store's catalogue, if its store is still the current one.
 * Pauses between the steps, so that the screen can update. Returns whether the response had data
 * about favourites.
 */
export const applyCatalogueAction =
  (
    { result, permission, isVersion2, ...flags }: CatalogueRequest,
    config: Pick<ApiConfig, 'API_SITE_ID'>,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { storeId, finalProducts, categories, brands } = result;
    const isStale = () => !isCurrentStore(getState(), storeId);
    const pause = createYielder();

    const existingProducts = indexBy(getState().productCart.extraData.products, 'id');
    const products = await convertProducts(finalProducts, (response) => {
      const product = updateProductItem(response);
      const known = existingProducts.get(product.id);
      // Hidden screens still reference the last catalogue. Unchanged products are reused, or the
      // device would have all of them in memory twice.
      if (known && isDeepEqual(known, product, true)) return known;
      // Copies all have the same shape, which makes reading lists of thousands several times as
      // fast. They are frozen so that Redux Toolkit doesn't have to walk through each of them.
      return Object.freeze({ ...product });
    });
    const catalogue = { ...result, products, promoData: processPromotions(products) };
    await pause();
    if (isStale()) return true;

    const lists = buildCatalogueLists(getState(), catalogue);
    await pause();
    if (isStale()) return true;

    // Promotions first: the cart updates its prices when the products are loaded.
    if (!onlyCollects(permission)) {
      dispatch(setPromoActions(catalogue));
      await pause();
      if (isStale()) return true;
    }
    dispatch(setProductActions(catalogue, lists));
    await pause();
    if (isStale()) return true;

    if (flags.bffCepProductCategories) dispatch(setSubCategoriesFromBff(categories, config));
    const favourites = listFavourites(finalProducts, isVersion2);
    if (isVersion2) {
      dispatch(categoriesBrandsSuccess({ categories, brands, storeId }));
      const suggestions = listSuggestions(finalProducts);
      if (suggestions.length > 0 || flags.enableSOWithProductBFF) {
        dispatch(suggestedOrderSuccessFailureAction(suggestions));
      }
    }
    // The first version has no favourites for some countries, which have a service of their own for
    // them.
    if (!isVersion2 && favourites.length === 0) return false;
    dispatch(favouriteProductsSuccess(favourites));
    dispatch(favouriteProductIdsSuccess(favourites));
    return true;
  };
