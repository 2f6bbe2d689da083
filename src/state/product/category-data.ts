import { CountrySiteId, type SiteId } from '#/constants';
import type {
  CatalogueProductRecord,
  ProductCategoryRecord,
  SubCategoryRecord,
} from '#/types/products';
import { groupByValue } from '#/utils/lists';

type Products = readonly CatalogueProductRecord[];

function groupBy(products: Products, key: 'categoryId' | 'categoryType' | 'subCategoryId') {
  const groups = Object.entries(groupByValue(products, (product) => product[key]));
  return groups.filter(([value]) => value !== 'null' && value !== '');
}

/**
 * Returns the sub-categories in the order of the products, each with the data of its first product.
 */
function listSubCategories(products: Products): SubCategoryRecord[] {
  const found = new Map<unknown, SubCategoryRecord>();
  for (const { subCategoryId, subCategory, subCategoryImageUrl } of products) {
    if (!subCategoryId || found.has(subCategoryId)) continue;
    const names = { subCategoryName: subCategory, subCategoryImageUrl };
    found.set(subCategoryId, { subCategoryId, ...names });
  }
  return [...found.values()];
}

/** Returns the categories of the products. In Turkey these are the two halves of the catalogue. */
export function listCategories(
  products: Products,
  siteId: SiteId,
  isByNumber = false,
): ProductCategoryRecord[] {
  const isTurkey = Number(siteId) === CountrySiteId.Turkey;
  return groupBy(products, isTurkey ? 'categoryType' : 'categoryId').map(([categoryID, group]) => ({
    categoryID,
    categoryName: group[0].category,
    categoryImageUrl: group[0].categoryImageUrl,
    subCategories: listSubCategories(
      isByNumber ? groupBy(group, 'subCategoryId').flatMap(([, entries]) => entries) : group,
    ),
  }));
}

/**
 * Returns the categories for filters; none unless the catalogue uses the categories service. Not
 * used by the app.
 */
export function getFilterCategoriesData(
  products: Products | null | undefined,
  siteId: SiteId,
  useCategoriesApi: boolean,
): ProductCategoryRecord[] {
  return useCategoriesApi ? listCategories(products ?? [], siteId) : [];
}

interface FilterRequest {
  allSubCategories: SubCategoryRecord[];
  allProducts: Products;
  categoryType?: string | null;
  isProductReturn?: boolean;
}

/**
 * Returns the sub-categories, ordered by category; one that belongs to several is listed with the
 * first.
 */
export function getFilterSubCategoriesData({
  data = [],
  categoryType,
  isProductReturn = false,
  highlightedSubCategories = [],
}: {
  data?: Products;
  categoryType?: string | null;
  isProductReturn?: boolean;
  highlightedSubCategories?: SubCategoryRecord[];
} = {}): { subCategoryData: SubCategoryRecord[]; filterRequest: FilterRequest } {
  const byCategory = groupBy(data, 'categoryId').flatMap(([, group]) =>
    groupBy(group, 'subCategoryId').flatMap(([, products]) => products),
  );
  const subCategoryData = listSubCategories(byCategory);
  const allSubCategories = [...highlightedSubCategories, ...subCategoryData];
  const filterRequest = { allSubCategories, allProducts: data, categoryType, isProductReturn };
  return { subCategoryData, filterRequest };
}
