import { getCountryFlags, type SiteId } from '#/constants';
import type { LineAmountsRecord } from '#/types/carts';
import type { CatalogueProductRecord, TaxEntry } from '#/types/products';
import type { PromotionDiscountsRecord } from '#/types/promotions';
import {
  add,
  bankersRoundDecimal,
  convertToFixed,
  multiply,
  percentOf,
  removeExcessDigits,
  subtract,
  sumOf,
  toPositiveNumber,
} from '#/utils/decimals';
import { roundTax, showPricesWithOutTax } from '#/utils/sites';
import { GetConversionToBasePrice } from './sale-units';
import { getLevies, getProductTaxList, getTaxAmounts, scaleTaxes } from './taxes';

// The only place that calculates the price of a line. Basket, checkout and the order use these
// amounts, so that they can't differ:
//
//   sub-total - contractual - code - welcome - promotion discounts = net amount
//   net amount + taxes = the price that the store pays, without deposits

/** Applies the site's rounding to discounts by code, and to the price after them. */
export function roundAmount(amount: number, siteId: SiteId): number {
  return getCountryFlags(siteId).calculationWithBankersRoundDecimal
    ? bankersRoundDecimal(amount, 2)
    : convertToFixed(amount);
}

/** Returns the decimals of totals. The remote setting may be a string or missing. */
export function parseDecimals(setting: unknown): number {
  return Math.min(Math.trunc(toPositiveNumber(setting ?? 2)), 8);
}

export interface LineSettings {
  siteId: SiteId;
  /** Percent of the store's welcome discount. */
  welcomeDiscount: number;
  /** Decimals that the tax of a line is rounded to, where the site does so. */
  taxPlaces?: number;
}

/** The amounts of a line after the chain of discount codes. */
export interface ChainAmounts {
  subTotal: number;
  contractualDiscount: number;
  promotionalDiscount: number;
  welcomeDiscount: number;
}

/** The price at one of the two warehouses, for one order unit or for a line. */
interface SideAmounts extends ChainAmounts {
  /**
   * Eco and sugar taxes in addition to the sub-total. The internal warehouse includes them in it.
   */
  levy: number;
  tax: number;
  /** The tax that Mexico shows in a row of its own; 0 in other countries. */
  ieps: number;
}

interface UnitAmounts extends LineSettings {
  /** True on sites with discount codes, which round each discount before they add it up. */
  countsByCodes: boolean;
  internal: SideAmounts;
  external: SideAmounts;
  sugarLevy: number;
  taxes: readonly TaxEntry[];
}

function getUnitSide(
  listPrice: number,
  price: number,
  codeDiscount: number,
  levy: number,
  taxes: readonly TaxEntry[],
  { siteId, welcomeDiscount }: LineSettings,
): SideAmounts {
  const subTotal = Math.max(listPrice, price);
  const reduction = subtract(subTotal, price);
  const promotionalDiscount = Math.min(codeDiscount, reduction);
  const charged = add(price, levy);
  const welcome = removeExcessDigits(percentOf(welcomeDiscount, charged));
  return {
    subTotal,
    contractualDiscount: subtract(reduction, promotionalDiscount),
    promotionalDiscount,
    welcomeDiscount: welcome,
    levy,
    ...getTaxAmounts(subtract(charged, welcome), taxes, siteId),
  };
}

const unitAmounts = new WeakMap<CatalogueProductRecord, UnitAmounts>();

/** A product's amounts don't depend on the cart, so they are calculated once. */
function getUnitAmounts(product: CatalogueProductRecord, settings: LineSettings): UnitAmounts {
  const { siteId, welcomeDiscount } = settings;
  const cached = unitAmounts.get(product);
  if (cached?.siteId === siteId && cached.welcomeDiscount === welcomeDiscount) return cached;

  const conversionMultiplier = GetConversionToBasePrice(product.price);
  const taxes = scaleTaxes(getProductTaxList(product, siteId), conversionMultiplier);
  const countsByCodes = getCountryFlags(siteId).isDiscountTypesForVanAndPreSell;
  const code = countsByCodes ? toPositiveNumber(product.discount?.promotionalDiscount?.value) : 0;
  const list = toPositiveNumber(product.listPriceValue ?? product.basePriceValue);
  const price = toPositiveNumber(product.discountedBasePriceValue ?? list);
  const hasExternalPrice = product.discountedBasePriceValueExternal !== undefined;
  const externalList = toPositiveNumber(product.listPriceValueExternal ?? list);
  const externalPrice = toPositiveNumber(product.discountedBasePriceValueExternal ?? price);
  const { eco, sugar } = getLevies(externalPrice, taxes, siteId);
  const levy = hasExternalPrice ? add(eco, sugar) : 0;

  const internal = getUnitSide(list, price, code, 0, taxes, settings);
  const isSame = externalList === list && externalPrice === price && levy === 0;
  const external = isSame
    ? internal
    : getUnitSide(externalList, externalPrice, code, levy, taxes, settings);
  const amounts = { ...settings, countsByCodes, internal, external, sugarLevy: sugar, taxes };
  unitAmounts.set(product, amounts);
  return amounts;
}

