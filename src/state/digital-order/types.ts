import type { RecordId } from '#/types/common';
import type {
  BrandRecord,
  CategoryConfigurationRecord,
  CountedSubCategory,
  ProductCategoryRecord,
  ProductText,
} from '#/types/products';

export interface CategoryBrands {
  categoryID: RecordId;
  brands: BrandRecord[];
}

export interface SimilarProduct {
  id: RecordId;
  subCategory: CountedSubCategory | ProductText | null;
}

/** A result of the server's product search. */
export interface SearchHit {
  externalId?: RecordId;
}

/** Categories and brands for the new design. Saved. */
export interface DigitalOrderState {
  /** The store that this state belongs to. */
  storeId?: string;
  /** The store whose categories and brands are loaded. */
  loadedStoreId?: string;
  categories: ProductCategoryRecord[];
  /** The store's routes. They have the names and images for categories that come without them. */
  categoriesFromDeliveryEstimate: CategoryConfigurationRecord[];
  subCategories: CountedSubCategory[];
  brands: BrandRecord[];
  /** True until the first response, whether it is a success or an error. */
  loadingCategoriesBrands: boolean;
  similarProductList: SimilarProduct[];
  /** The phrase that `similarProductList` belongs to. */
  searchText?: string;
  /** The brands that each category has products of. */
  filteredCatagoriesList: CategoryBrands[];
}
