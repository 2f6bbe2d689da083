import type { SiteId } from '#/constants';
import { add, convertToFixed, subtract, sumOf } from '#/utils/decimals';
import { IncludeFreeProductsContractDiscount } from '#/utils/sites';
import { getCountryFlags } from '../country-flags';
import { fitVoucher, getAmountToPay, getLinePlaces, readPlaces, roundAmount } from '../money';
import { getFixedPercentDiscount } from '../promotions/fixed-discounts';
import type { PricedCartRecord, PricedLineRecord, SplitRuleRecord } from '../types';
import { GetPromotionalDiscountByFreeProduct } from './gift-values';
import {
  CalculateTaxesFreeProducts,
  type CartDetails,
  GetDepositTotal,
  GetLayeredDiscount,
  GetPromotionalDiscountByProducts,
  GetTotal,
  GetTotalFreeTrevaloProducts,
  getFreeProductsContractDiscount,
  getGiftCharge,
  getVoucherFlatDiscountAmount,
  SummaryLineKeys,
} from './totals';

interface SummaryInput {
  products?: PricedCartRecord | null;
  cartDetails?: CartDetails | null;
  splitRule?: SplitRuleRecord | null;
  /** The cart goes to the external warehouse. */
  isBeverage?: boolean;
  totalPriceDecimalPlaces?: number;
  siteId: SiteId;
  excludeConversionMultiplier?: boolean;
  /** The amount to pay is the sum of rounded lines. */
  cartTotalByDerivedNetPrice?: boolean;
  isProductBff?: boolean;
  /** The lines are goods that the store hands back. */
  isReturn?: boolean;
}

export interface SummaryInputWithReturns extends SummaryInput {
  returnableProducts?: PricedCartRecord | null;
}

export interface PricingSummaryRecord {
  subTotalValue: number;
  totalTaxValue: number;
  totalIEPSTaxValue: number;
  totalScheduleTax?: number;
  taxAmount?: number;
  contractualDiscount: number;
  totalPromoDiscount: number;
  totalVoucherDiscount: number | null;
  totalFreeTrevaloProducts: number;
  totalSave: number;
  netAmount: number;
  finalAmount: number;
  depositTotal: number;
  productDepositTotal: number;
  returnDepositTotal: number;
  sugarLevy: number;
  isFixedOnlineDiscountApplied: boolean;
  fixedDiscountInPercent: number;
  isOnlineDiscountApplied: boolean;
  onlineDiscountInPercent: number;
  returns?: number;
}

const total = (...amounts: number[]) => sumOf(amounts, Number);

const noDeposits = { depositTotal: 0, productDepositTotal: 0, returnDepositTotal: 0 };

type LineKey = keyof PricedLineRecord | null;

