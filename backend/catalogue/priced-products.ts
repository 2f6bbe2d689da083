import {
  CountrySiteId,
  LayeredFieldKeys,
  PromoConditionType,
  PromotionType,
} from '../../src/constants';
import type { RecordId } from '../../src/types/common';
import type { DepositOrderLine, ServerPricedProduct } from '../../src/types/products';
import type {
  DiscountedPriceRecord,
  LayeredTierRecord,
  ProductPromotionEntry,
  ProductPromotionRecord,
  PromotionConditionRecord,
  PromotionFieldRecord,
} from '../../src/types/promotions';
import { showPricesWithOutTax } from '../../src/utils/sites';
import { translateCampaignText } from './campaign-texts';
import { type Campaign, cashDiscount, readField, toRule } from './campaigns';
import { addUp, percentOf, perUnit, times } from './money';
import {
  type CatalogueContext,
  type DescribedProduct,
  describeContainers,
  describeProducts,
  isAvailable,
  isReturnable,
} from './products';
import { findRangeProduct } from './range';
import { getDiscounts } from './terms';

// The BFF sends each product with its final prices and promotions.

/** Amounts for one case, and the percentages from which they are calculated. */
export interface Prices {
  /** Pieces in a case. */
  perCase: number;
  /** List price. */
  list: number;
  contractPercent: number;
  /** The discount from the store's contract. */
  contract: number;
  /** Price after the contractual discount. */
  discounted: number;
  welcomePercent: number;
  /** The welcome discount. */
  welcome: number;
  taxPercent: number;
  tax: number;
  showsTax: boolean;
}

export function getPrices(
  { price }: DescribedProduct,
  { country, storeId, hasUsedWelcomeDiscount }: CatalogueContext,
): Prices {
  const perCase = price?.saleUoms?.[0]?.conversionMultiplierToBase ?? 1;
  const list = times(price?.basePrice ?? 0, perCase);
  const contractPercent = -(price?.adjustments?.[0]?.rate ?? 0);
  const contract = percentOf(contractPercent, list);
  const discounted = addUp([list, -contract]);
  const welcomePercent = hasUsedWelcomeDiscount ? 0 : getDiscounts(storeId).welcomeDiscount;
  const welcome = percentOf(welcomePercent, discounted);
  const taxPercent = price?.tax?.[0]?.value ?? 0;
  return {
    perCase,
    list,
    contractPercent,
    contract,
    discounted,
    welcomePercent,
    welcome,
    taxPercent,
    tax: percentOf(taxPercent, addUp([discounted, -welcome])),
    showsTax: !showPricesWithOutTax(CountrySiteId[country]),
  };
}

/**
 * Deducts an amount from the price of a case. The welcome discount is deducted later: here it only
 * reduces the tax.
 */
function deduct(
  from: number,
  amount: number,
  percent: number,
  prices: Prices,
): DiscountedPriceRecord {
  const left = addUp([from, -amount]);
  const tax = percentOf(prices.taxPercent, addUp([left, -prices.welcome]));
  const price = prices.showsTax ? addUp([left, tax]) : left;
  return {
    price,
    discount: amount,
    tax,
    discountPercent: percent,
    unitPrice: perUnit(price, prices.perCase),
  };
}

function discount(from: number, percent: number, prices: Prices): DiscountedPriceRecord {
  return deduct(from, percentOf(percent, from), percent, prices);
}

const { Brand, Product, ProudctCombinationCondition } = PromoConditionType;

type PromotedProduct = Pick<DescribedProduct, 'id' | 'brandId'>;

/**
 * Returns the index of the first list that contains the product, or -1 if it matches no condition.
 */
function findCondition(
  conditions: readonly PromotionConditionRecord[],
  { id, brandId }: PromotedProduct,
): number {
  const tests: Record<string, (condition: PromotionConditionRecord) => boolean | undefined> = {
    [Product]: ({ products }) => products?.includes(id),
    [Brand]: (condition) => condition.id === brandId,
    [ProudctCombinationCondition]: ({ productsCombinationData }) =>
      productsCombinationData?.some((entry) => entry.id === id),
  };
  return conditions.findIndex((condition) => tests[condition.type]?.(condition));
}

export function getGiftIds({ fields }: Campaign): RecordId[] {
  return fields.flatMap(({ gift_product, giftProducts }) => giftProducts ?? gift_product ?? []);
}

/** Returns false if a gift of the promotion or a product of its combination is sold out. */
export function isActive(campaign: Campaign, catalogue: Pick<CatalogueContext, 'stock'>): boolean {
  const gifts = getGiftIds(campaign);
  const combined = campaign.conditions.flatMap((entry) => entry.productsCombinationData ?? []);
  return (
    (gifts.length === 0 || gifts.some((id) => isAvailable(catalogue, id))) &&
    combined.every(({ id }) => isAvailable(catalogue, id))
  );
}

