import { LayeredFieldKeys, PromoConditionType, PromotionType } from '../../src/constants';
import type { LocalisedText } from '../../src/types/common';
import type {
  PromotionConditionRecord,
  PromotionFieldRecord,
  PromotionRuleRecord,
} from '../../src/types/promotions';
import type { BannerLayout } from '../art/banners';
import { type BrandKey, getBrandId } from './brands';
import { categories } from './categories';
import { getExternalId, getRangeProduct, type RangeProduct, rangeProducts } from './range';

/** A promotion with the banner that advertises it. */
export interface Campaign {
  id: number;
  type: string;
  fields: PromotionFieldRecord[];
  conditions: PromotionConditionRecord[];
  /**
   * Products that a promotion of the whole cart is sent with. The service has no other place for it
   * than the record of a product.
   */
  sentWith?: RangeProduct[];
  /** Days until it ends. */
  daysLeft: number;
  title: string;
  excerpt: string;
  text: string;
  /** Colours of the campaign's card. The default is dark text on white. */
  colours?: { background: string; text: string };
  banner: { layout: BannerLayout; label: string; products: RangeProduct[]; background: string };
  /** True if only new stores get the campaign. */
  isWelcome?: boolean;
}

const { Brand, Product, ProudctCombinationCondition } = PromoConditionType;
const keys = LayeredFieldKeys;

/**
 * Creates the seven fields of a rule. The app finds most of their values by their position, which
 * depends on the type of the promotion.
 */
function atPositions(fields: Record<number, PromotionFieldRecord>): PromotionFieldRecord[] {
  return Array.from({ length: 7 }, (_, position) => fields[position] ?? {});
}

const selectProducts = (brand: BrandKey, size: string) =>
  rangeProducts.filter((product) => product.brand === brand && product.size === size);
const isOneOf = (list: readonly RangeProduct[]): PromotionConditionRecord => ({
  type: Product,
  products: list.map(({ id }) => id),
});
const isOfBrand = (brand: BrandKey): PromotionConditionRecord => ({
  type: Brand,
  id: getBrandId(brand),
});

const crunela = selectProducts('crunela', '150 g x 12');
const quorna = selectProducts('quorna', '200 g x 12');
const pomela = selectProducts('pomela', '1 L x 12');
const voltari = [
  ...selectProducts('voltari', '250 ml x 24'),
  ...selectProducts('voltari', '500 ml x 12'),
];
const pacera = [
  ...selectProducts('pacera', '750 ml x 12'),
  ...selectProducts('pacera', '1 L x 12'),
];
const ridgeway = selectProducts('ridgeway', '150 g x 12');
const kiwanga = selectProducts('kiwanga', '250 ml x 24');
const chalo = selectProducts('chalo', '500 ml x 12');
const dulvera = selectProducts('dulvera', '200 g x 12');
const mavola = selectProducts('mavola', '100 g x 16');

const crunelaGift = getRangeProduct('Crunela Barbecue, 90 g x 12');
const solaraGift = getRangeProduct('Solara Lemon, 330 ml x 10');
const cola = getRangeProduct('Brelta Cola, 1.5 L x 6');
const nachos = getRangeProduct('Tortano Nacho Cheese Corn Chips, 150 g x 12');
const nachoGift = getRangeProduct('Tortano Chilli & Lime Corn Chips, 45 g x 18');
const nutGift = getRangeProduct('Nutmere Mixed Nuts, 40 g x 20');
const waterGift = getRangeProduct('Aorani Still Water, 600 ml x 24');
const quornaGift = getRangeProduct('Quorna Ginger Oat Biscuits, 40 g x 24');
const chocolateGifts = [
  getRangeProduct('Mavola Milk Chocolate, 45 g x 36'),
  getRangeProduct('Mavola Mint Chocolate, 45 g x 36'),
  getRangeProduct('Mavola Caramel Chocolate, 45 g x 36'),
];
const glacier = getRangeProduct('Pacera Blue Glacier, 750 ml x 12');

/** A type of promotion that is only known to the service that sends products with their prices. */
export const cashDiscount = 'BuyYGetCashDiscount';

const stackaro = selectProducts('stackaro', '160 g x 14');
const haverly = selectProducts('haverly', '200 g x 12');
const drinkGifts = [
  getRangeProduct('Brelta Cola, 330 ml x 10'),
  getRangeProduct('Solara Orange, 330 ml x 10'),
  getRangeProduct('Old Pier Pink Lemonade, 330 ml x 10'),
];

/**
 * One promotion of every type that the app supports, each for different products, the most
 * attractive one first.
 */
