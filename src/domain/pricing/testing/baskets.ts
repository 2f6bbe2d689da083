import {
  CountrySiteId,
  LayeredFieldKeys,
  PromoConditionType,
  PromotionType,
  SplitType,
} from '#/constants';
import type { CartExtraData, CartLineRecord } from '#/types/carts';
import type { RecordId } from '#/types/common';
import type { SplitOrderDetailsRecord } from '#/types/orders';
import type { CatalogueProductRecord, TaxEntry } from '#/types/products';
import type {
  PromotionConditionRecord,
  PromotionFieldRecord,
  PromotionRuleRecord,
  YListFreeGoodsRecord,
} from '#/types/promotions';
import { type CartProductsAndSummary, getCartProductsAndSummary } from '../cart/cart-summary';
import { GetPromotionalProducts } from '../promotion-rules';
import { GetFreeProductsByCart, GetFreeProductsByProduct } from '../promotions/gifts';
import { GetOrderProduct } from '../promotions/order-product';
import { GetPointsByCart, GetPointsByProduct } from '../promotions/points';
import { isBeverage, splitOrder } from '../warehouse-split';
import type { Random } from './random';

// Creates baskets from a few plain values, and calculates what the store pays for them.

export interface SampleProduct {
  price: number;
  perCase: number;
  /** The store's own discount in percent. */
  discount: number;
  tax: number;
  eco: number;
  sugar: number;
  deposit: number;
  brand: number;
  isBeverage: boolean;
  isSoldOut: boolean;
}

export interface SampleLine extends SampleProduct {
  quantity: number;
}

export const promotionKinds = [
  'gift',
  'brandGift',
  'listGift',
  'combination',
  'amountGift',
  'cartGift',
  'pick',
  'layered',
  'layeredCombination',
  'fixed',
  'onlineFixed',
  'points',
  'brandPoints',
  'cash',
] as const;

export interface SamplePromotion {
  kind: (typeof promotionKinds)[number];
  threshold: number;
  percent: number;
  /** Index of the first product that the promotion applies to. */
  first: number;
  count: number;
  brand: number;
}

export interface SampleBasket {
  /** Index in `sites`. */
  site: number;
  /** Index in `splits`. */
  split: number;
  /** Decimals of totals. */
  places: number;
  isTotalByLines: boolean;
  isOrderUnitPrice: boolean;
  isProductBff: boolean;
  welcomeDiscount: number;
  voucher: number;
  lines: SampleLine[];
  /** Products that aren't in the cart. */
  others: SampleProduct[];
  returns: SampleLine[];
  /** Empty containers that the store returns. */
  containers: { price: number; quantity: number }[];
  promotions: SamplePromotion[];
}

export const sites: readonly number[] = Object.values(CountrySiteId);

const splits = [
  null,
  { type: SplitType.INTERNAL, split: 'N' },
  { type: SplitType.EXTERNAL, split: 'N' },
  { type: SplitType.INTERNAL_EXTERNAL, split: 'Y', hasMoreThanBeverage: 2 },
  { type: SplitType.EXTERNAL_INTERNAL, split: 'N', hasMoreThanBeverage: 4 },
];

/**
 * The gifts of all promotions, a snack and a beverage. The catalogue contains them in addition to
 * the products of the lines.
 */
const giftIds = ['gift-1', 'gift-2'];

const { Brand, Product, ProudctCombinationCondition } = PromoConditionType;

function at(fieldsByIndex: Record<number, PromotionFieldRecord>): PromotionFieldRecord[] {
  return Array.from({ length: 7 }, (_, position) => fieldsByIndex[position] ?? {});
}

