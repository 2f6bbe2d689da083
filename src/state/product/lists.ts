import { ProductsType, type SiteId } from '#/constants';
import type {
  CatalogueProductRecord,
  SubCategoryFilterMap,
  SubCategoryRecord,
} from '#/types/products';
import { groupByValue } from '#/utils/lists';
import type { AppThunk } from '../thunk';
import {
  categoriesSuccess,
  productsFiltersBeveragesSuccess,
  productsFiltersSnacksSuccess,
  productsFiltersSuccess,
  subCategoriesBeveragesSuccess,
  subCategoriesSnacksSuccess,
  subCategoriesSuccess,
  userBrandSuccess,
} from './actions';
import { getFilterSubCategoriesData, listCategories } from './category-data';
import { createProductSubCategoryFilterData } from './filters';

type Products = readonly CatalogueProductRecord[];

export interface CatalogueLists {
  subCategoryData: SubCategoryRecord[];
  /** Null without products. */
  filters: SubCategoryFilterMap | null;
}

/** The actions that store the lists of one half of the catalogue, and of the whole. */
const actionsByType: Readonly<
  Record<string, [typeof subCategoriesSuccess, typeof productsFiltersSuccess] | undefined>
> = {
  [ProductsType.SNACKS.toLowerCase()]: [subCategoriesSnacksSuccess, productsFiltersSnacksSuccess],
  [ProductsType.BEVERAGES.toLowerCase()]: [
    subCategoriesBeveragesSuccess,
    productsFiltersBeveragesSuccess,
  ],
};

function getActionsOfType(categoryType: string | null | undefined) {
  const [storeSubCategories, storeFilters] = actionsByType[categoryType?.toLowerCase() ?? ''] ?? [
    subCategoriesSuccess,
    productsFiltersSuccess,
  ];
  return { storeSubCategories, storeFilters };
}

/** Stores the categories. Catalogues of the main API have their sub-categories by number. */
export const filterCategories =
  (products: Products | null | undefined, siteId: SiteId): AppThunk =>
  (dispatch) => {
    dispatch(categoriesSuccess(listCategories(products ?? [], siteId, true)));
  };

/** Not used by the app. */
export const fillterBrands =
  (products: Products | null | undefined): AppThunk =>
  (dispatch) => {
    const brands = Object.entries(groupByValue(products ?? [], ({ brandId }) => brandId))
      .filter(([brandId]) => brandId !== 'null')
      .map(([brandId, group]) => ({
        brandId,
        brandName: group[0].brand,
        brandImage: group[0].brandImageUrl,
        products: group,
      }));
    dispatch(userBrandSuccess(brands));
  };

interface FilterParameters {
  allSubCategories: SubCategoryRecord[];
  allProducts: Products;
  categoryType?: string | null;
  /** True for products that can be returned: their filters are returned, not stored. */
  isProductReturn?: boolean;
}

export const fetchSelectedBrandProductsFiltersAction =
  ({
    allSubCategories,
    allProducts,
    categoryType,
    isProductReturn = false,
  }: FilterParameters): AppThunk<SubCategoryFilterMap> =>
  (dispatch) => {
    const filters = createProductSubCategoryFilterData(allSubCategories, allProducts);
    if (!isProductReturn) dispatch(getActionsOfType(categoryType).storeFilters(filters));
    return filters;
  };

interface SubCategoryParameters {
  data: Products;
  categoryType?: string | null;
  isProductReturn?: boolean;
  highlightedSubCategories?: SubCategoryRecord[];
}

export const filterSubCategories =
  (parameters: SubCategoryParameters): AppThunk<CatalogueLists> =>
  (dispatch) => {
    const { subCategoryData, filterRequest } = getFilterSubCategoriesData(parameters);
    const filters =
      parameters.data.length > 0
        ? dispatch(fetchSelectedBrandProductsFiltersAction(filterRequest))
        : null;
    if (!parameters.isProductReturn) {
      dispatch(getActionsOfType(parameters.categoryType).storeSubCategories(subCategoryData));
    }
    return { subCategoryData, filters };
  };
