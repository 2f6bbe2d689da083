import type { SuggestedRecommendation } from '#/types/carts';
import type { RecordId, Version } from '#/types/common';
import type {
  CatalogueProductRecord,
  CategoryConfigurationRecord,
  DisplayCategories,
  FavouriteRecord,
  ProductCategoryRecord,
  SubCategoryFilterMap,
  SubCategoryRecord,
  SuggestedSKURecord,
  UserBrandRecord,
} from '#/types/products';

/** The source of a response: `IgnoreAPI` uses built-in sample data instead of the server. */
export const API = { IgnoreAPI: 1, WithAPI: 2 } as const;

export type RequestMode = (typeof API)[keyof typeof API];

/** Catalogue data of the current store. Saved. */
export interface ProductState {
  /** The store that this state belongs to. */
  storeId?: string;
  loading: boolean;
  /** True after a load of the catalogue has ended, successfully or not. */
  isCatalogueLoaded: boolean;
  /** The main API's products before they are priced; `selectCatalogue` has those to show. */
  products: CatalogueProductRecord[];
  depositsProduct: CatalogueProductRecord[];
  /** Picture of the entry for all products. */
  allProductURL?: string;
  snackProductImageURL?: string;
  beverageProductImageURL?: string;
  /** Names of category types, separated by commas. */
  productPointsEligibleCategory?: string;
  categoriesSortOrder?: DisplayCategories | null;
  /** Version of the loaded products, not of the API. */
  productApiVersion?: Version;
  categories: ProductCategoryRecord[] | null;
  allSubCategories: SubCategoryRecord[] | null;
  /** The app doesn't fill the next five: screens take what they show from the products. */
  snacksSubCategories: SubCategoryRecord[];
  beveragesSubCategories: SubCategoryRecord[];
  allProductFilters: SubCategoryFilterMap;
  snacksProductFilters: SubCategoryFilterMap;
  beveragesProductFilters: SubCategoryFilterMap;
  allHighlightedSubCategories: SubCategoryRecord[];
  displayHighlightedSubCategories: SubCategoryRecord[];
  /** Not used by the app. */
  userBrands: UserBrandRecord[] | null;
  /** Not used by the app. */
  allBrands: unknown;
  selectedSubCategoryId: RecordId | null;
  favouriteProductsIds: FavouriteRecord[];
  favouriteProducts: (CatalogueProductRecord | FavouriteRecord)[];
  suggestedSKUs?: SuggestedSKURecord;
  suggestedSKUVersion?: Version;
  allSuggestedRecommendations: SuggestedRecommendation[];
  /** Not used by the app. */
  allSuggestedRecommendationsLength: number;
  /** In milliseconds; undefined until recommendations were loaded by a request of their own. */
  suggestedOrderLastFetched?: number;
  /** The categories that are delivery routes; `categories` are those of the products. */
  categoriesLoadedFromAPI: CategoryConfigurationRecord[];
  selectedCategoryType?: string;
  selectedRouteTypeId?: RecordId;
  /** The last day on which the selected category is valid. */
  categoryTypeExpirationDate?: string;
  /** Not used by the app. */
  isProductCatalogueV1: boolean;
  /** True until the order screen has opened the category that a link or a banner asks for. */
  needsToRedirect: boolean;
}