function createRule(
  { kind, threshold, percent, brand, first, count }: SamplePromotion,
  id: string,
  ids: readonly RecordId[],
): PromotionRuleRecord {
  const products = ids.slice(first, first + count);
  const [gift = '', otherGift = ''] = percent % 2 === 0 ? giftIds : giftIds.toReversed();
  const byProducts = [{ type: Product, products }];
  const byBrand = [{ type: Brand, id: brand }];
  const buy = { 0: { buy_qty: threshold }, 1: { reward_qty: 1 } };
  const rule = (
    type: string,
    fields: PromotionFieldRecord[],
    conditions: PromotionConditionRecord[] = byProducts,
  ): PromotionRuleRecord => ({ id, actions: [{ type, fields }], conditions });
  const keys = LayeredFieldKeys;
  const kinds: Record<SamplePromotion['kind'], () => PromotionRuleRecord> = {
    gift: () => rule(PromotionType.BUYXGETY, at({ ...buy, 3: { gift_product: gift } })),
    brandGift: () =>
      rule(PromotionType.BUYXGETY, at({ ...buy, 3: { gift_product: gift } }), byBrand),
    listGift: () =>
      rule(PromotionType.ProductListDiscount, at({ ...buy, 2: { gift_product: gift } })),
    combination: () =>
      rule(
        PromotionType.ProductCombinationDiscount,
        at({ 0: { reward_qty: 1 }, 2: { gift_product: gift } }),
        [
          {
            type: ProudctCombinationCondition,
            productsCombinationData: products.map((product) => ({
              id: product,
              quantity: threshold,
            })),
          },
        ],
      ),
    amountGift: () =>
      rule(
        PromotionType.BuyXAmountGetYItem,
        at({
          0: { purchaseAmount: threshold * 5 },
          1: { reward_qty: 1 },
          5: { gift_product: gift },
        }),
        byBrand,
      ),
    cartGift: () =>
      rule(
        PromotionType.BuyXAmountGetYItem,
        at({
          0: { purchaseAmount: threshold * 10 },
          1: { reward_qty: 2 },
          5: { gift_product: otherGift },
          6: { withOutCondition: true },
        }),
        [],
      ),
    pick: () => rule(PromotionType.BuyXGetYFromList, at({ ...buy, 5: { giftProducts: giftIds } })),
    layered: () =>
      rule(PromotionType.LayeredDiscount, [
        { [keys.First_Layered_Discount]: percent, [keys.Buy_Qty]: threshold },
        { [keys.Second_Layered_Discount]: percent * 2, [keys.Buy_Qty_Second]: threshold * 2 },
      ]),
    layeredCombination: () =>
      rule(PromotionType.LayeredAndPercentageDiscount, [
        { [keys.Buy_Quantity]: String(threshold), [keys.Percentage]: percent },
      ]),
    fixed: () =>
      rule(
        PromotionType.FixedPercentDiscount,
        at({ 0: { buy_qty: threshold }, 1: { fixed_discount: percent } }),
      ),
    onlineFixed: () =>
      rule(
        PromotionType.FixedPercentDiscount,
        at({
          0: { buy_qty: threshold },
          1: { fixed_discount: percent },
          6: { onlineDiscount: true },
        }),
      ),
    points: () =>
      rule(PromotionType.BxGyPoints, at({ 0: { buy_qty: threshold }, 1: { point: 10 } })),
    brandPoints: () =>
      rule(PromotionType.BxGyPoints, at({ 0: { buy_qty: threshold }, 1: { point: 10 } }), byBrand),
    cash: () => rule('BUYYGETCASH', at({ 0: { buy_qty: threshold } })),
  };
  return kinds[kind]();
}

const mainTaxes: Readonly<Record<number, string>> = {
  [CountrySiteId.NewZealand]: 'Output Tax',
  [CountrySiteId.Chile]: 'ZI07',
};

function createTaxes({ tax, eco, sugar }: SampleProduct, siteId: number): TaxEntry[] {
  const isMexican = siteId === CountrySiteId.Mexico;
  return [
    { type: mainTaxes[siteId] ?? 'VAT', valueType: '%', value: tax },
    { type: isMexican ? 'IEPS' : 'Eco Tax', valueType: '%', value: eco },
    { type: 'Sugar Tax', valueType: 'Flat', value: sugar },
  ];
}

