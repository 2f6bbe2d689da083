import { getCountryFlags, RewardsType, type SiteId } from '#/constants';
import type { CartLineRecord, CashDiscountGroup, PricedLineRecord } from '#/types/carts';
import type { RecordId } from '#/types/common';
import type { SplitOrderDetailsRecord, SplitRuleRecord } from '#/types/orders';
import type { CatalogueProductRecord } from '#/types/products';
import type { PromotionDiscountsRecord, PromotionRuleRecord } from '#/types/promotions';
import { add, toPositiveNumber } from '#/utils/decimals';
import { roundTax } from '#/utils/sites';
import { roundOfNumberPrecisely } from '../currency';
import { type ChainAmounts, getFinalPrice, getLineAmounts, type LineSettings } from '../money';
import { getCashDiscount } from '../promotions/cash-discounts';
import { matchesConditions } from '../promotions/conditions';
import {
  calculateContractualAndOCHPromoDiscounts,
  getChainAmounts,
} from '../promotions/discount-chain';
import { getDerivedFixedPriceData } from '../promotions/fixed-discounts';
import { getProductPrice } from '../warehouse-split';
import { GetDerivedPriceData, GetPromotionKeysForOrder } from './derived-prices';
import { getBuyXGetYAmount } from './gift-values';

/** The data that all lines of one calculation share. */
export interface LineContext {
  settings: LineSettings;
  /** The lines that count for promotions. */
  lines: readonly CartLineRecord[];
  rules: readonly PromotionRuleRecord[];
  promoIds: readonly RecordId[];
  cashDiscounts: ReadonlyMap<RecordId, CashDiscountGroup>;
  /** Decimals of totals. */
  places: number;
  splitRule?: SplitRuleRecord | null;
  orders?: SplitOrderDetailsRecord | null;
  excludeConversionMultiplier?: boolean;
  isProductBff?: boolean;
}

const { Discount } = RewardsType;

/** Claimed rewards are free; orders list them separately from the products. */
function isRewardLine({ isRewardProduct, rewardType }: CatalogueProductRecord): boolean {
  return isRewardProduct === true || rewardType?.toLowerCase() === Discount;
}

/** Returns true if the external warehouse delivers the product in this cart. */
export function isDeliveredExternally(
  { categoryType }: CatalogueProductRecord,
  { orders, splitRule }: Pick<LineContext, 'orders' | 'splitRule'>,
): boolean {
  return getProductPrice({ splitOrderDetails: orders }, false, true, categoryType, splitRule);
}

export const noDiscounts: PromotionDiscountsRecord = {
  layered: 0,
  layeredCombination: 0,
  fixedDiscount: 0,
  fixedPercentDiscount: 0,
  onlineFixedDiscount: 0,
  onlineFixedPercentDiscount: 0,
};

/** Most products have no promotion that depends on the cart, so they can skip the calculation. */
function hasDiscounts({ discount }: CatalogueProductRecord): boolean {
  const { fixedDiscount, layered, layeredCombination, onlineFixedDiscount } =
    discount?.promotion ?? {};
  return Boolean(
    fixedDiscount?.promo ||
      onlineFixedDiscount?.promo ||
      layered?.promo ||
      layeredCombination?.promo,
  );
}

interface DiscountedLine {
  discounts: PromotionDiscountsRecord;
  layeredIndex: number | null;
  chain?: ChainAmounts;
}

const undiscounted: DiscountedLine = { discounts: noDiscounts, layeredIndex: null };

/**
 * Applies the fixed percent discounts, then the tiers, and finally the discount codes on sites that
 * have them.
 */
function getLinePricing(
  product: CatalogueProductRecord,
  quantity: number,
  context: LineContext,
): DiscountedLine {
  const { lines, places, isProductBff } = context;
  const { siteId } = context.settings;
  const { isDiscountTypesForVanAndPreSell, roundOffTwoDecimals } = getCountryFlags(siteId);
  const hasChain = isDiscountTypesForVanAndPreSell && isProductBff;
  if (!hasChain && !hasDiscounts(product)) return undiscounted;

  const codes = calculateContractualAndOCHPromoDiscounts({
    product,
    quantity,
    siteId,
    isProductBff,
  });
  const fixed = getDerivedFixedPriceData(
    lines,
    product,
    quantity,
    siteId,
    places,
    false,
    roundOffTwoDecimals,
    codes,
  );
  const derived = GetDerivedPriceData(lines, product, quantity, fixed, codes, siteId);
  const { layeredIndex } = derived;
  const isLayered = Boolean(product.discount?.promotion?.layered?.promo);
  const discounts: PromotionDiscountsRecord = {
    layered: isLayered ? derived.discount : 0,
    layeredCombination: isLayered ? 0 : derived.discount,
    fixedDiscount: fixed.discount,
    fixedPercentDiscount: fixed.percentDiscount,
    onlineFixedDiscount: fixed.onlineFixedDiscount,
    onlineFixedPercentDiscount: fixed.onlineFixedPercentDiscount,
  };
  if (!hasChain) return { discounts, layeredIndex };
  const ownDiscount = add(add(derived.discount, fixed.discount), fixed.onlineFixedDiscount);
  const { amounts, keepsPromotions } = getChainAmounts(codes, ownDiscount);
  return {
    discounts: keepsPromotions ? discounts : noDiscounts,
    layeredIndex: keepsPromotions ? layeredIndex : null,
    chain: amounts,
  };
}

