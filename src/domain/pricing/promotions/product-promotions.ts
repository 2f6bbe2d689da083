import { PromotionType, type SiteId } from '#/constants';
import { add, divide, subtract, toNumber } from '#/utils/decimals';
import { GetPercentAndValue } from '#/utils/products';
import { groupBy } from '../look-ups';
import { toOrderUnitPrice } from '../product-amounts';
import { scaleTaxes } from '../taxes';
import type {
  CatalogueProductRecord,
  DiscountedPriceRecord,
  FixedPricingRecord,
  LayeredTierRecord,
  ProductPromotionEntry,
  ProductPromotionRecord,
  PromotionalProductRecord,
  RecordId,
  TaxEntry,
} from '../types';
import { type ExtraPriceDetails, getMainTaxList } from './discount-chain';
import { getLayeredPriceData } from './discounted-price';
import { getLayeredCombinationPricing, getLayeredPricing } from './layered';

type PromotionalProducts = readonly PromotionalProductRecord[] | null | undefined;

const {
  BUYXGETY,
  BuyXAmountGetYItem,
  BuyXGetYFromList,
  BxGyPoints,
  FIXED,
  FixedPercentDiscount,
  LayeredAndPercentageDiscount,
  LayeredDiscount,
  ProductCombinationDiscount,
  ProductListDiscount,
} = PromotionType;

/** What a product's promotions are priced with. */
interface PromotionPricing {
  /** The product's entries, in the order of the rules: of several of one kind the first one wins. */
  promos: readonly PromotionalProductRecord[];
  /** Price of one base unit, to which `tax` belongs too. */
  price: number;
  tax: readonly TaxEntry[] | undefined;
  siteId: SiteId;
  conversionMultiplierToBase: number;
  /** Welcome discount on one order unit. */
  welcomeDiscount: number;
}

function isOnline({ actions }: PromotionalProductRecord): boolean {
  return actions[0]?.fields?.[6]?.onlineDiscount === true;
}

function findRule(
  { promos }: PromotionPricing,
  type: string,
  isOnlineRule = false,
): PromotionalProductRecord | undefined {
  return promos.find(
    (entry) => entry.actions[0]?.type === type && isOnline(entry) === isOnlineRule,
  );
}

function toEntry(
  rule: PromotionalProductRecord,
  prices: Pick<ProductPromotionEntry, 'fixedPercentDiscount' | 'fixedPricing' | 'layeredPricing'>,
): ProductPromotionEntry {
  return {
    promo: rule.actions[0],
    promoCondition: rule.conditions,
    freeProduct: rule.freeProduct,
    promoId: rule.id,
    layeredPricing: [],
    fixedPricing: {},
    fixedPercentDiscount: 0,
    ...prices,
  };
}

function getPromo(pricing: PromotionPricing, type: string): ProductPromotionEntry {
  const rule = findRule(pricing, type);
  return rule ? toEntry(rule, {}) : {};
}

/** The ordinary percent is taken off what the online one leaves. */
function getFixedPercentPromo(
  pricing: PromotionPricing,
  isOnlineRule: boolean,
  onlineDiscount = 0,
): ProductPromotionEntry {
  const rule = findRule(pricing, FixedPercentDiscount, isOnlineRule);
  if (!rule) return {};
  const { price, tax, siteId, conversionMultiplierToBase, welcomeDiscount } = pricing;
  const fixedPercentDiscount = rule.actions[0]?.fields?.[1]?.fixed_discount;
  const fixedPricing: FixedPricingRecord = {
    ...getLayeredPriceData({
      price: subtract(toOrderUnitPrice(price, conversionMultiplierToBase), onlineDiscount),
      discountPercent: fixedPercentDiscount,
      tax: scaleTaxes(tax, conversionMultiplierToBase),
      siteId,
      welcomeDiscount,
      conversionMultiplierToBase,
    }),
    isOnlineFixedPromo: isOnlineRule || (rule.isOnlineFixedPromo ?? false),
  };
  return toEntry(rule, { fixedPercentDiscount, fixedPricing });
}

type TierPricing = typeof getLayeredPricing | typeof getLayeredCombinationPricing;

