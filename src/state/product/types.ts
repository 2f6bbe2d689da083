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

/** How a request is answered: `IgnoreAPI` takes built-in sample data in place of the server's. */
export const API = { IgnoreAPI: 1, WithAPI: 2 } as const;

export type RequestMode = (typeof API)[keyof typeof API];

export interface CountedSubCategory extends SubCategoryRecord {
  productCount?: number;
}

export interface ProductCategoryRecord {
  /** Where categories are routes or types, the id of the route or the name of the type. */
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

/** A brand put together from its products. */
export interface UserBrandRecord {
  brandId: string;
  brandName?: ProductText;
  brandImage?: string;
  products: CatalogueProductRecord[];
}

export interface ProductFilterItem {
  /** The kind of filter, like the group's. */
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

/** The filters of each sub-category by its id; those of all products stand under 0. */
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

/** A product of the backend-for-frontend: its price is set, and it says what it is to the store. */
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

/** The catalogue side of the current store. Saved. */
export interface ProductState {
  /** The store that all of this belongs to. */
  storeId?: string;
  loading: boolean;
  /** A load of the catalogue has ended, well or not. */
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
  /** Milliseconds; unset until recommendations have come from a request of their own. */
  suggestedOrderLastFetched?: number;
  categoriesLoadedFromAPI: CategoryConfigurationRecord[];
  selectedCategoryType?: string;
  selectedRouteTypeId?: RecordId;
  /** The last day on which the choice of a category holds. */
  categoryTypeExpirationDate?: string;
  isProductCatalogueV1: boolean;
  /** Whether the category screen is to open the route that its parameters name. */
  needsToRedirect: boolean;
}