function forQuantity(
  unit: SideAmounts,
  quantity: number,
  { countsByCodes, siteId }: UnitAmounts,
): SideAmounts {
  const contractual = multiply(unit.contractualDiscount, quantity);
  const promotional = multiply(unit.promotionalDiscount, quantity);
  return {
    subTotal: multiply(unit.subTotal, quantity),
    contractualDiscount: countsByCodes ? roundAmount(contractual, siteId) : contractual,
    promotionalDiscount: countsByCodes ? roundAmount(promotional, siteId) : promotional,
    welcomeDiscount: multiply(unit.welcomeDiscount, quantity),
    levy: multiply(unit.levy, quantity),
    tax: multiply(unit.tax, quantity),
    ieps: multiply(unit.ieps, quantity),
  };
}

/** The price before the cart's promotions. */
function getNetAmount(side: SideAmounts): number {
  const discounts = add(
    add(side.contractualDiscount, side.promotionalDiscount),
    side.welcomeDiscount,
  );
  return subtract(add(side.subTotal, side.levy), discounts);
}

/** The promotions of one line, for its whole quantity. */
interface LinePricing {
  discounts: PromotionDiscountsRecord;
  /** A discount that only the internal warehouse grants. */
  cashDiscount?: number;
  /** Replaces the product's own amounts if the chain of discount codes has run. */
  chain?: ChainAmounts;
  /** True if the external warehouse delivers the line. */
  isExternal?: boolean;
}

/** The amounts of a line, with discounts limited to its price. */
interface PricedAmounts extends LineAmountsRecord {
  derivedPromoDiscount: PromotionDiscountsRecord;
  cashDiscount: number;
}

/** Limits promotions to the price of the line: the last ones get what remains. */
function fitDiscounts(
  discounts: PromotionDiscountsRecord,
  cashDiscount: number,
  available: number,
): Pick<PricedAmounts, 'cashDiscount' | 'derivedPromoDiscount'> {
  const { layered, layeredCombination, fixedDiscount, onlineFixedDiscount } = discounts;
  const fixed = add(onlineFixedDiscount, fixedDiscount);
  const tiers = add(layered, layeredCombination);
  if (add(add(fixed, tiers), cashDiscount) <= available) {
    return { derivedPromoDiscount: discounts, cashDiscount };
  }
  let left = Math.max(available, 0);
  const [online = 0, plain = 0, tier = 0, combination = 0, cash = 0] = [
    onlineFixedDiscount,
    fixedDiscount,
    layered,
    layeredCombination,
    cashDiscount,
  ].map((discount) => {
    const deducted = Math.min(discount, left);
    left = subtract(left, deducted);
    return deducted;
  });
  return {
    derivedPromoDiscount: {
      ...discounts,
      onlineFixedDiscount: online,
      fixedDiscount: plain,
      layered: tier,
      layeredCombination: combination,
    },
    cashDiscount: cash,
  };
}

/** Applies the site's rounding to a line's tax. */
function roundLineTax(tax: number, isChain: boolean, { siteId, taxPlaces }: LineSettings): number {
  if (isChain) return roundAmount(tax, siteId);
  return taxPlaces === undefined ? tax : convertToFixed(tax, taxPlaces);
}

/**
 * Calculates the taxes again, on the price after promotions or after the chain of discount codes.
 */
function taxAgain(side: SideAmounts, net: number, quantity: number, unit: UnitAmounts): void {
  Object.assign(side, getTaxAmounts(net, scaleTaxes(unit.taxes, quantity), unit.siteId));
}