const tiers = [
  [LayeredFieldKeys.First_Layered_Discount, LayeredFieldKeys.Buy_Qty, ''],
  [LayeredFieldKeys.Second_Layered_Discount, LayeredFieldKeys.Buy_Qty_Second, 'Second'],
  [LayeredFieldKeys.Third_Layered_Discount, LayeredFieldKeys.Buy_Qty_Third, 'Third'],
  [LayeredFieldKeys.Fourth_Layered_Discount, LayeredFieldKeys.Buy_Qty_Fourth, 'Fourth'],
] as const;

/** What the price of a product with a promotion is calculated from. */
interface PricingInput {
  fields: PromotionFieldRecord[];
  /** Index of the rule's product list that contains the product. */
  listIndex: number;
  prices: Prices;
  /** Price of the case after the fixed percent discounts. */
  from: number;
}

function getTiers({ fields, prices, from }: PricingInput): LayeredTierRecord[] {
  return tiers.map(([percentKey, quantityKey, name]) => ({
    ...discount(from, Number(readField(fields, percentKey)), prices),
    qty: Number(readField(fields, quantityKey)),
    ...(name && {
      conditionKey: `${name}_Layered_Condition`,
      conditionProduct: `${name}_Layered_Product`,
    }),
  }));
}

function getCombinedTier({ fields, listIndex, prices, from }: PricingInput): LayeredTierRecord[] {
  const quantities = String(readField(fields, LayeredFieldKeys.Buy_Quantity)).split(',');
  const percent = Number(readField(fields, LayeredFieldKeys.Percentage));
  return [{ ...discount(from, percent, prices), qty: Number(quantities[listIndex]) }];
}

type Pricing = Pick<
  NonNullable<ProductPromotionRecord['buyYGetCashDiscount']>,
  'cashPricing' | 'fixedPercentDiscount' | 'fixedPricing' | 'layeredPricing'
>;

function getFixedPricing(
  { fields, prices, from }: PricingInput,
  isOnlineFixedPromo: boolean,
): Pricing {
  const fixedPercentDiscount = Number(readField(fields, 'fixed_discount'));
  const pricing = discount(from, fixedPercentDiscount, prices);
  return { fixedPercentDiscount, fixedPricing: { ...pricing, isOnlineFixedPromo } };
}

/** The key of each type in a product's record, in the order in which discounts are applied. */
const promotionKinds: {
  key: Exclude<keyof ProductPromotionRecord, 'fixed'>;
  type: string;
  isOnline?: boolean;
  price?: (input: PricingInput) => Pricing;
}[] = [
  { key: 'buyXGetY', type: PromotionType.BUYXGETY },
  { key: 'buyXGetYFromList', type: PromotionType.BuyXGetYFromList },
  { key: 'productCombGetY', type: PromotionType.ProductCombinationDiscount },
  { key: 'productListDiscount', type: PromotionType.ProductListDiscount },
  { key: 'buyXAmountGetY', type: PromotionType.BuyXAmountGetYItem },
  {
    key: 'onlineFixedDiscount',
    type: PromotionType.FixedPercentDiscount,
    isOnline: true,
    price: (input) => getFixedPricing(input, true),
  },
  {
    key: 'fixedDiscount',
    type: PromotionType.FixedPercentDiscount,
    price: (input) => getFixedPricing(input, false),
  },
  {
    key: 'layered',
    type: PromotionType.LayeredDiscount,
    price: (input) => ({ layeredPricing: getTiers(input) }),
  },
  {
    key: 'layeredCombination',
    type: PromotionType.LayeredAndPercentageDiscount,
    price: (input) => ({ layeredPricing: getCombinedTier(input) }),
  },
  { key: 'bXgYPoints', type: PromotionType.BxGyPoints },
  {
    key: 'buyYGetCashDiscount',
    type: cashDiscount,
    price: ({ fields, from, prices }) => ({
      cashPricing: deduct(from, Number(readField(fields, 'cash_discount')), 0, prices),
    }),
  },
];

interface Offer {
  campaign: Campaign;
  entry: Omit<ProductPromotionEntry, keyof Pricing>;
}

function isOffered({ campaign }: Offer, product: PromotedProduct): boolean {
  return (
    findCondition(campaign.conditions, product) >= 0 ||
    (campaign.sentWith?.some(({ id }) => id === product.id) ?? false)
  );
}

