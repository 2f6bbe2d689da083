import type { DisplayCategories, SubCategoryRecord } from '#/domain/pricing/category-order';
import type {
  CatalogueProductRecord,
  CategoryConfigurationRecord,
  ProductText,
  RecordId,
  ServerPricedProduct,
  SuggestedRecommendation,
} from '#/domain/pricing/types';
import type { LocalisedText, Version } from '../global/types';

/** The source of a response: `IgnoreAPI` uses built-in sample data instead of the server. */
export const API = { IgnoreAPI: 1, WithAPI: 2 } as const;

export type RequestMode = (typeof API)[keyof typeof API];

export interface CountedSubCategory extends SubCategoryRecord {
  productCount?: number;
}

export interface ProductCategoryRecord {
  /** Id of a category; where categories are routes or types, the route's id or the type's name. */
  categoryID: RecordId;
  categoryName?: ProductText | null;
  categoryImageUrl?: string | null;
  productCount?: number;
  subCategories: CountedSubCategory[];
}

/** A brand as the catalogue services list it. */
export interface BrandRecord {
  brandID: RecordId;
  brandName?: LocalisedText;
  brandImageUrl?: string;
}

/** A brand that was built from its products. */
export interface UserBrandRecord {
  brandId: string;
  brandName?: ProductText;
  brandImage?: string;
  products: CatalogueProductRecord[];
}

export interface ProductFilterItem {
  /** Id of the filter kind, as in the group. */
  parentId: number;
  id: string;
  title?: ProductText;
  imageUrl?: string;
  isSelected: boolean;
  hasProductsInStock: boolean;
  isInteractionEnable: boolean;
}

export interface ProductFilterGroup {
  filterTypeId: number;
  items: ProductFilterItem[];
}

/** The filters of each sub-category by its id; 0 has those of all products. */
export type SubCategoryFilterMap = Record<string, ProductFilterGroup[]>;

interface HighlightedCategory {
  subCategoryId?: RecordId | null;
  name?: LocalisedText | null;
  imageUrl?: string | null;
}

export interface CatalogueMetadata {
  allProducts?: string;
  snackImage?: string;
  beverageImage?: string;
  productPointsEligibleCategory?: string;
  displayCategory?: DisplayCategories | null;
  highlightedDisplayCategories?: HighlightedCategory[] | null;
}

export interface FavouriteRecord {
  id: RecordId;
  displayRank?: number | null;
}

/**
 * A product of the backend-for-frontend, with its final price and the store's favourite and
 * recommendation data.
 */
export interface BffProduct extends ServerPricedProduct {
  favourite?: { displayRank?: number | null } | null;
  suggestedOrder?: SuggestedRecommendation | null;
}

interface SuggestedSKU {
  id?: RecordId;
  parentId?: RecordId;
  routeTypeId?: RecordId;
  priority?: number;
}

export interface SuggestedSKURecord {
  skus: SuggestedSKU[];
  skuDesc?: ProductText;
}

/** Catalogue data of the current store. Saved. */
export interface ProductState {
  /** The store that this state belongs to. */
  storeId?: string;
  loading: boolean;
  /** True after a load of the catalogue has ended, successfully or not. */
  isCatalogueLoaded: boolean;
  products: CatalogueProductRecord[];
  depositsProduct: CatalogueProductRecord[];
  allProductURL?: string;
  snackProductImageURL?: string;
  beverageProductImageURL?: string;
  /** Names of category types, separated by commas. */
  productPointsEligibleCategory?: string;
  categoriesSortOrder?: DisplayCategories | null;
  productApiVersion?: Version;
  categories: ProductCategoryRecord[] | null;
  allSubCategories: SubCategoryRecord[] | null;
  snacksSubCategories: SubCategoryRecord[];
  beveragesSubCategories: SubCategoryRecord[];
  allProductFilters: SubCategoryFilterMap;
  snacksProductFilters: SubCategoryFilterMap;
  beveragesProductFilters: SubCategoryFilterMap;
  allHighlightedSubCategories: SubCategoryRecord[];
  displayHighlightedSubCategories: SubCategoryRecord[];
  userBrands: UserBrandRecord[] | null;
  allBrands: unknown;
  selectedSubCategoryId: RecordId | null;
  favouriteProductsIds: FavouriteRecord[];
  favouriteProducts: (CatalogueProductRecord | FavouriteRecord)[];
  suggestedSKUs?: SuggestedSKURecord;
  suggestedSKUVersion?: Version;
  allSuggestedRecommendations: SuggestedRecommendation[];
  allSuggestedRecommendationsLength: number;
  /** In milliseconds; undefined until recommendations were loaded by a request of their own. */
  suggestedOrderLastFetched?: number;
  categoriesLoadedFromAPI: CategoryConfigurationRecord[];
  selectedCategoryType?: string;
  selectedRouteTypeId?: RecordId;
  /** The last day on which the selected category is valid. */
  categoryTypeExpirationDate?: string;
  isProductCatalogueV1: boolean;
  /** True when the category screen should open the route from its parameters. */
  needsToRedirect: boolean;
}