/** Tiers start from what the fixed percents leave. */
function getLayeredPromo(
  pricing: PromotionPricing,
  type: string,
  getTiers: TierPricing,
  fixedDiscount: number,
): ProductPromotionEntry {
  const rule = findRule(pricing, type);
  if (!rule) return {};
  const { price, tax, siteId, conversionMultiplierToBase, welcomeDiscount } = pricing;
  const layeredPricing: LayeredTierRecord[] = getTiers(
    rule,
    subtract(price, divide(fixedDiscount, conversionMultiplierToBase)),
    tax,
    siteId,
    conversionMultiplierToBase,
    welcomeDiscount,
  );
  return toEntry(rule, { layeredPricing });
}

/** The first flat or percent discount that the rules give a product outright. */
export function GetFixedPromo(
  promos: PromotionalProducts,
  productId: RecordId,
  basePrice: number | undefined,
): { value: number; percent: number; promoId?: RecordId } {
  const rule = groupBy(promos, 'productId')
    .get(productId)
    ?.find(({ actions }) => actions[0]?.type === FIXED);
  if (!rule) return { value: 0, percent: 0 };
  const fields = rule.actions[0]?.fields;
  return {
    ...GetPercentAndValue(basePrice, fields?.[1]?.percent, fields?.[0]?.amount),
    promoId: rule.id,
  };
}

const noPromotions: ProductPromotionRecord = {
  buyXGetY: {},
  buyXGetYFromList: {},
  fixed: { value: 0, percent: 0 },
  productCombGetY: {},
  productListDiscount: {},
  buyXAmountGetY: {},
  layered: {},
  fixedDiscount: {},
  onlineFixedDiscount: {},
  layeredCombination: {},
  bXgYPoints: {},
};

/** The promotion of each kind that applies to a product, with the prices that follow. */
export function GetPromotionOnProduct({
  product,
  promos: allPromos,
  price,
  siteId,
  conversionMultiplierToBase,
  welcomeDiscount,
  isReturnable = false,
}: {
  product: CatalogueProductRecord;
  promos: PromotionalProducts;
  /** Price of one base unit. */
  price: number;
  siteId: SiteId;
  conversionMultiplierToBase: number;
  /** Amount of the welcome discount on one order unit. */
  welcomeDiscount: number;
  isReturnable?: boolean;
}): ProductPromotionRecord {
  const promos = groupBy(allPromos, 'productId').get(product.id);
  if (!promos || isReturnable) return noPromotions;
  const tax = product.price?.tax;
  const pricing = { promos, price, tax, siteId, conversionMultiplierToBase, welcomeDiscount };
  const onlineFixedDiscount = getFixedPercentPromo(pricing, true);
  const onlineDiscount = toNumber(onlineFixedDiscount.fixedPricing?.discount);
  const fixedDiscount = getFixedPercentPromo(pricing, false, onlineDiscount);
  const reduction = add(toNumber(fixedDiscount.fixedPricing?.discount), onlineDiscount);
  return {
    buyXGetY: getPromo(pricing, BUYXGETY),
    buyXGetYFromList: getPromo(pricing, BuyXGetYFromList),
    fixed: GetFixedPromo(allPromos, product.id, product.price?.basePrice),
    productCombGetY: getPromo(pricing, ProductCombinationDiscount),
    productListDiscount: getPromo(pricing, ProductListDiscount),
    buyXAmountGetY: getPromo(pricing, BuyXAmountGetYItem),
    layered: getLayeredPromo(pricing, LayeredDiscount, getLayeredPricing, reduction),
    fixedDiscount,
    onlineFixedDiscount,
    layeredCombination: getLayeredPromo(
      pricing,
      LayeredAndPercentageDiscount,
      getLayeredCombinationPricing,
      reduction,
    ),
    bXgYPoints: getPromo(pricing, BxGyPoints),
  };
}

/** A fixed percent off a whole line whose price the chain of discount codes has worked out. */
export function getFixedPercentPromotionParamsWithExtraPriceDetails({
  product,
  siteId,
  extraPriceDetails,
}: {
  product: CatalogueProductRecord;
  siteId: SiteId;
  extraPriceDetails: ExtraPriceDetails;
}): DiscountedPriceRecord {
  const { promotion, welcomeDiscount } = product.discount ?? {};
  return getLayeredPriceData({
    price: extraPriceDetails.calculationsWithZD44.roundedNetPrice,
    discountPercent: promotion?.fixedDiscount?.fixedPricing?.discountPercent,
    tax: getMainTaxList(product, siteId),
    siteId,
    welcomeDiscount: toNumber(welcomeDiscount?.value),
    conversionMultiplierToBase: product.conversionMultiplierToBase,
    roundPriceUpto: 0,
  });
}