/** What both forms of a summary are made of. */
function collect(input: SummaryInput) {
  const { products, cartDetails, splitRule, siteId, isReturn = false, isBeverage = false } = input;
  const all = products?.cartproducts ?? [];
  const lines = isReturn ? all : all.filter(({ product }) => !product.outStock);
  const sum = (internalKey: LineKey, externalKey: LineKey) =>
    GetTotal(lines, internalKey, externalKey, cartDetails, splitRule);

  const { showDepositFeeAndReturn } = getCountryFlags(siteId);
  const deposits = isReturn
    ? noDeposits
    : GetDepositTotal(lines, cartDetails?.depositData, showDepositFeeAndReturn);
  const shownDeposits = showDepositFeeAndReturn
    ? deposits
    : { ...noDeposits, depositTotal: deposits.depositTotal };

  const picked = products?.freeProductsFromYList.flatMap((list) => list.selectedFreeProducts);
  const { fixedPercentDiscount, onlineDiscount, ...fixedPercents } = getFixedPercentDiscount(lines);
  const places = readPlaces(input.totalPriceDecimalPlaces);
  const linePlaces = getLinePlaces(siteId, places, input.cartTotalByDerivedNetPrice);
  const linePrices = lines.map(({ finalPrice }) => finalPrice);
  const giftTaxes = CalculateTaxesFreeProducts(lines, products?.freeProducts, isBeverage);
  const giftCharge = getGiftCharge(giftTaxes, siteId, linePlaces);
  const voucher = getVoucherFlatDiscountAmount(all);
  return {
    lines,
    sum,
    deposits: shownDeposits,
    fixedPercents,
    subTotal: sum(SummaryLineKeys.SUBTOTAL, SummaryLineKeys.SUBTOTAL_External),
    tax: sum(SummaryLineKeys.TAX, SummaryLineKeys.TAX_External),
    levies: sum(null, SummaryLineKeys.INTERMEDIATE_EXTERNAL_TAX),
    sugarLevy: sum(SummaryLineKeys.SugarLevy, null),
    gifts: add(
      GetPromotionalDiscountByProducts(lines),
      GetPromotionalDiscountByFreeProduct(
        [...(products?.freeProducts ?? []), ...(picked ?? [])],
        splitRule,
        cartDetails?.splitOrderDetails,
        input.excludeConversionMultiplier,
      ),
    ),
    giftTaxes,
    giftCharge,
    places,
    linePlaces,
    linePrices,
    /** What the store's own terms and the cart's promotions take off the lines. */
    lineDiscounts: total(
      sum(SummaryLineKeys.WELCOME_DISCOUNT, SummaryLineKeys.WELCOME_DISCOUNT_EXT),
      onlineDiscount,
      GetLayeredDiscount(lines),
      fixedPercentDiscount,
      sumOf(products?.productsWithCashDiscount, ({ totalCashDiscount }) => totalCashDiscount),
    ),
    voucher: voucher && fitVoucher(voucher, linePrices, giftCharge, linePlaces),
  };
}

/** What remains to be paid, VAT apart. */
function getExactNet(
  { giftTaxes, levies, sugarLevy }: ReturnType<typeof collect>,
  subTotal: number,
  save: number,
): number {
  return total(subTotal, levies, giftTaxes.intermediateExternalTax, sugarLevy, -save);
}

/** A voucher also pays taxes, which the net amount doesn't have. */
function getShownNet(netAmount: number, voucher: number | null): number {
  return voucher ? Math.max(netAmount, 0) : netAmount;
}

/** The summary with taxes, which checkouts show. */
export function GetBasketSummary(input: SummaryInput): PricingSummaryRecord {
  const { products, siteId } = input;
  const switches = getCountryFlags(siteId);
  const parts = collect(input);
  const { lines, sum, deposits, sugarLevy, gifts, giftTaxes, voucher } = parts;
  const countsCodes = switches.isDiscountTypesForVanAndPreSell;
  const keys = SummaryLineKeys;

  const totalIEPSTaxValue = sum(keys.IEPS_TAX, keys.IEPS_TAX_External);
  const totalScheduleTax = sum(keys.ScheduleTax, null);
  const totalTaxValue = add(parts.tax, giftTaxes.vat);
  const ofLines = countsCodes
    ? sum(keys.ROUNDEDCONTRACTUALDISCOUNT, keys.CONTRACTUALDISCOUNT_External)
    : sum(keys.CONTRACTUALDISCOUNT, keys.CONTRACTUALDISCOUNT_External);
  const ofGifts = IncludeFreeProductsContractDiscount(siteId)
    ? getFreeProductsContractDiscount(products, siteId)
    : 0;
  const contractualDiscount = add(ofLines, ofGifts);
  const codeDiscount = countsCodes
    ? sum(keys.ROUNDED_PROMOTIONAL_DISCOUNT, keys.PROMOTIONAL_DISCOUNT_External)
    : 0;

  const inSubTotal = switches.includeContractualDiscountInSubTotal ? contractualDiscount : 0;
  const subTotalValue = total(parts.subTotal, gifts, -inSubTotal, -sugarLevy);
  const totalPromoDiscount = total(gifts, -ofGifts, parts.lineDiscounts, codeDiscount);
  const inSave = switches.includeContractualDiscountInTotalSave ? contractualDiscount : 0;
  const totalSave = total(totalPromoDiscount, inSave, voucher ?? 0);
  const exactNet = getExactNet(parts, subTotalValue, totalSave);
  const netAmount = countsCodes && input.isProductBff ? roundAmount(exactNet, siteId) : exactNet;
  return {
    subTotalValue,
    totalTaxValue,
    totalIEPSTaxValue,
    totalScheduleTax,
    contractualDiscount,
    totalPromoDiscount,
    totalVoucherDiscount: voucher,
    totalFreeTrevaloProducts: GetTotalFreeTrevaloProducts(lines, siteId),
    totalSave,
    netAmount: getShownNet(netAmount, voucher),
    // The order is sent with this same sum. Net amount and taxes together may round another way.
    finalAmount: getAmountToPay(
      parts.linePrices,
      total(parts.giftCharge, deposits.depositTotal, -(voucher ?? 0)),
      parts.linePlaces,
      parts.places,
    ),
    ...deposits,
    sugarLevy,
    ...parts.fixedPercents,
  };
}