/** Calculates the amounts of one cart line for both warehouses. */
export function getLineAmounts(
  product: CatalogueProductRecord,
  orderedQuantity: number,
  { discounts, cashDiscount = 0, chain, isExternal = false }: LinePricing,
  settings: LineSettings,
): PricedAmounts {
  const { siteId } = settings;
  const quantity = toPositiveNumber(orderedQuantity);
  const unit = getUnitAmounts(product, settings);
  const internal = { ...forQuantity(unit.internal, quantity, unit), ...chain };
  const isSame = unit.external === unit.internal;
  const external = isSame ? { ...internal } : forQuantity(unit.external, quantity, unit);

  const available = getNetAmount(isExternal ? external : internal);
  const fitted = fitDiscounts(discounts, cashDiscount, available);
  const { layered, layeredCombination, fixedDiscount, onlineFixedDiscount } =
    fitted.derivedPromoDiscount;
  const promotions = add(add(layered, layeredCombination), add(fixedDiscount, onlineFixedDiscount));
  const net = subtract(getNetAmount(internal), add(promotions, fitted.cashDiscount));
  const netExternal = subtract(getNetAmount(external), promotions);
  if (chain || promotions !== 0 || fitted.cashDiscount !== 0) {
    taxAgain(internal, net, quantity, unit);
    taxAgain(external, netExternal, quantity, unit);
  }

  const tax = roundLineTax(internal.tax, chain !== undefined, settings);
  const taxExternal = roundLineTax(external.tax, chain !== undefined, settings);
  const scheduleTax = multiply(toPositiveNumber(product.scheduleTax), quantity);
  const derivedTax = add(add(tax, internal.ieps), scheduleTax);
  const derivedTaxExternal = add(taxExternal, external.ieps);
  const showsTax = !showPricesWithOutTax(siteId);
  return {
    derivedPromoDiscount: fitted.derivedPromoDiscount,
    cashDiscount: fitted.cashDiscount,
    subTotal: internal.subTotal,
    subTotalExternal: external.subTotal,
    contractualDiscount: internal.contractualDiscount,
    contractualDiscountExternal: external.contractualDiscount,
    // Where discounts have to be rounded, `forQuantity` or the chain has done it.
    roundedContractualDiscount: internal.contractualDiscount,
    promotionalDiscount: internal.promotionalDiscount,
    promotionalDiscountExternal: external.promotionalDiscount,
    roundedPromotionalDiscount: internal.promotionalDiscount,
    welcomeDiscountAmount: internal.welcomeDiscount,
    welcomeDiscountAmountExternal: external.welcomeDiscount,
    tax,
    taxExternal,
    iepsTax: internal.ieps,
    iepsTaxExternal: external.ieps,
    intermediateExternalTax: external.levy,
    sugarLevy: multiply(unit.sugarLevy, quantity),
    scheduleTax,
    depositTotal: multiply(toPositiveNumber(product.depositPrice), quantity),
    derivedNetPrice: showsTax ? add(net, derivedTax) : net,
    derivedNetPriceExternal: showsTax ? add(netExternal, derivedTaxExternal) : netExternal,
    derivedPriceWithSubTotal: add(net, internal.contractualDiscount),
    derivedTax,
  };
}

/** Returns the price that the store pays for a line at one of the warehouses, without deposits. */
export function getFinalPrice(
  line: LineAmountsRecord,
  isExternal: boolean,
  siteId: SiteId,
): number {
  const price = isExternal ? line.derivedNetPriceExternal : line.derivedNetPrice;
  const includesTax = !showPricesWithOutTax(siteId);
  if (includesTax || getCountryFlags(siteId).excludeTaxfromCalculations) return price;
  return add(price, isExternal ? add(line.taxExternal, line.iepsTaxExternal) : line.derivedTax);
}

/**
 * Returns the decimals of each line if a cart's total is the sum of rounded lines, or null if only
 * the total is rounded.
 */
export function getLinePlaces(
  siteId: SiteId,
  totalPlaces: number,
  isTotalByLines = false,
): number | null {
  if (roundTax(siteId)) return totalPlaces;
  return isTotalByLines ? 2 : null;
}

/** Adds up lines. In some countries, each of them is rounded first. */
export function sumPrices(linePrices: readonly number[], linePlaces: number | null): number {
  return sumOf(linePrices, (price) =>
    linePlaces === null ? price : convertToFixed(price, linePlaces),
  );
}
