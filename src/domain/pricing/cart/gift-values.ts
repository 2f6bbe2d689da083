import type { SplitOrderDetailsRecord, SplitRuleRecord } from '#/types/orders';
import type { CatalogueProductRecord } from '#/types/products';
import { add, multiply, sumOf, toPositiveNumber } from '#/utils/decimals';
import { GetConversionToBasePrice } from '../sale-units';
import { GetProductTaxByType, TaxType } from '../taxes';
import { CheckIfIncludeEcoTax } from '../warehouse-split';

/** A gift, in any of the records that carry one. */
export interface GiftEntry {
  product: CatalogueProductRecord;
  freeProductQty: number;
}

/**
 * Returns the regular price of a gift. It is part of both the savings and the sub-total, so the
 * store never pays it.
 */
export function getBuyXGetYAmount({
  freeProduct,
  splitRule,
  orders,
  categoryType,
  excludeConversionMultiplier = false,
}: {
  freeProduct: GiftEntry | null | undefined;
  splitRule?: SplitRuleRecord | null;
  orders?: SplitOrderDetailsRecord | null;
  categoryType?: string;
  excludeConversionMultiplier?: boolean;
}): number {
  if (!freeProduct) return 0;
  const { product, freeProductQty } = freeProduct;
  const basePrice = toPositiveNumber(product.price?.basePrice);
  const unitPrice = basePrice || toPositiveNumber(product.basePriceValue);
  const hasEcoTax = CheckIfIncludeEcoTax(splitRule, orders, categoryType);
  const ecoTax = hasEcoTax
    ? GetProductTaxByType(unitPrice, product.price?.tax, TaxType.ECO).value
    : 0;
  // A product that came with its prices has that of an order unit alone.
  const isOrderUnit = excludeConversionMultiplier || basePrice === 0;
  const multiplier = isOrderUnit
    ? 1
    : toPositiveNumber(product.conversionMultiplierToBase) ||
      GetConversionToBasePrice(product.price);
  return multiply(multiply(add(unitPrice, ecoTax), multiplier), toPositiveNumber(freeProductQty));
}

export function GetPromotionalDiscountByFreeProduct(
  gifts: readonly GiftEntry[] | null | undefined,
  splitRule: SplitRuleRecord | null | undefined,
  orders: SplitOrderDetailsRecord | null | undefined,
  excludeConversionMultiplier = false,
): number {
  return sumOf(gifts, (freeProduct) => {
    const { categoryType } = freeProduct.product;
    return getBuyXGetYAmount({
      freeProduct,
      splitRule,
      orders,
      categoryType,
      excludeConversionMultiplier,
    });
  });
}
