import {
  defaultFilters,
  PRODUCT_FILTER_TYPE,
  PRODUCT_TAB_TYPE,
  type ProductFilterType,
  resetFilters,
} from '#/constants';
import type { RecordId } from '#/types/common';
import type { CatalogueProductRecord } from '#/types/products';

export type BrowseFilters = typeof defaultFilters;

const { FILTER, EASY, FREQUENT, PROMOTION, TARGET } = PRODUCT_TAB_TYPE;

/** The tabs that have a list of their own. */
export type BrowseTab =
  typeof FILTER | typeof EASY | typeof FREQUENT | typeof PROMOTION | typeof TARGET;

/**
 * State of the browse screen. It is kept in the route's parameters, so that it is restored when the
 * user comes back.
 */
export interface BrowseParams {
  /** The open tab; empty or missing for the whole catalogue. */
  selectedTab?: BrowseTab | '';
  /**
   * Set by the link that opened the screen: a sub-category, a brand, or a target with its products.
   */
  subCategoryId?: RecordId | null;
  brandId?: RecordId | null;
  /** Id of the chosen target or promotion. */
  id?: RecordId | null;
  productList?: readonly CatalogueProductRecord[] | null;
  /** The route type whose suggested products are shown; empty for all of them. */
  provider?: RecordId;
  /**
   * Filters that the user has chosen on the screen; they replace the sub-category and the brand
   * above.
   */
  filters?: BrowseFilters;
}

/**
 * Returns the active filters. The lists of other tabs only have a sort order. In Mexico brands are
 * sub-categories.
 */
export function readFilters(
  { selectedTab, filters, subCategoryId, brandId }: BrowseParams,
  isBrandSubCategory: boolean,
): BrowseFilters {
  if (selectedTab && selectedTab !== FILTER) {
    return { ...resetFilters, sortBy: (filters ?? defaultFilters).sortBy };
  }
  if (filters) return filters;
  const only = (type: ProductFilterType, id: RecordId) => ({ ...defaultFilters, [type]: [id] });
  const { BRAND, SUBCATEGORY } = PRODUCT_FILTER_TYPE;
  if (subCategoryId) return only(SUBCATEGORY, subCategoryId);
  if (brandId) return only(isBrandSubCategory ? SUBCATEGORY : BRAND, brandId);
  return defaultFilters;
}