export const campaigns: readonly Campaign[] = [
  {
    id: 5001,
    type: PromotionType.BUYXGETY,
    fields: atPositions({
      0: { buy_qty: 5 },
      1: { reward_qty: 1 },
      3: { gift_product: crunelaGift.id },
      4: { max_allowed_items: 3 },
    }),
    conditions: [isOneOf(crunela)],
    daysLeft: 24,
    title: '5 + 1 free',
    excerpt: 'Crunela 150 g',
    colours: { background: '#fff1cf', text: '#4a2c00' },
    text: 'Order 5 cases of one Crunela 150 g flavour and get a case of Barbecue 90 g free.',
    banner: {
      layout: 'gift',
      label: '5 + 1',
      products: [...crunela.slice(0, 2), crunelaGift],
      background: '#f0a81c',
    },
  },
  {
    id: 5002,
    type: PromotionType.LayeredDiscount,
    fields: [
      { [keys.First_Layered_Discount]: 5, [keys.Buy_Qty]: 4 },
      { [keys.Second_Layered_Discount]: 8, [keys.Buy_Qty_Second]: 8 },
      { [keys.Third_Layered_Discount]: 12, [keys.Buy_Qty_Third]: 16 },
      {
        [keys.Fourth_Layered_Discount]: 15,
        [keys.Buy_Qty_Fourth]: 24,
        [keys.Fourth_Layered_Condition]: 4,
        [keys.Fourth_Layered_Product]: getExternalId(glacier.id),
      },
    ],
    conditions: [isOneOf(pacera)],
    daysLeft: 31,
    title: 'Up to 15% off',
    excerpt: 'Pacera sports drinks',
    text: 'The more you order the more you save: 5% from 4 cases, 8% from 8, 12% from 16. From 24 cases with 4 of Blue Glacier 750 ml it is 15%.',
    banner: {
      layout: 'percent',
      label: '15%',
      products: [glacier, ...pacera.slice(0, 2)],
      background: '#0f5fae',
    },
  },
  {
    id: 5003,
    type: PromotionType.ProductCombinationDiscount,
    fields: atPositions({
      0: { reward_qty: 1 },
      2: { gift_product: nachoGift.id },
      3: { max_allowed_items: 4 },
    }),
    conditions: [
      {
        type: ProudctCombinationCondition,
        productsCombinationData: [
          { id: cola.id, quantity: 2 },
          { id: nachos.id, quantity: 2 },
        ],
      },
    ],
    daysLeft: 17,
    title: 'Free chips for movie night',
    excerpt: 'Brelta Cola & Tortano',
    text: 'Order 2 cases of Brelta Cola 1.5 L with 2 cases of Tortano Nacho Cheese 150 g and get a case of Chilli & Lime 45 g free.',
    banner: {
      layout: 'pair',
      label: '+',
      products: [cola, nachos, nachoGift],
      background: '#b3261e',
    },
  },
  {
    id: 5004,
    type: PromotionType.BxGyPoints,
    // `maxAllowPoint` is how often the points are given.
    fields: atPositions({ 0: { buy_qty: 3 }, 1: { point: 60 }, 4: { maxAllowPoint: 5 } }),
    conditions: [isOneOf(chalo)],
    daysLeft: 12,
    title: '60 extra points',
    excerpt: 'Chalo iced tea',
    text: 'Earn 60 points for every 3 cases of one Chalo 500 ml flavour, up to 300 points.',
    banner: { layout: 'points', label: '+60', products: chalo.slice(0, 3), background: '#6b3fa0' },
  },
  {
    id: 5005,
    type: PromotionType.FixedPercentDiscount,
    fields: atPositions({ 0: { buy_qty: 3 }, 1: { fixed_discount: 10 } }),
    conditions: [isOneOf(pomela)],
    daysLeft: 20,
    title: '10% off',
    excerpt: 'Pomela juices 1 L',
    text: 'Order 3 cases or more of one Pomela 1 L juice and save 10%.',
    banner: {
      layout: 'percent',
      label: '10%',
      products: pomela.slice(0, 3),
      background: '#2f8a46',
    },
  },
  {
    id: 5006,
    type: PromotionType.FixedPercentDiscount,
    fields: atPositions({
      0: { buy_qty: 1 },
      1: { fixed_discount: 5 },
      6: { onlineDiscount: true },
    }),
    conditions: [isOneOf(voltari)],
    daysLeft: 45,
    title: '5% off in the app',
    excerpt: 'Voltari energy',
    text: 'Save 5% on every case of Voltari that you order in the app.',
    banner: {
      layout: 'percent',
      label: '5%',
      products: voltari.slice(0, 3),
      background: '#23282f',
    },
  },
  {
    id: 5007,
    type: PromotionType.BuyXGetYFromList,
    fields: atPositions({
      0: { buy_qty: 4 },
      1: { reward_qty: 1 },
      2: { max_allowed_items: 5 },
      5: { giftProducts: chocolateGifts.map(({ id }) => id) },
    }),
    conditions: [isOneOf(mavola)],
    daysLeft: 28,
    title: 'Choose your free chocolate',
    excerpt: 'Mavola chocolate 100 g',
    colours: { background: '#3b2a6b', text: '#ffffff' },
    text: 'For every 4 cases of Mavola 100 g you choose a case of bars: Milk, Mint or Caramel.',
    banner: {
      layout: 'gift',
      label: '4 + 1',
      products: [...mavola.slice(0, 2), ...chocolateGifts.slice(0, 1)],
      background: '#3b2a6b',
    },
  },
  {
    id: 5008,
    type: PromotionType.ProductListDiscount,
    fields: atPositions({
      0: { buy_qty: 6 },
      1: { reward_qty: 1 },
      2: { gift_product: quornaGift.id },
      3: { max_allowed_items: 3 },
    }),
    conditions: [isOneOf(quorna)],
    daysLeft: 22,
    title: 'Mix 6, get 1 free',
    excerpt: 'Quorna biscuits 200 g',
    text: 'Mix 6 cases of Quorna biscuits 200 g as you like and get a case of Ginger twin packs free.',
    banner: {
      layout: 'gift',
      label: '6 + 1',
      products: [...quorna.slice(0, 2), quornaGift],
      background: '#00703c',
    },
  },
  {
    id: 5009,
    type: PromotionType.BUYXGETY,
    fields: atPositions({
      0: { buy_qty: 10 },
      1: { reward_qty: 1 },
      3: { gift_product: solaraGift.id },
      4: { max_allowed_items: 5 },
    }),
    conditions: [isOfBrand('solara')],
    daysLeft: 35,
    title: '10 + 1 free',
    excerpt: 'All of Solara',
    text: 'Mix 10 cases of Solara in any flavour and size and get a case of Lemon cans free.',
    banner: {
      layout: 'gift',
      label: '10 + 1',
      products: [
        getRangeProduct('Solara Orange, 1.5 L x 6'),
        getRangeProduct('Solara Raspberry, 1.5 L x 6'),
        solaraGift,
      ],
      background: '#f7941d',
    },
  },
  {
    id: 5010,
    type: PromotionType.LayeredAndPercentageDiscount,
    fields: [{ [keys.Buy_Quantity]: '2,2', [keys.Percentage]: 7 }],
    conditions: [isOneOf(ridgeway), isOneOf(kiwanga)],
    daysLeft: 15,
    title: '7% off together',
    excerpt: 'Ridgeway & Kiwanga',
    text: 'Order 2 cases of Ridgeway 150 g with 2 cases of Kiwanga 250 ml cans and save 7% on both.',
    banner: {
      layout: 'pair',
      label: '7%',
      products: [...ridgeway.slice(0, 1), ...kiwanga.slice(0, 1)],
      background: '#2c3a45',
    },
  },
  {
    id: 5011,
    type: PromotionType.BuyXAmountGetYItem,
    fields: atPositions({
      0: { purchaseAmount: 400 },
      1: { reward_qty: 1 },
      2: { max_allowed_items: 2 },
      5: { gift_product: nutGift.id },
    }),
    conditions: [isOfBrand('nutmere')],
    daysLeft: 26,
    title: 'Free nuts with $400',
    excerpt: 'Nutmere nuts',
    text: 'Order Nutmere for $400 and get a case of Mixed Nuts 40 g free.',
    banner: {
      layout: 'gift',
      label: '$400',
      products: [
        getRangeProduct('Nutmere Roasted Cashews, 150 g x 12'),
        getRangeProduct('Nutmere Smoked Almonds, 150 g x 12'),
        nutGift,
      ],
      background: '#7a4a22',
    },
  },
  {
    id: 5012,
    type: PromotionType.BuyXAmountGetYItem,
    fields: atPositions({
      0: { purchaseAmount: 1500 },
      1: { reward_qty: 1 },
      2: { max_allowed_items: 2 },
      5: { gift_product: waterGift.id },
      6: { withOutCondition: true },
    }),
    conditions: [],
    sentWith: selectProducts('aorani', '600 ml x 24'),
    daysLeft: 40,
    title: 'Water on us',
    excerpt: 'Orders from $1,500',
    text: 'Order anything for $1,500 and we add a case of Aorani Still Water 600 ml.',
    banner: {
      layout: 'gift',
      label: '$1,500',
      products: [cola, getRangeProduct('Crunela Ready Salted, 150 g x 12'), waterGift],
      background: '#2b83c6',
    },
  },
  {
    id: 5013,
    type: PromotionType.BxGyPoints,
    fields: atPositions({
      0: { buy_qty: 5 },
      1: { point: 100 },
      4: { maxAllowPoint: 3 },
      5: { multi_list: true },
    }),
    conditions: [isOneOf(dulvera)],
    daysLeft: 18,
    title: '100 extra points',
    excerpt: 'Dulvera cookies 200 g',
    text: 'Mix 5 cases of Dulvera 200 g as you like and earn 100 points, up to 300 points.',
    banner: {
      layout: 'points',
      label: '+100',
      products: dulvera.slice(0, 3),
      background: '#5b2a86',
    },
  },
  {
    id: 5014,
    type: PromotionType.BxGyPoints,
    fields: atPositions({ 0: { buy_qty: 4 }, 1: { point: 50 } }),
    conditions: [isOfBrand('poppel')],
    daysLeft: 33,
    title: '50 extra points',
    excerpt: 'All of Poppel',
    text: 'Earn 50 points for every 4 cases of Poppel popcorn, whichever you choose.',
    banner: {
      layout: 'points',
      label: '+50',
      products: selectProducts('poppel', '90 g x 12').slice(0, 3),
      background: '#e7417a',
    },
  },
  {
    id: 5016,
    type: PromotionType.BuyXGetYFromList,
    fields: atPositions({
      0: { buy_qty: 6 },
      1: { reward_qty: 1 },
      2: { max_allowed_items: 3 },
      5: { giftProducts: drinkGifts.map(({ id }) => id) },
    }),
    conditions: [isOneOf(stackaro)],
    daysLeft: 21,
    title: 'A free drink with your chips',
    excerpt: 'Stackaro tubes',
    text: 'For every 6 cases of Stackaro you choose a case of cans: Cola, Orange or Pink Lemonade.',
    colours: { background: '#d9f3f1', text: '#0b3f3d' },
    banner: {
      layout: 'gift',
      label: '6 + 1',
      products: [...stackaro.slice(0, 2), ...drinkGifts.slice(0, 1)],
      background: '#0f8a86',
    },
  },
  {
    id: 5017,
    type: cashDiscount,
    fields: atPositions({ 0: { buy_qty: 5 }, 1: { cash_discount: 2 } }),
    conditions: [isOneOf(haverly)],
    daysLeft: 14,
    title: '$2 off each case',
    excerpt: 'Haverly crackers 200 g',
    text: 'Mix 5 cases of Haverly crackers 200 g as you like and save $2 on each of them.',
    banner: {
      layout: 'percent',
      label: '$2',
      products: haverly.slice(0, 3),
      background: '#1e4a7a',
    },
  },
  {
    id: 5015,
    type: PromotionType.WelcomeDiscount,
    fields: atPositions({ 0: { percentageDiscount: 5 } }),
    conditions: [],
    daysLeft: 60,
    title: 'Welcome to Trevalo',
    excerpt: '5% off everything',
    text: 'As a new store you save 5% on your first order.',
    banner: {
      layout: 'percent',
      label: '5%',
      products: [cola, getRangeProduct('Crunela Ready Salted, 150 g x 12'), pomela[0]!],
      background: '#005cbc',
    },
    isWelcome: true,
  },
];