function getPromotions(
  product: PromotedProduct,
  prices: Prices,
  offers: readonly Offer[],
): ProductPromotionRecord {
  const productOffers = offers.filter((offer) => isOffered(offer, product));
  let from = prices.discounted;
  const record: ProductPromotionRecord = {};
  for (const { key, type, isOnline = false, price } of promotionKinds) {
    const offer = productOffers.find(
      ({ campaign }) =>
        campaign.type === type &&
        (readField(campaign.fields, 'onlineDiscount') === true) === isOnline,
    );
    if (!offer) continue;
    const { fields, conditions } = offer.campaign;
    const pricing = price?.({
      fields,
      listIndex: findCondition(conditions, product),
      prices,
      from,
    });
    record[key] = { ...offer.entry, ...pricing };
    from = addUp([from, -(pricing?.fixedPricing?.discount ?? 0)]);
  }
  return record;
}

function getDepositLines(
  { price }: DescribedProduct,
  containers: readonly DescribedProduct[],
): DepositOrderLine[] {
  return (price?.depositsData ?? []).flatMap(({ depositId, ratio }) => {
    const container = containers.find(({ externalId }) => externalId === depositId);
    if (!container) return [];
    const amount = container.price?.basePrice ?? 0;
    return {
      id: container.id,
      externalId: container.externalId,
      categoryId: container.categoryId,
      isPromotional: false,
      saleUoms: { saleUomsName: 'Piece', saleUomsCode: 'EA' },
      conversionMulitplierToBase: 1,
      quantity: ratio ?? 1,
      basePrice: amount,
      subTotal: amount,
      finalPrice: amount,
      tax: 0,
      discountedPrice: 0,
      depositPrice: 0,
      isReturnItem: false,
      discounts: [],
      sugarLevy: 0,
      idAgreement: '',
      depositTypeAFH: true,
    };
  });
}

function setPrices(
  product: DescribedProduct,
  prices: Prices,
  depositsInfo: DepositOrderLine[],
): ServerPricedProduct {
  const { contract, contractPercent, discounted, list, perCase, tax, taxPercent } = prices;
  const netPrice = prices.showsTax ? addUp([discounted, tax]) : discounted;
  const contractualDiscount = { percent: contractPercent, value: contract };
  return {
    ...product,
    conversionMultiplierToBase: perCase,
    saleUomsName: 'Case',
    saleUomsCode: 'CS',
    inStock: !product.outStock,
    VAT: taxPercent,
    basePriceValue: list,
    basePriceValueExternal: list,
    listPriceValue: list,
    listPriceValueExternal: list,
    listPriceValueWithTaxValue: addUp([list, percentOf(taxPercent, list)]),
    discountedBasePriceValue: discounted,
    discountedBasePriceValueExternal: discounted,
    netPriceValue: netPrice,
    netPriceValueExternal: netPrice,
    derivedTax: tax,
    depositPrice: addUp(
      depositsInfo.map(({ quantity, finalPrice }) => times(finalPrice, quantity)),
    ),
    depositsInfo,
    contractualDiscount,
    discount: { contractualDiscount },
  };
}

/** Returns all products with their prices for one store. */
export function priceProducts(
  catalogue: CatalogueContext,
  campaigns: readonly Campaign[],
): ServerPricedProduct[] {
  const containers = describeContainers(catalogue);
  const products = describeProducts(catalogue);
  const prices = new Map(products.map((product) => [product.id, getPrices(product, catalogue)]));
  const priced = new Map(
    products.map((product) => {
      const deposits = getDepositLines(product, containers);
      return [product.id, setPrices(product, prices.get(product.id)!, deposits)];
    }),
  );
  const translate = (text: string) => translateCampaignText(catalogue.country, text);
  const offers = campaigns.map((campaign): Offer => {
    const { actions, conditions, id, startDate, endDate, externalId } = toRule(campaign, translate);
    const gifts = getGiftIds(campaign).flatMap((giftId) => {
      const gift = priced.get(giftId);
      return gift && !gift.outStock ? { ...gift, scheduleTax: 0, returnProduct: undefined } : [];
    });
    const isList = campaign.type === PromotionType.BuyXGetYFromList;
    // The app expects `true` for promotions without a gift.
    const freeProduct = isList ? gifts : (gifts[0] ?? true);
    const rule = { promoId: id, promo: actions[0], promoCondition: conditions };
    return { campaign, entry: { ...rule, freeProduct, startDate, endDate, externalId } };
  });
  const welcome = campaigns.find(({ isWelcome }) => isWelcome);
  return [...priced.values()].map((product) => {
    const rangeProduct = findRangeProduct(product.id);
    const productPrices = prices.get(product.id)!;
    const welcomeDiscount = {
      percent: productPrices.welcomePercent,
      value: productPrices.welcome,
      promoId: welcome?.id,
    };
    return {
      ...product,
      ...(rangeProduct && isReturnable(rangeProduct) && { returnProduct: product }),
      discount: {
        ...product.discount,
        ...(welcome && { welcomeDiscount }),
        promotion: getPromotions(product, productPrices, offers),
      },
    };
  });
}
