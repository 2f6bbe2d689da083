import { getCountryFlags, type SiteId, WareHousesType } from '#/constants';
import type {
  BasketSummaryRecord,
  CartExtraData,
  CartLineRecord,
  CartPointsRecord,
  PricedCartRecord,
  PricedLineRecord,
  SummaryPair,
} from '#/types/carts';
import type { SplitOrderDetailsRecord } from '#/types/orders';
import type { FreeGoodsRecord, YListFreeGoodsRecord } from '#/types/promotions';
import { add, subtract, toNumber } from '#/utils/decimals';
import { excludeVAT, showContractualDiscount } from '#/utils/sites';
import { IsExternalOrder, isBeverage } from '../warehouse-split';
import { assembleCart, GetCartProducts, getCatalogue, getPricingTerms } from './cart-products';
import {
  GetBasketSummaryWithReturn,
  GetPricingSummaryWithReturn,
  type PricingSummaryRecord,
  type SummaryInputWithReturns,
} from './summaries';
import { type CartDetails, getVoucherFlatDiscountAmount } from './totals';

/** The cart after a change. */
export interface CurrentCart {
  productsData?: readonly CartLineRecord[] | null;
  returnCartItems?: readonly CartLineRecord[] | null;
  splitOrderDetails?: SplitOrderDetailsRecord | null;
  cartType?: string | null;
  depositData?: readonly CartLineRecord[] | null;
  productsCount?: number;
  freeProductsCount?: number;
  freeBeverageProductsCount?: number;
  expirationDate?: number | null;
  /** The gift lists of the last calculation, with the store's selection. */
  selectedFreeProducts?: readonly YListFreeGoodsRecord[] | null;
  hasFreeProductRemoved?: boolean;
  /** Gifts and points that the cart earns as a whole. */
  freeProducts?: readonly FreeGoodsRecord[] | null;
  freeRewards?: readonly CartPointsRecord[] | null;
}

export interface CartProductsAndSummary {
  cartProducts: PricedCartRecord;
  /** The internal order of a split cart, or else the whole cart. */
  foodsProducts: PricedCartRecord;
  /** The external order of a split cart, or else empty. */
  beveragesProducts: PricedCartRecord;
  returnableProducts: PricedCartRecord;
  summaryDataValues: SummaryPair;
  /** Amounts of `foodsProducts`. */
  foodSummaryDataValue: SummaryPair;
  /** Amounts of `beveragesProducts`. */
  beverageSummaryDataValue: SummaryPair;
}

const noSummary: BasketSummaryRecord = {
  subTotal: null,
  depositTotal: null,
  totalTax: null,
  iepsTax: null,
  totalSave: 0,
  finalAmount: 0,
  isFixedOnlineDiscountApplied: false,
  fixedDiscountInPercent: 0,
  returnAmount: 0,
  foodsFinalAmount: 0,
  beveragesFinalAmount: 0,
  netAmount: null,
  totalPromotionalDiscount: null,
  totalVoucherDiscount: null,
  totalFreeTrevaloProducts: null,
  contractualDiscount: null,
  isOnlineDiscountApplied: false,
  onlineDiscountInPercent: 0,
};

function toBasketSummary(summary: PricingSummaryRecord, siteId: SiteId): BasketSummaryRecord {
  return {
    subTotal: summary.subTotalValue,
    depositTotal: summary.depositTotal,
    totalTax: summary.totalTaxValue,
    iepsTax: summary.totalIEPSTaxValue,
    totalSave: summary.totalSave,
    finalAmount: summary.finalAmount,
    isFixedOnlineDiscountApplied: summary.isFixedOnlineDiscountApplied,
    fixedDiscountInPercent: summary.fixedDiscountInPercent,
    returnAmount: summary.returns ?? 0,
    foodsFinalAmount: 0,
    beveragesFinalAmount: 0,
    netAmount: summary.netAmount,
    totalPromotionalDiscount: summary.totalPromoDiscount,
    totalVoucherDiscount: summary.totalVoucherDiscount,
    totalFreeTrevaloProducts: summary.totalFreeTrevaloProducts,
    contractualDiscount: showContractualDiscount(siteId) ? summary.contractualDiscount : 0,
    sugarLevy: summary.sugarLevy,
    taxAmount: summary.taxAmount ?? 0,
    isOnlineDiscountApplied: summary.isOnlineDiscountApplied,
    onlineDiscountInPercent: summary.onlineDiscountInPercent,
    scheduleTax: summary.totalScheduleTax ?? 0,
    returnDepositTotal: summary.returnDepositTotal,
    productDepositTotal: summary.productDepositTotal,
  };
}

