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
import { type Good, getExternalId, getGood, goods } from './goods';

/** A promotion with the banner that advertises it. */
export interface Campaign {
  id: number;
  type: string;
  fields: PromotionFieldRecord[];
  conditions: PromotionConditionRecord[];
  /** Products whose records carry a promotion of the whole cart. */
  carriers?: Good[];
  /** Days that it still runs. */
  daysLeft: number;
  title: string;
  excerpt: string;
  text: string;
  /** Colours of the campaign's card. The default is dark text on white. */
  colours?: { ground: string; text: string };
  banner: { layout: BannerLayout; sign: string; goods: Good[]; ground: string };
  /** True if only new stores get the campaign. */
  isWelcome?: boolean;
}

const { Brand, Product, ProudctCombinationCondition } = PromoConditionType;
const keys = LayeredFieldKeys;

/** Most types identify their values by position in a list of seven. */
function at(places: Record<number, PromotionFieldRecord>): PromotionFieldRecord[] {
  return Array.from({ length: 7 }, (_, place) => places[place] ?? {});
}

const select = (brand: BrandKey, size: string) =>
  goods.filter((good) => good.brand === brand && good.size === size);
const ofProducts = (list: readonly Good[]): PromotionConditionRecord => ({
  type: Product,
  products: list.map(({ id }) => id),
});
const ofBrand = (brand: BrandKey): PromotionConditionRecord => ({
  type: Brand,
  id: getBrandId(brand),
});

const crunela = select('crunela', '150 g x 12');
const quorna = select('quorna', '200 g x 12');
const pomela = select('pomela', '1 L x 12');
const voltari = [...select('voltari', '250 ml x 24'), ...select('voltari', '500 ml x 12')];
const pacera = [...select('pacera', '750 ml x 12'), ...select('pacera', '1 L x 12')];
const ridgeway = select('ridgeway', '150 g x 12');
const kiwanga = select('kiwanga', '250 ml x 24');
const chalo = select('chalo', '500 ml x 12');
const dulvera = select('dulvera', '200 g x 12');
const mavola = select('mavola', '100 g x 16');

const crunelaGift = getGood('Crunela Barbecue, 90 g x 12');
const solaraGift = getGood('Solara Lemon, 330 ml x 10');
const cola = getGood('Brelta Cola, 1.5 L x 6');
const nachos = getGood('Tortano Nacho Cheese Corn Chips, 150 g x 12');
const nachoGift = getGood('Tortano Chilli & Lime Corn Chips, 45 g x 18');
const nutGift = getGood('Nutmere Mixed Nuts, 40 g x 20');
const waterGift = getGood('Aorani Still Water, 600 ml x 24');
const quornaGift = getGood('Quorna Ginger Oat Biscuits, 40 g x 24');
const chocolateGifts = [
  getGood('Mavola Milk Chocolate, 45 g x 36'),
  getGood('Mavola Mint Chocolate, 45 g x 36'),
  getGood('Mavola Caramel Chocolate, 45 g x 36'),
];
const glacier = getGood('Pacera Blue Glacier, 750 ml x 12');

/** A type of promotion that is only known to the service that sends products with their prices. */
export const cashDiscount = 'BuyYGetCashDiscount';

const stackaro = select('stackaro', '160 g x 14');
const haverly = select('haverly', '200 g x 12');
const drinkGifts = [
  getGood('Brelta Cola, 330 ml x 10'),
  getGood('Solara Orange, 330 ml x 10'),
  getGood('Old Pier Pink Lemonade, 330 ml x 10'),
];

/**
 * One promotion of every type that the app supports, each for different products, the most
 * attractive one first.
 */
