import { PromoConditionType } from '#/constants';
import { add, multiply, toNumber, toPositiveNumber } from '#/utils/decimals';
import { groupLinesBy, keep } from '../look-ups';
import { ProductPromoConditionKeys } from '../promotion-rules';
import type {
  CartLineRecord,
  CatalogueProductRecord,
  PromotionConditionRecord,
  RecordId,
} from '../types';

// Which lines of a cart a promotion's conditions pick, and how many units those have.

export type Lines = readonly CartLineRecord[];
type Conditions = readonly PromotionConditionRecord[] | null | undefined;
type ProductField = keyof CatalogueProductRecord;

const { Brand, Category, DateRange, GtinCond, Product, SubBrand, SubCategory } = PromoConditionType;

const groupFields: Readonly<Record<string, ProductField>> = {
  [Brand]: 'brandId',
  [SubBrand]: 'subBrandId',
  [Category]: 'categoryId',
  [SubCategory]: 'subCategoryId',
  ...ProductPromoConditionKeys,
};

/** The field that a condition by brand, size and the like compares; none for lists of products. */
export function getGroupField(type: string): ProductField | undefined {
  return groupFields[type];
}

/** The value that a condition compares, which services put in either of two fields. */
export function getGroupValue({ id, name }: PromotionConditionRecord): RecordId | undefined {
  return id ?? name;
}

export function isProductList({ type }: PromotionConditionRecord): boolean {
  return type === Product || type === GtinCond;
}

/** Whether a condition picks products by more than a list of them. */
export function isByGroup({ type }: PromotionConditionRecord): boolean {
  return type !== Product && type !== DateRange;
}

/** Whether one of the conditions picks the product. */
export function isPicked(product: CatalogueProductRecord, conditions: Conditions): boolean {
  return (conditions ?? []).some((condition) => {
    const { productsCombinationData, products } = condition;
    const field = getGroupField(condition.type);
    const value = getGroupValue(condition);
    if (field) return value !== undefined && product[field] === value;
    if (isProductList(condition)) return products?.includes(product.id);
    return productsCombinationData?.some(({ id }) => id === product.id);
  });
}

function getPlaces(lines: Lines): ReadonlyMap<RecordId, readonly number[]> {
  return keep(lines, 'places by id', () => {
    const places = new Map<RecordId, number[]>();
    for (const [place, { id }] of lines.entries())
      places.set(id, [...(places.get(id) ?? []), place]);
    return places;
  });
}

/** The lines of these products, in the order of the cart. */
export function getListedLines(
  lines: Lines,
  ids: readonly RecordId[] | null | undefined,
): CartLineRecord[] {
  const places = getPlaces(lines);
  const found = new Set((ids ?? []).flatMap((id) => places.get(id) ?? []));
  return [...found].sort((a, b) => a - b).flatMap((place) => lines[place] ?? []);
}

export function getConditionLines(
  lines: Lines,
  condition: PromotionConditionRecord,
): readonly CartLineRecord[] {
  const field = getGroupField(condition.type);
  if (!field) return isProductList(condition) ? getListedLines(lines, condition.products) : [];
  const value = getGroupValue(condition);
  return value === undefined ? [] : (groupLinesBy(lines, field).get(value) ?? []);
}

/** The units of a line. Layered discounts count them by the weight that the campaign gives the product. */
export function getLineUnits({ item, quantity }: CartLineRecord, isWeighted: boolean): number {
  const weight = isWeighted ? toNumber(item?.campaignMultiplier) || 1 : 1;
  return multiply(toPositiveNumber(quantity), weight);
}

function sumUnits(
  lines: Lines,
  name: string,
  read: (line: CartLineRecord) => unknown,
  isWeighted: boolean,
): ReadonlyMap<unknown, number> {
  return keep(lines, `${isWeighted ? 'weighted units' : 'units'} by ${name}`, () => {
    const units = new Map<unknown, number>();
    for (const line of lines) {
      const value = read(line);
      units.set(value, add(units.get(value) ?? 0, getLineUnits(line, isWeighted)));
    }
    return units;
  });
}

export function getUnitsById(lines: Lines, isWeighted: boolean): ReadonlyMap<unknown, number> {
  return sumUnits(lines, 'id', ({ id }) => id, isWeighted);
}

export function countListedUnits(
  lines: Lines,
  ids: readonly RecordId[] | null | undefined,
  isWeighted: boolean,
): number {
  const unitsById = getUnitsById(lines, isWeighted);
  let units = 0;
  for (const id of new Set(ids)) units = add(units, unitsById.get(id) ?? 0);
  return units;
}

/**
 * The units of the lines that the conditions pick. Of several conditions the last one decides; null
 * when none of them picks by products, brand or category. With an id of its own, a list of products
 * counts that product alone.
 */
export function countUnits(
  lines: Lines,
  conditions: Conditions,
  isWeighted: boolean,
  ownId?: RecordId,
): number | null {
  const condition = conditions?.findLast(
    (entry) => isProductList(entry) || entry.type === Brand || entry.type === Category,
  );
  if (!condition) return null;
  if (isProductList(condition)) {
    return ownId === undefined
      ? countListedUnits(lines, condition.products, isWeighted)
      : (getUnitsById(lines, isWeighted).get(ownId) ?? 0);
  }
  if (condition.id === undefined) return 0;
  const field = condition.type === Brand ? 'brandId' : 'categoryId';
  return sumUnits(lines, field, ({ item }) => item?.[field], isWeighted).get(condition.id) ?? 0;
}