function createProduct(id: RecordId, sample: SampleProduct, siteId: number) {
  const { brand, deposit, discount, isSoldOut, perCase, price } = sample;
  const product: CatalogueProductRecord = {
    id,
    externalId: `x-${id}`,
    brandId: brand,
    categoryType: sample.isBeverage ? 'BEVERAGES' : 'SNACKS',
    outStock: isSoldOut,
    price: {
      basePrice: price,
      saleUoms: [{ name: 'Case', code: 'CS', conversionMultiplierToBase: perCase }],
      adjustments: [{ id: 1, type: 'ZD01', unit: '%', rate: -discount }],
      tax: createTaxes(sample, siteId),
      depositsData: deposit > 0 ? [{ depositId: 'crate', ratio: deposit }] : [],
    },
  };
  return product;
}

const crate: CatalogueProductRecord = {
  id: 'crate',
  externalId: 'crate',
  price: { basePrice: 0.35 },
};

const plainGift: SampleProduct = {
  price: 1.25,
  perCase: 6,
  discount: 5,
  tax: 10,
  eco: 1,
  sugar: 0.02,
  deposit: 0,
  brand: 0,
  isBeverage: false,
  isSoldOut: false,
};

/**
 * The product service sends these promotions and codes with its products; they aren't among the
 * rules.
 */
function addServicePromotions(
  product: CatalogueProductRecord,
  basket: SampleBasket,
  rules: readonly PromotionRuleRecord[],
): CatalogueProductRecord {
  const position = basket.promotions.findIndex(({ kind }) => kind === 'cash');
  const rule = rules[position];
  const { discount } = product;
  const promotion = Object.assign({}, discount?.promotion);
  if (rule) {
    promotion.buyYGetCashDiscount = {
      promoId: rule.id,
      promo: rule.actions?.[0],
      cashPricing: { discount: 0.17 },
    };
  }
  const promotionalDiscounts = [
    { discountTypeCode: 'ZD44', percent: basket.lines.length },
    { discountTypeCode: 'ZD34', percent: basket.containers.length * 3 },
  ];
  return Object.assign(product, {
    discount: Object.assign({}, discount, { promotion, promotionalDiscounts }),
  });
}

export interface BuiltBasket {
  extraData: CartExtraData;
  lines: CartLineRecord[];
  returns: CartLineRecord[];
  containers: CartLineRecord[];
}

/** `receive` can change the data that the services send before the app uses it. */
export function buildBasket(
  basket: SampleBasket,
  receive: <T>(list: T[]) => T[] = (list) => list,
): BuiltBasket {
  const { isOrderUnitPrice, welcomeDiscount, isProductBff } = basket;
  const siteId = sites[basket.site]!;
  const samples = [...basket.lines, ...basket.others];
  const ids = samples.map((_, index) => index + 1);
  const catalogue = receive([
    ...samples.map((sample, index) => createProduct(index + 1, sample, siteId)),
    ...giftIds.map((id, index) =>
      createProduct(id, { ...plainGift, isBeverage: index === 1 }, siteId),
    ),
  ]);
  const promotions = receive(
    basket.promotions.map((promotion, index) => createRule(promotion, `rule-${index}`, ids)),
  );
  const { promotionalProducts } = GetPromotionalProducts({ promotions }, catalogue);
  const build = (product: CatalogueProductRecord) =>
    GetOrderProduct(
      product,
      'en',
      promotionalProducts,
      String,
      false,
      welcomeDiscount,
      siteId,
      isOrderUnitPrice,
      true,
      false,
      undefined,
      [crate],
    );
  const products = receive(
    catalogue.map((product) => addServicePromotions(build(product), basket, promotions)),
  );
  const lines = basket.lines.map(({ quantity }, index) => ({
    id: index + 1,
    item: products[index],
    quantity,
  }));
  const voucher: CartLineRecord = {
    id: 'voucher_1',
    quantity: 1,
    item: {
      id: 'voucher_1',
      isRewardProduct: true,
      rewardType: 'Discount',
      rewardStatus: 'Redeemed',
      rewardDiscountAmount: basket.voucher,
    },
  };
  return {
    lines: basket.voucher > 0 ? [...lines, voucher] : lines,
    returns: basket.returns.map((line, index) => {
      const id = `return-${index}`;
      const product = build(createProduct(id, line, siteId));
      // Only the product service includes the deposit in the price of a return.
      const item = isProductBff ? product : product.returnProduct;
      return { id, quantity: line.quantity, item };
    }),
    containers: basket.containers.map(({ price, quantity }, index) => {
      const id = `rack-${index}`;
      return { id, quantity, item: { id, basePriceValue: price } };
    }),
    extraData: {
      siteId,
      products,
      promotionRules: { promotions },
      splitRule: splits[basket.split] ?? null,
      welcomeDiscount: { percent: welcomeDiscount, promoId: null },
      isProductBff,
      featureFlags: {
        totalPriceDecimalPlaces: basket.places,
        excludeConversionMultiplier: isOrderUnitPrice,
        cartTotalByDerivedNetPrice: basket.isTotalByLines,
      },
    },
  };
}