/**
 * Returns the total that an order is sent with. Some sites show deposits in separate rows, beside
 * the final amount.
 */
export function getOrderTotal({
  finalAmount,
  productDepositTotal,
  returnDepositTotal,
}: BasketSummaryRecord): number {
  const deposits = subtract(toNumber(productDepositTotal), toNumber(returnDepositTotal));
  return add(finalAmount, deposits);
}

/** Returns the tax that an order is sent with: all taxes that the checkout shows. */
export const getOrderTax = ({ iepsTax, scheduleTax, totalTax }: BasketSummaryRecord): number =>
  add(toNumber(totalTax), add(toNumber(iepsTax), toNumber(scheduleTax)));

interface SummarySource {
  cartProducts?: PricedCartRecord | null;
  cartDetails?: CartDetails | null;
  returnableProducts?: PricedCartRecord | null;
  isBeverage?: boolean;
}

type SummarySettings = Pick<
  CartExtraData,
  'featureFlags' | 'isProductBff' | 'siteId' | 'splitRule'
>;

/**
 * Creates the summaries of basket and checkout for a priced cart. Only some sites' baskets exclude
 * VAT. With `defaultResponse` they are those of an empty cart.
 */
export function getSummary({
  current,
  extraData,
  defaultResponse = false,
}: {
  current: SummarySource;
  extraData: SummarySettings;
  defaultResponse?: boolean;
}): SummaryPair {
  const { cartProducts, cartDetails, returnableProducts } = current;
  const { featureFlags, siteId = -1, splitRule, isProductBff } = extraData;
  // On sites where containers and returns can be ordered alone, they have a summary without
  // products too.
  const hasReturns = cartDetails?.depositData?.length || returnableProducts?.cartproducts.length;
  const hasContent =
    cartProducts?.cartproducts.length ||
    (getCountryFlags(siteId).showDepositFeeAndReturn && hasReturns);
  if (defaultResponse || !hasContent) {
    return { basketSummary: noSummary, checkoutSummary: noSummary };
  }
  const input: SummaryInputWithReturns = {
    products: cartProducts,
    cartDetails,
    splitRule,
    isBeverage: current.isBeverage,
    totalPriceDecimalPlaces: featureFlags?.totalPriceDecimalPlaces,
    siteId,
    returnableProducts,
    excludeConversionMultiplier: featureFlags?.excludeConversionMultiplier,
    cartTotalByDerivedNetPrice: featureFlags?.cartTotalByDerivedNetPrice,
    isProductBff,
  };
  const checkoutSummary = toBasketSummary(GetPricingSummaryWithReturn(input), siteId);
  const basketSummary = excludeVAT(siteId)
    ? toBasketSummary(GetBasketSummaryWithReturn(input), siteId)
    : checkoutSummary;
  return { basketSummary, checkoutSummary };
}

const summedFields = [
  'subTotal',
  'depositTotal',
  'totalTax',
  'iepsTax',
  'totalSave',
  'finalAmount',
  'returnAmount',
  'netAmount',
  'totalPromotionalDiscount',
  'totalVoucherDiscount',
  'totalFreeTrevaloProducts',
  'contractualDiscount',
  'sugarLevy',
  'taxAmount',
  'scheduleTax',
  'returnDepositTotal',
  'productDepositTotal',
] as const satisfies (keyof BasketSummaryRecord)[];

/** Adds up the summaries of the two orders. Each is already rounded to the cent. */
function joinSummaries(
  foods: BasketSummaryRecord,
  beverages: BasketSummaryRecord,
): BasketSummaryRecord {
  const joined: BasketSummaryRecord = {
    ...foods,
    foodsFinalAmount: foods.finalAmount,
    beveragesFinalAmount: beverages.finalAmount,
    isFixedOnlineDiscountApplied:
      foods.isFixedOnlineDiscountApplied || beverages.isFixedOnlineDiscountApplied,
    fixedDiscountInPercent: beverages.fixedDiscountInPercent || foods.fixedDiscountInPercent,
    isOnlineDiscountApplied: foods.isOnlineDiscountApplied || beverages.isOnlineDiscountApplied,
    onlineDiscountInPercent: beverages.onlineDiscountInPercent || foods.onlineDiscountInPercent,
  };
  for (const field of summedFields) {
    const amount = beverages[field];
    if (amount !== null && amount !== undefined) joined[field] = add(joined[field] ?? 0, amount);
  }
  return joined;
}