/** The summary without VAT, which some sites' baskets show. */
export function GetBasketPageSummary(input: SummaryInput): PricingSummaryRecord {
  const { siteId } = input;
  const parts = collect(input);
  const { lines, sum, deposits, sugarLevy, gifts, voucher } = parts;
  const { CONTRACTUALDISCOUNT, CONTRACTUALDISCOUNT_External } = SummaryLineKeys;
  const contractualDiscount = sum(CONTRACTUALDISCOUNT, CONTRACTUALDISCOUNT_External);
  const subTotalValue = total(parts.subTotal, gifts, -sugarLevy);
  const totalPromoDiscount = add(gifts, parts.lineDiscounts);
  const totalSave = total(totalPromoDiscount, contractualDiscount, voucher ?? 0);
  const exactNet = getExactNet(parts, subTotalValue, totalSave);
  const netAmount = getShownNet(exactNet, voucher);
  return {
    subTotalValue,
    totalTaxValue: 0,
    totalIEPSTaxValue: 0,
    taxAmount: parts.tax,
    contractualDiscount,
    totalPromoDiscount,
    totalVoucherDiscount: voucher,
    totalFreeTrevaloProducts: GetTotalFreeTrevaloProducts(lines, siteId),
    totalSave,
    netAmount,
    finalAmount: convertToFixed(add(netAmount, deposits.depositTotal), parts.places),
    ...deposits,
    sugarLevy,
    ...parts.fixedPercents,
  };
}

function summariseReturns(
  { returnableProducts, ...input }: SummaryInputWithReturns,
  summarise: (input: SummaryInput) => PricingSummaryRecord,
): PricingSummaryRecord | null {
  if (!returnableProducts?.cartproducts.length) return null;
  return summarise({ ...input, products: returnableProducts, isReturn: true });
}

export function GetPricingSummaryWithReturn(input: SummaryInputWithReturns): PricingSummaryRecord {
  const summary = GetBasketSummary(input);
  const returned = summariseReturns(input, GetBasketSummary);
  if (!returned) return summary;
  return {
    ...summary,
    finalAmount: subtract(summary.finalAmount, returned.finalAmount),
    netAmount: subtract(summary.netAmount, returned.netAmount),
    totalTaxValue: subtract(summary.totalTaxValue, returned.totalTaxValue),
    totalIEPSTaxValue: subtract(summary.totalIEPSTaxValue, returned.totalIEPSTaxValue),
    returns: returned.netAmount,
  };
}

export function GetBasketSummaryWithReturn(input: SummaryInputWithReturns): PricingSummaryRecord {
  const summary = GetBasketPageSummary(input);
  const returned = summariseReturns(input, GetBasketPageSummary);
  if (!returned) return summary;
  const finalAmount = subtract(summary.finalAmount, returned.finalAmount);
  return { ...summary, finalAmount, returns: returned.netAmount };
}