export interface EvaluatedCart extends CartProductsAndSummary {
  splitOrderDetails: SplitOrderDetailsRecord;
}

/** Evaluates the cart as after the change of a line: gifts and points, the split, and prices. */
export function evaluateCart(
  { lines, returns, containers, extraData }: BuiltBasket,
  selectedFreeProducts: YListFreeGoodsRecord[] = [],
): EvaluatedCart {
  const rules = extraData.promotionRules?.promotions;
  const evaluated: CartLineRecord[] = lines.map((line) => {
    const promotion = line.item?.discount?.promotion;
    return Object.assign({}, line, {
      gift: GetFreeProductsByProduct(line.quantity, promotion),
      freeReward: GetPointsByProduct(line.quantity, promotion),
    });
  });
  const freeProducts = GetFreeProductsByCart(evaluated, rules, extraData.products);
  const freeRewards = GetPointsByCart(evaluated, rules);
  const gifts = [...freeProducts, ...evaluated.flatMap(({ gift }) => gift ?? [])];
  const freeBeverages = gifts
    .filter(({ product }) => isBeverage(product.categoryType))
    .reduce((count, { freeProductQty }) => count + freeProductQty, 0);
  const splitOrderDetails = splitOrder(evaluated, extraData.splitRule, freeBeverages);
  const cart = getCartProductsAndSummary({
    current: {
      productsData: evaluated,
      returnCartItems: returns,
      depositData: containers,
      splitOrderDetails,
      freeProducts,
      freeRewards,
      selectedFreeProducts,
    },
    extraData,
  });
  return { ...cart, splitOrderDetails };
}

export function createLine(random: Random): SampleLine {
  const rarely = (value: number) => (random.chance(0.3) ? value : 0);
  return {
    price: random.int(1, 9999) / 100,
    perCase: random.pick([1, 6, 7, 12]),
    discount: rarely(random.int(1, 300) / 10),
    tax: random.pick([0, 5, 7.5, 16, 21]),
    eco: rarely(1.5),
    sugar: rarely(random.int(1, 9) / 100),
    deposit: rarely(random.int(1, 2)),
    brand: random.int(1, 2),
    isBeverage: random.chance(0.4),
    isSoldOut: random.chance(0.1),
    quantity: random.int(1, random.pick([3, 12, 400])),
  };
}

export function createBasket(random: Random): SampleBasket {
  return {
    site: random.int(0, sites.length - 1),
    split: random.int(0, splits.length - 1),
    places: random.pick([2, 2, 0]),
    isTotalByLines: random.chance(0.2),
    isOrderUnitPrice: random.chance(0.2),
    isProductBff: random.chance(0.5),
    welcomeDiscount: random.chance(0.3) ? random.int(1, 15) : 0,
    voucher: random.chance(0.1) ? random.int(1, 9) : 0,
    lines: random.list(0, 6, () => createLine(random)),
    others: [],
    returns: random.chance(0.2) ? random.list(1, 2, () => createLine(random)) : [],
    containers: random.chance(0.2)
      ? random.list(1, 2, () => ({ price: random.int(1, 999) / 100, quantity: random.int(1, 9) }))
      : [],
    promotions: random.list(0, 6, () => ({
      kind: random.pick(promotionKinds),
      threshold: random.int(1, 6),
      percent: random.int(1, 45),
      first: random.int(0, 2),
      count: random.int(1, 4),
      brand: random.int(1, 2),
    })),
  };
}
