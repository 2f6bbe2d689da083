import { PRODUCT_FILTER_TYPE, type ProductFilters, type ProductFilterType } from '#/constants';
import { getPackageKey } from '#/state/product/filters';
import type { RecordId } from '#/types/common';
import type { CatalogueProductRecord } from '#/types/products';

type Products = readonly CatalogueProductRecord[];

/** Read the values of a product for each kind of filter. */
const readers: Readonly<
  Record<ProductFilterType, (product: CatalogueProductRecord) => (RecordId | undefined)[]>
> = {
  packageType: (product) => [getPackageKey(product)],
  packageSize: ({ details }) => [details?.size],
  providers: ({ routeTypeId }) => [routeTypeId],
  brands: ({ brandId }) => [brandId],
  subCategories: ({ subCategoryId, alternateSubCategories }) => [
    subCategoryId,
    ...(alternateSubCategories ?? []).map((other) => other.subCategoryId),
  ],
};

const filterTypes = Object.values(PRODUCT_FILTER_TYPE);

/** Converts ids to strings, since services differ in whether they are numbers. */
const toKeys = (ids: readonly (RecordId | undefined)[]) => ids.map(String);

/** Returns the products that match at least one selected value of each kind. */
export function filterCatalogue(
  products: Products,
  filters: ProductFilters,
  types: readonly ProductFilterType[] = filterTypes,
): Products {
  return types
    .filter((type) => filters[type].length > 0)
    .reduce((left, type) => {
      const chosen = new Set(toKeys(filters[type]));
      return left.filter((product) => toKeys(readers[type](product)).some((id) => chosen.has(id)));
    }, products);
}

type OfferedValues = Readonly<Record<ProductFilterType, ReadonlySet<string>>>;

/** Returns the values that still match products, given the selected values of the other kinds. */
export function getOfferedValues(products: Products, filters: ProductFilters): OfferedValues {
  const entries = filterTypes.map((type) => {
    const others = filterTypes.filter((other) => other !== type);
    const left = filterCatalogue(products, filters, others);
    return [type, new Set(left.flatMap((product) => toKeys(readers[type](product))))];
  });
  return Object.fromEntries(entries) as OfferedValues;
}

export function toggleFilter<Filters extends ProductFilters>(
  filters: Filters,
  type: ProductFilterType,
  id: RecordId,
): Filters {
  const others = filters[type].filter((one) => String(one) !== String(id));
  const isChosen = others.length < filters[type].length;
  return { ...filters, [type]: isChosen ? others : [...others, id] };
}