/** A discount voucher belongs to the internal order. */
function isInExternalOrder(line: PricedLineRecord): boolean {
  const isVoucher = getVoucherFlatDiscountAmount([line]) !== null;
  return isBeverage(line.product.categoryType) && !isVoucher;
}

/**
 * Splits a cart into its two orders. Promotion thresholds that the whole cart has reached count for
 * both. Each gift goes into one of them, and gifts that the store selects go into the internal one.
 */
function splitCart(
  cart: PricedCartRecord,
  points: readonly CartPointsRecord[],
): { foods: PricedCartRecord; beverages: PricedCartRecord } {
  const takeSide = (isExternal: boolean) =>
    assembleCart(
      cart.cartproducts.filter((line) => isInExternalOrder(line) === isExternal),
      {
        gifts: cart.freeProducts.filter(
          ({ product }) => isBeverage(product.categoryType) === isExternal,
        ),
        giftLists: isExternal ? [] : cart.freeProductsFromYList,
        points,
        cashDiscounts: cart.productsWithCashDiscount,
      },
    );
  return { foods: takeSide(false), beverages: takeSide(true) };
}

const noCart = assembleCart([], { gifts: [], giftLists: [], points: [], cashDiscounts: [] });

/**
 * Prices a cart with its returns, and creates the summaries for the basket, the checkout and the
 * orders.
 */
export function getCartProductsAndSummary({
  current,
  extraData,
  siteIdParam = -1,
}: {
  current: CurrentCart;
  extraData: CartExtraData;
  /** Replaces the site of `extraData`. */
  siteIdParam?: number;
}): CartProductsAndSummary {
  const { splitOrderDetails, depositData } = current;
  const { featureFlags, isProductBff, splitRule } = extraData;
  const siteId = siteIdParam > 0 ? siteIdParam : (extraData.siteId ?? -1);
  const terms = { ...getPricingTerms(extraData), siteId, orders: splitOrderDetails };
  const cartProducts = GetCartProducts({
    ...terms,
    cartProducts: current.productsData,
    selectedFreeProducts: current.selectedFreeProducts,
    allProducts: getCatalogue(extraData),
    hasFreeProductRemoved: current.hasFreeProductRemoved,
    freeProductsData: current.freeProducts,
    freeRewardsData: current.freeRewards,
  });
  const returnableProducts = GetCartProducts({
    ...terms,
    cartProducts: current.returnCartItems,
    isReturnable: true,
  });

  const settings = { featureFlags, isProductBff, siteId, splitRule };
  const summarise = (source: SummarySource, side: string) =>
    getSummary({
      current: { ...source, isBeverage: IsExternalOrder(current, side, splitRule, siteId) },
      extraData: settings,
    });
  const whole = { cartDetails: { depositData, splitOrderDetails }, returnableProducts };

  if (splitRule && splitOrderDetails?.isSplit) {
    const { foods, beverages } = splitCart(cartProducts, current.freeRewards ?? []);
    const food = summarise({ ...whole, cartProducts: foods }, WareHousesType.INTERNAL);
    const beverage = summarise(
      { cartDetails: { splitOrderDetails }, cartProducts: beverages },
      WareHousesType.EXTERNAL,
    );
    return {
      cartProducts,
      foodsProducts: foods,
      beveragesProducts: beverages,
      returnableProducts,
      summaryDataValues: {
        basketSummary: joinSummaries(food.basketSummary, beverage.basketSummary),
        checkoutSummary: joinSummaries(food.checkoutSummary, beverage.checkoutSummary),
      },
      foodSummaryDataValue: food,
      beverageSummaryDataValue: beverage,
    };
  }

  const summary = summarise({ ...whole, cartProducts }, WareHousesType.INTERNAL);
  const inStock = cartProducts.cartproducts.filter(({ product }) => !product.outStock);
  return {
    cartProducts,
    // Without a split rule, sold-out products already leave the order here.
    foodsProducts: splitRule === null ? { ...cartProducts, cartproducts: inStock } : cartProducts,
    beveragesProducts: noCart,
    returnableProducts,
    summaryDataValues: summary,
    foodSummaryDataValue: summary,
    beverageSummaryDataValue: getSummary({
      current: {},
      extraData: settings,
      defaultResponse: true,
    }),
  };
}
