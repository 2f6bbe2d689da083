import type { CategoryConfigurationRecord, ProductText, RecordId } from '#/domain/pricing/types';
import type { BrandRecord, CountedSubCategory, ProductCategoryRecord } from '../product/types';

export interface CategoryBrands {
  categoryID: RecordId;
  brands: BrandRecord[];
}

export interface SimilarProduct {
  id: RecordId;
  subCategory: CountedSubCategory | ProductText | null;
}

/** What the product search of the server found. */
export interface SearchHit {
  externalId?: RecordId;
}

/** Categories and brands as the newer design shows them. Saved. */
export interface DigitalOrderState {
  /** The store that all of this belongs to. */
  storeId?: string;
  /** The store whose categories and brands are held. */
  loadedStoreId?: string;
  categories: ProductCategoryRecord[];
  /** The store's routes: they hold the names and pictures of categories that come without any. */
  categoriesFromDeliveryEstimate: CategoryConfigurationRecord[];
  subCategories: CountedSubCategory[];
  brands: BrandRecord[];
  /** No response has come yet, good or bad. */
  loadingCategoriesBrands: boolean;
  similarProductList: SimilarProduct[];
  searchText?: string;
  filteredCatagoriesList: CategoryBrands[];
}