/** Returns the promotions that reduced the line's price or added a gift or points. */
function getLinePromoIds(
  { gift, freeReward, item }: CartLineRecord,
  discounts: PromotionDiscountsRecord,
): RecordId[] {
  const { layered, layeredCombination, fixedDiscount, onlineFixedDiscount } =
    item?.discount?.promotion ?? {};
  const ids = [
    gift?.promoId,
    freeReward?.promoId,
    discounts.layered > 0 && layered?.promoId,
    discounts.layeredCombination > 0 && layeredCombination?.promoId,
    discounts.fixedDiscount > 0 && fixedDiscount?.promoId,
    discounts.onlineFixedDiscount > 0 && onlineFixedDiscount?.promoId,
  ];
  return ids.flatMap((id) => id || []);
}

/**
 * Returns the promotions of a line: those of its product, and others that granted gifts to the
 * cart.
 */
function listPromotions(
  product: CatalogueProductRecord,
  { promoIds, rules }: LineContext,
): Record<string, { promoId?: RecordId | null }> {
  const ownPromotions = { ...product.discount?.promotion };
  const ownIds = new Set(Object.values(ownPromotions).map((entry) => entry?.promoId));
  const otherRules = rules.filter(
    ({ id, conditions }) =>
      promoIds.includes(id) && !ownIds.has(id) && matchesConditions(product, conditions),
  );
  return {
    ...ownPromotions,
    ...Object.fromEntries(otherRules.map(({ id }) => [`rule ${id}`, { promoId: id }])),
  };
}

/** Returns the decimals of a line's tax on sites that round it, else undefined. */
export function getTaxPlaces(siteId: SiteId, places: number): number | undefined {
  if (roundTax(siteId)) return places;
  return getCountryFlags(siteId).roundOffTwoDecimals ? 2 : undefined;
}

export function priceLine(line: CartLineRecord, context: LineContext): PricedLineRecord {
  const { settings } = context;
  const { siteId } = settings;
  const product = line.item ?? { id: line.id };
  const ordered = toPositiveNumber(line.quantity);
  const quantity = isRewardLine(product) ? 0 : ordered;
  const { discounts, layeredIndex, chain } = getLinePricing(product, quantity, context);
  const cash = context.cashDiscounts.get(line.id);
  const cashDiscount = cash ? getCashDiscount(quantity, cash) : 0;
  const isExternal = isDeliveredExternally(product, context);
  const pricing = { discounts, cashDiscount, chain, isExternal };
  const amounts = getLineAmounts(product, quantity, pricing, settings);
  const freeProduct = line.gift;
  // `Object.assign` is used because an object spread in the middle of a literal is fifty times
  // slower.
  const priced: PricedLineRecord = Object.assign(amounts, line, {
    quantity: ordered,
    product,
    freeProduct,
    promoId: freeProduct?.promoId,
    freeProductAmount: getBuyXGetYAmount({
      freeProduct,
      splitRule: context.splitRule,
      orders: context.orders,
      categoryType: freeProduct?.product.categoryType,
      excludeConversionMultiplier: context.excludeConversionMultiplier,
    }),
    isExternal,
    finalPrice: roundOfNumberPrecisely(getFinalPrice(amounts, isExternal, siteId)),
  });
  if (getCountryFlags(siteId).includePromotionKeysInOrderRequest) {
    const ids = [...context.promoIds, ...getLinePromoIds(line, amounts.derivedPromoDiscount)];
    priced.promotionKeys = GetPromotionKeysForOrder(
      listPromotions(product, context),
      new Set(ids),
      context.rules,
      layeredIndex,
    );
  }
  return priced;
}
