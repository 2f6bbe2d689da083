import { getCountryFlags, type SiteId } from '#/constants';
import type { CatalogueProductRecord, PriceAdjustment } from '#/types/products';
import { add, multiply, percentOf, removeExcessDigits, subtract, toNumber } from '#/utils/decimals';
import { showPricesWithOutTax } from '#/utils/sites';
import { type AdjustmentAmount, GetProductPriceAdjustments } from './adjustments';
import { GetConversionToBasePrice } from './sale-units';
import { getLevies, getTaxAmounts, isPercentUnit, scaleTaxes } from './taxes';

/**
 * Calculates the price of an order unit from that of a base unit, which may be a repeating decimal.
 */
export function toOrderUnitPrice(unitPrice: number, conversionMultiplier: number): number {
  return removeExcessDigits(multiply(unitPrice, conversionMultiplier));
}

export interface PriceSettings {
  siteId: SiteId;
  /** True if `basePrice` is already the price of an order unit. */
  isOrderUnitPrice: boolean;
  enablePriorityCalculation: boolean;
  /** Makes no difference yet. */
  businessModel?: string;
  /** Percent of the store's welcome discount. */
  welcomeDiscount: number;
}

/**
 * The price fields of a product, and the discounts behind them, all for one order unit. Prices of
 * the internal warehouse include eco and sugar taxes, those of the external one (`External`) don't.
 */
interface ProductAmounts {
  conversionMultiplierToBase: number;
  basePriceValue: number;
  basePriceValueExternal: number;
  listPriceValue: number;
  listPriceValueExternal: number;
  listPriceValueWithTaxValue: number;
  discountedBasePriceValue: number;
  discountedBasePriceValueExternal: number;
  netPriceValue: number;
  netPriceValueExternal: number;
  derivedTax: number;
  derivedIEPSTax: number;
  contractualDiscount: AdjustmentAmount;
  promotionalDiscount: AdjustmentAmount;
  welcomeDiscountValue: number;
}

/** Multiplies flat adjustments, which are per base unit, for an order unit. */
function scaleAdjustments(
  adjustments: readonly PriceAdjustment[] | null | undefined,
  units: number,
): PriceAdjustment[] {
  return (adjustments ?? []).map((entry) =>
    isPercentUnit(entry.unit) ? entry : { ...entry, rate: multiply(toNumber(entry.rate), units) },
  );
}

/** Prices a product from the price block of its service. */
export function getProductAmounts(
  product: CatalogueProductRecord,
  settings: PriceSettings,
): ProductAmounts {
  const { siteId } = settings;
  const { price } = product;
  const multiplier = GetConversionToBasePrice(price);
  const basePrice = Math.max(toNumber(price?.basePrice), 0);
  const base = settings.isOrderUnitPrice ? basePrice : multiply(basePrice, multiplier);
  const { surcharge, contractual, promotional } = GetProductPriceAdjustments(
    base,
    scaleAdjustments(price?.adjustments, multiplier),
    settings.enablePriorityCalculation,
    siteId,
    settings.businessModel,
    getCountryFlags(siteId).roundOffTwoDecimals,
  );
  const list = removeExcessDigits(add(base, surcharge.value));
  const discounted = removeExcessDigits(subtract(list, add(contractual.value, promotional.value)));

  const taxes = scaleTaxes(price?.tax, multiplier);
  const { eco, sugar } = getLevies(discounted, taxes, siteId);
  const levy = add(eco, sugar);
  const listWithLevy = add(list, levy);
  const discountedWithLevy = add(discounted, levy);
  const welcomeDiscount = removeExcessDigits(
    percentOf(settings.welcomeDiscount, discountedWithLevy),
  );
  const taxed = getTaxAmounts(subtract(discountedWithLevy, welcomeDiscount), taxes, siteId);
  const listTaxes = getTaxAmounts(listWithLevy, taxes, siteId);
  const shownTax = showPricesWithOutTax(siteId)
    ? 0
    : add(add(taxed.tax, taxed.ieps), toNumber(product.scheduleTax));
  const netPrice = add(discountedWithLevy, shownTax);
  return {
    conversionMultiplierToBase: multiplier,
    basePriceValue: add(base, levy),
    basePriceValueExternal: base,
    listPriceValue: listWithLevy,
    listPriceValueExternal: list,
    listPriceValueWithTaxValue: add(listWithLevy, add(listTaxes.tax, listTaxes.ieps)),
    discountedBasePriceValue: discountedWithLevy,
    discountedBasePriceValueExternal: discounted,
    netPriceValue: netPrice,
    netPriceValueExternal: netPrice,
    derivedTax: taxed.tax,
    derivedIEPSTax: taxed.ieps,
    contractualDiscount: contractual,
    promotionalDiscount: promotional,
    welcomeDiscountValue: welcomeDiscount,
  };
}