/** Returns a value of a rule's fields, whatever its position. */
export function readField(fields: readonly PromotionFieldRecord[], key: string): unknown {
  return fields.find((field) => field[key])?.[key];
}

/**
 * Returns the delivery route of a campaign's products, or undefined if they come on both routes.
 */
export function getRouteTypeId({ banner }: Campaign): string | undefined {
  const routes = banner.products.map(({ subCategory }) => categories[subCategory.category].id);
  return routes.every((route) => route === routes[0]) ? routes[0] : undefined;
}

const day = 24 * 60 * 60 * 1000;
const daysRun = 14;

/** The dates of a campaign count from today, so that the demo never runs out of them. */
export function getDates({ daysLeft }: Campaign): { startDate: string; endDate: string } {
  const inDays = (days: number) => new Date(Date.now() + days * day).toISOString();
  return { startDate: inDays(-daysRun), endDate: inDays(daysLeft) };
}

export function toRule(
  campaign: Campaign,
  translate: (text: string) => LocalisedText,
): PromotionRuleRecord {
  const { id, type, fields, conditions, text, title } = campaign;
  return {
    id,
    externalId: `promotion-${id}`,
    ...getDates(campaign),
    actions: [{ type, fields, message: translate(text), title: translate(title) }],
    conditions,
  };
}
