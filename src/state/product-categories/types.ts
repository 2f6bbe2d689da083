import type { Version } from '#/types/common';
import type {
  ProductCategoryRecord,
  SubCategoryFilterMap,
  SubCategoryRecord,
} from '#/types/products';

/** Categories from the categories service. Saved. */
export interface ProductCategoriesState {
  categories: ProductCategoryRecord[];
  /** All sub-categories that have an English name. */
  subCategories: SubCategoryRecord[];
  /** Always empty: screens build their filters from the products that they show. */
  productFilters: SubCategoryFilterMap;
  loading: boolean;
  /** Version of the categories, also of those in the `digitalOrder` slice. */
  categoriesVersion?: Version;
  /** The store that the categories belong to; empty after a failed load. */
  storeId?: string;
}