export const campaigns: readonly Campaign[] = [
  {
    id: 5001,
    type: PromotionType.BUYXGETY,
    fields: at({
      0: { buy_qty: 5 },
      1: { reward_qty: 1 },
      3: { gift_product: crunelaGift.id },
      4: { max_allowed_items: 3 },
    }),
    conditions: [ofProducts(crunela)],
    daysLeft: 24,
    title: '5 + 1 free',
    excerpt: 'Crunela 150 g',
    colours: { ground: '#fff1cf', text: '#4a2c00' },
    text: 'Order 5 cases of one Crunela 150 g flavour and get a case of Barbecue 90 g free.',
    banner: {
      layout: 'gift',
      sign: '5 + 1',
      goods: [...crunela.slice(0, 2), crunelaGift],
      ground: '#f0a81c',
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
    conditions: [ofProducts(pacera)],
    daysLeft: 31,
    title: 'Up to 15% off',
    excerpt: 'Pacera sports drinks',
    text: 'The more you order the more you save: 5% from 4 cases, 8% from 8, 12% from 16. From 24 cases with 4 of Blue Glacier 750 ml it is 15%.',
    banner: {
      layout: 'percent',
      sign: '15%',
      goods: [glacier, ...pacera.slice(0, 2)],
      ground: '#0f5fae',
    },
  },
  {
    id: 5003,
    type: PromotionType.ProductCombinationDiscount,
    fields: at({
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
    banner: { layout: 'pair', sign: '+', goods: [cola, nachos, nachoGift], ground: '#b3261e' },
  },
  {
    id: 5004,
    type: PromotionType.BxGyPoints,
    fields: at({ 0: { buy_qty: 3 }, 1: { point: 60 }, 4: { maxAllowPoint: 5 } }),
    conditions: [ofProducts(chalo)],
    daysLeft: 12,
    title: '60 extra points',
    excerpt: 'Chalo iced tea',
    text: 'Earn 60 points for every 3 cases of one Chalo 500 ml flavour, up to 300 points.',
    banner: { layout: 'points', sign: '+60', goods: chalo.slice(0, 3), ground: '#6b3fa0' },
  },
  {
    id: 5005,
    type: PromotionType.FixedPercentDiscount,
    fields: at({ 0: { buy_qty: 3 }, 1: { fixed_discount: 10 } }),
    conditions: [ofProducts(pomela)],
    daysLeft: 20,
    title: '10% off',
    excerpt: 'Pomela juices 1 L',
    text: 'Order 3 cases or more of one Pomela 1 L juice and save 10%.',
    banner: { layout: 'percent', sign: '10%', goods: pomela.slice(0, 3), ground: '#2f8a46' },
  },
  {
    id: 5006,
    type: PromotionType.FixedPercentDiscount,
    fields: at({
      0: { buy_qty: 1 },
      1: { fixed_discount: 5 },
      6: { onlineDiscount: true },
    }),
    conditions: [ofProducts(voltari)],
    daysLeft: 45,
    title: '5% off in the app',
    excerpt: 'Voltari energy',
    text: 'Save 5% on every case of Voltari that you order in the app.',
    banner: { layout: 'percent', sign: '5%', goods: voltari.slice(0, 3), ground: '#23282f' },
  },
  {
    id: 5007,
    type: PromotionType.BuyXGetYFromList,
    fields: at({
      0: { buy_qty: 4 },
      1: { reward_qty: 1 },
      2: { max_allowed_items: 5 },
      5: { giftProducts: chocolateGifts.map(({ id }) => id) },
    }),
    conditions: [ofProducts(mavola)],
    daysLeft: 28,
    title: 'Choose your free chocolate',
    excerpt: 'Mavola chocolate 100 g',
    colours: { ground: '#3b2a6b', text: '#ffffff' },
    text: 'For every 4 cases of Mavola 100 g you choose a case of bars: Milk, Mint or Caramel.',
    banner: {
      layout: 'gift',
      sign: '4 + 1',
      goods: [...mavola.slice(0, 2), ...chocolateGifts.slice(0, 1)],
      ground: '#3b2a6b',
    },
  },
  {
    id: 5008,
    type: PromotionType.ProductListDiscount,
    fields: at({
      0: { buy_qty: 6 },
      1: { reward_qty: 1 },
      2: { gift_product: quornaGift.id },
      3: { max_allowed_items: 3 },
    }),
    conditions: [ofProducts(quorna)],
    daysLeft: 22,
    title: 'Mix 6, get 1 free',
    excerpt: 'Quorna biscuits 200 g',
    text: 'Mix 6 cases of Quorna biscuits 200 g as you like and get a case of Ginger twin packs free.',
    banner: {
      layout: 'gift',
      sign: '6 + 1',
      goods: [...quorna.slice(0, 2), quornaGift],
      ground: '#00703c',
    },
  },
  {
    id: 5009,
    type: PromotionType.BUYXGETY,
    fields: at({
      0: { buy_qty: 10 },
      1: { reward_qty: 1 },
      3: { gift_product: solaraGift.id },
      4: { max_allowed_items: 5 },
    }),
    conditions: [ofBrand('solara')],
    daysLeft: 35,
    title: '10 + 1 free',
    excerpt: 'All of Solara',
    text: 'Mix 10 cases of Solara in any flavour and size and get a case of Lemon cans free.',
    banner: {
      layout: 'gift',
      sign: '10 + 1',
      goods: [
        getGood('Solara Orange, 1.5 L x 6'),
        getGood('Solara Raspberry, 1.5 L x 6'),
        solaraGift,
      ],
      ground: '#f7941d',
    },
  },
  {
    id: 5010,
    type: PromotionType.LayeredAndPercentageDiscount,
    fields: [{ [keys.Buy_Quantity]: '2,2', [keys.Percentage]: 7 }],
    conditions: [ofProducts(ridgeway), ofProducts(kiwanga)],
    daysLeft: 15,
    title: '7% off together',
    excerpt: 'Ridgeway & Kiwanga',
    text: 'Order 2 cases of Ridgeway 150 g with 2 cases of Kiwanga 250 ml cans and save 7% on both.',
    banner: {
      layout: 'pair',
      sign: '7%',
      goods: [...ridgeway.slice(0, 1), ...kiwanga.slice(0, 1)],
      ground: '#2c3a45',
    },
  },
  {
    id: 5011,
    type: PromotionType.BuyXAmountGetYItem,
    fields: at({
      0: { purchaseAmount: 400 },
      1: { reward_qty: 1 },
      2: { max_allowed_items: 2 },
      5: { gift_product: nutGift.id },
    }),
    conditions: [ofBrand('nutmere')],
    daysLeft: 26,
    title: 'Free nuts with $400',
    excerpt: 'Nutmere nuts',
    text: 'Order Nutmere for $400 and get a case of Mixed Nuts 40 g free.',
    banner: {
      layout: 'gift',
      sign: '$400',
      goods: [
        getGood('Nutmere Roasted Cashews, 150 g x 12'),
        getGood('Nutmere Smoked Almonds, 150 g x 12'),
        nutGift,
      ],
      ground: '#7a4a22',
    },
  },
  {
    id: 5012,
    type: PromotionType.BuyXAmountGetYItem,
    fields: at({
      0: { purchaseAmount: 1500 },
      1: { reward_qty: 1 },
      2: { max_allowed_items: 2 },
      5: { gift_product: waterGift.id },
      6: { withOutCondition: true },
    }),
    conditions: [],
    carriers: select('aorani', '600 ml x 24'),
    daysLeft: 40,
    title: 'Water on us',
    excerpt: 'Orders from $1,500',
    text: 'Order anything for $1,500 and we add a case of Aorani Still Water 600 ml.',
    banner: {
      layout: 'gift',
      sign: '$1,500',
      goods: [cola, getGood('Crunela Ready Salted, 150 g x 12'), waterGift],
      ground: '#2b83c6',
    },
  },
  {
    id: 5013,
    type: PromotionType.BxGyPoints,
    fields: at({
      0: { buy_qty: 5 },
      1: { point: 100 },
      4: { maxAllowPoint: 3 },
      5: { multi_list: true },
    }),
    conditions: [ofProducts(dulvera)],
    daysLeft: 18,
    title: '100 extra points',
    excerpt: 'Dulvera cookies 200 g',
    text: 'Mix 5 cases of Dulvera 200 g as you like and earn 100 points, up to 300 points.',
    banner: { layout: 'points', sign: '+100', goods: dulvera.slice(0, 3), ground: '#5b2a86' },
  },
  {
    id: 5014,
    type: PromotionType.BxGyPoints,
    fields: at({ 0: { buy_qty: 4 }, 1: { point: 50 } }),
    conditions: [ofBrand('poppel')],
    daysLeft: 33,
    title: '50 extra points',
    excerpt: 'All of Poppel',
    text: 'Earn 50 points for every 4 cases of Poppel popcorn, whichever you choose.',
    banner: {
      layout: 'points',
      sign: '+50',
      goods: select('poppel', '90 g x 12').slice(0, 3),
      ground: '#e7417a',
    },
  },
  {
    id: 5016,
    type: PromotionType.BuyXGetYFromList,
    fields: at({
      0: { buy_qty: 6 },
      1: { reward_qty: 1 },
      2: { max_allowed_items: 3 },
      5: { giftProducts: drinkGifts.map(({ id }) => id) },
    }),
    conditions: [ofProducts(stackaro)],
    daysLeft: 21,
    title: 'A free drink with your chips',
    excerpt: 'Stackaro tubes',
    text: 'For every 6 cases of Stackaro you choose a case of cans: Cola, Orange or Pink Lemonade.',
    colours: { ground: '#d9f3f1', text: '#0b3f3d' },
    banner: {
      layout: 'gift',
      sign: '6 + 1',
      goods: [...stackaro.slice(0, 2), ...drinkGifts.slice(0, 1)],
      ground: '#0f8a86',
    },
  },
  {
    id: 5017,
    type: cashDiscount,
    fields: at({ 0: { buy_qty: 5 }, 1: { cash_discount: 2 } }),
    conditions: [ofProducts(haverly)],
    daysLeft: 14,
    title: '$2 off each case',
    excerpt: 'Haverly crackers 200 g',
    text: 'Mix 5 cases of Haverly crackers 200 g as you like and save $2 on each of them.',
    banner: { layout: 'percent', sign: '$2', goods: haverly.slice(0, 3), ground: '#1e4a7a' },
  },
  {
    id: 5015,
    type: PromotionType.WelcomeDiscount,
    fields: at({ 0: { percentageDiscount: 5 }, 2: { gift_product: waterGift.id } }),
    conditions: [],
    daysLeft: 60,
    title: 'Welcome to Trevalo',
    excerpt: '5% off everything',
    text: 'As a new store you save 5% on all your orders.',
    banner: {
      layout: 'percent',
      sign: '5%',
      goods: [cola, getGood('Crunela Ready Salted, 150 g x 12'), pomela[0]!],
      ground: '#005cbc',
    },
    isWelcome: true,
  },
];

/**
 * Returns the delivery route of a campaign's products, or undefined if they come on both routes.
 */
export function getRouteTypeId({ banner }: Campaign): string | undefined {
  const routes = banner.goods.map(({ place }) => categories[place.category].id);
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
