import type { MotifName } from '../art/motifs';
import type { PackName } from '../art/packs';
import { createTranslator } from '../market';
import type { BrandKey } from './brands';
import type { SubCategoryKey } from './categories';

/** A pack size of a product. Prices are in New Zealand dollars for one piece, without tax. */
export interface Pack {
  art: PackName;
  size: string;
  /** Pieces in a case. Stores order cases. */
  perCase: number;
  kind: string;
  price: number;
  /** Cases are sold in multiples of this. */
  step?: number;
  /** The minimum quantity, if it is more than one step. */
  minimum?: number;
  /** True for returnable containers. */
  isReturnable?: boolean;
}

const packs = {
  can250: { art: 'smallCan', size: '250 ml', perCase: 24, kind: 'Can', price: 0.98 },
  can330: { art: 'can', size: '330 ml', perCase: 24, kind: 'Can', price: 0.92 },
  can330x10: { art: 'can', size: '330 ml', perCase: 10, kind: 'Can', price: 1.02 },
  can500: { art: 'slimCan', size: '500 ml', perCase: 12, kind: 'Can', price: 2.15 },
  glass330: {
    art: 'glass',
    size: '330 ml',
    perCase: 24,
    kind: 'Glass bottle',
    price: 1.35,
    isReturnable: true,
  },
  pet330: { art: 'smallSoda', size: '330 ml', perCase: 12, kind: 'Plastic bottle', price: 1.18 },
  pet500: { art: 'smallSoda', size: '500 ml', perCase: 12, kind: 'Plastic bottle', price: 1.45 },
  pet600: { art: 'smallSoda', size: '600 ml', perCase: 24, kind: 'Plastic bottle', price: 1.62 },
  pet1250: { art: 'soda', size: '1.25 L', perCase: 12, kind: 'Plastic bottle', price: 1.7 },
  pet1500: { art: 'soda', size: '1.5 L', perCase: 6, kind: 'Plastic bottle', price: 2.1 },
  // Sold in whole layers of a pallet. The minimum isn't a multiple of the layer, so the app rounds
  // it up.
  layer1500: {
    art: 'soda',
    size: '1.5 L',
    perCase: 6,
    kind: 'Plastic bottle',
    price: 2.1,
    step: 6,
    minimum: 8,
  },
  pet2250: { art: 'soda', size: '2.25 L', perCase: 6, kind: 'Plastic bottle', price: 2.65 },
  sport750: { art: 'sport', size: '750 ml', perCase: 12, kind: 'Sports bottle', price: 2.05 },
  sport1000: { art: 'sport', size: '1 L', perCase: 12, kind: 'Sports bottle', price: 2.4 },
  carton250: { art: 'smallCarton', size: '250 ml', perCase: 24, kind: 'Carton', price: 0.85 },
  carton1000: { art: 'carton', size: '1 L', perCase: 12, kind: 'Carton', price: 2.35 },

  bag20: { art: 'smallBag', size: '20 g', perCase: 48, kind: 'Bag', price: 0.48, step: 2 },
  bag45: { art: 'smallBag', size: '45 g', perCase: 18, kind: 'Bag', price: 1.05 },
  bag90: { art: 'smallBag', size: '90 g', perCase: 12, kind: 'Bag', price: 1.55 },
  bag150: { art: 'bag', size: '150 g', perCase: 12, kind: 'Bag', price: 1.95 },
  bag250: { art: 'bag', size: '250 g', perCase: 8, kind: 'Bag', price: 3.1 },
  tube160: { art: 'tube', size: '160 g', perCase: 14, kind: 'Tube', price: 2.45 },
  biscuits200: { art: 'flatBox', size: '200 g', perCase: 12, kind: 'Box', price: 2.2 },
  biscuits350: { art: 'box', size: '350 g', perCase: 10, kind: 'Box', price: 3.4 },
  twin40: { art: 'bar', size: '40 g', perCase: 24, kind: 'Wrapper', price: 0.88 },
  pouch40: { art: 'pouch', size: '40 g', perCase: 20, kind: 'Pouch', price: 1.4 },
  pouch150: { art: 'pouch', size: '150 g', perCase: 12, kind: 'Pouch', price: 3.85 },
  pouch400: { art: 'pouch', size: '400 g', perCase: 8, kind: 'Pouch', price: 8.9 },
  block100: { art: 'block', size: '100 g', perCase: 16, kind: 'Wrapper', price: 2.3 },
  block180: { art: 'block', size: '180 g', perCase: 12, kind: 'Wrapper', price: 3.6 },
  bar45: { art: 'bar', size: '45 g', perCase: 36, kind: 'Wrapper', price: 1.12 },
  barBox: { art: 'flatBox', size: '6 x 32 g', perCase: 12, kind: 'Box', price: 3.05 },
} as const satisfies Record<string, Pack>;

type PackKey = keyof typeof packs;

/** Returns the type of a pack in the languages of the country. */
export const writePackKind = createTranslator({
  Can: ['Lata', 'علبة معدنية'],
  'Glass bottle': ['Botella de vidrio', 'زجاجة'],
  'Plastic bottle': ['Botella de plástico', 'زجاجة بلاستيكية'],
  'Sports bottle': ['Botella deportiva', 'زجاجة رياضية'],
  Carton: ['Cartón', 'عبوة كرتونية'],
  Bag: ['Bolsa', 'كيس'],
  Tube: ['Tubo', 'أنبوب'],
  Box: ['Caja', 'علبة'],
  Wrapper: ['Envoltura', 'غلاف'],
  Pouch: ['Bolsa resellable', 'كيس قابل للغلق'],
} satisfies Record<(typeof packs)[PackKey]['kind'], [es: string, ar: string]>);

interface Range {
  brand: BrandKey;
  subCategory: SubCategoryKey;
  /** Flavours, which follow the brand in the product's name, with their drawings for the pack. */
  flavours: Record<string, MotifName>;
  packs: Pack[];
  /** Price factor compared to a basic product in the same pack. */
  premium: number;
}

function range(
  brand: BrandKey,
  subCategory: SubCategoryKey,
  packKeys: PackKey[],
  flavours: Record<string, MotifName>,
  premium = 1,
): Range {
  return { brand, subCategory, flavours, packs: packKeys.map((key) => packs[key]), premium };
}

/**
 * The manufacturer's whole range. Add new flavours and packs at the end of their line, because ids
 * depend on the order.
 */
export const ranges: Range[] = [
  range(
    'brelta',
    'softDrinks',
    ['can330', 'can330x10', 'glass330', 'pet600', 'pet1500', 'pet2250'],
    {
      Cola: 'cola',
      'Cola Zero Sugar': 'cola',
      'Cherry Cola': 'cherry',
      'Vanilla Cola': 'cream',
      'Lime Cola': 'lime',
    },
    1.1,
  ),
  range('solara', 'softDrinks', ['can330', 'can330x10', 'pet500', 'pet1500', 'pet2250'], {
    Orange: 'orange',
    Lemon: 'lemon',
    Passionfruit: 'passionfruit',
    Raspberry: 'raspberry',
    Pineapple: 'pineapple',
    Grapefruit: 'grapefruit',
  }),
  range(
    'kiwanga',
    'softDrinks',
    ['can250', 'glass330', 'pet500', 'pet1250'],
    {
      'Ginger Beer': 'ginger',
      'Dry Ginger Ale': 'ginger',
      'Tonic Water': 'lime',
      'Soda Water': 'soda',
    },
    1.15,
  ),
  range('oldPier', 'softDrinks', ['can330', 'can330x10', 'pet1500', 'pet2250'], {
    'Traditional Lemonade': 'lemon',
    'Pink Lemonade': 'raspberry',
    'Lime Lemonade': 'lime',
  }),
  range('pomela', 'juices', ['carton250', 'pet330', 'carton1000'], {
    'Orange Juice': 'orange',
    'Apple Juice': 'apple',
    'Apple & Blackcurrant': 'blackcurrant',
    'Tropical Juice': 'tropical',
    'Cranberry Juice': 'cranberry',
    'Pineapple Juice': 'pineapple',
    'Peach Nectar': 'peach',
  }),
  range(
    'greenfold',
    'juices',
    ['carton250', 'pet330', 'carton1000'],
    {
      'Mango Smoothie': 'mango',
      'Berry Smoothie': 'berry',
      'Green Smoothie': 'apple',
      'Peach Smoothie': 'peach',
    },
    1.9,
  ),
  range(
    'aorani',
    'water',
    ['pet600', 'layer1500'],
    { 'Still Water': 'water', 'Sparkling Water': 'water' },
    0.62,
  ),
  range(
    'aorani',
    'water',
    ['can330', 'pet500', 'pet1250'],
    {
      'Sparkling Lemon': 'lemon',
      'Sparkling Lime': 'lime',
      'Sparkling Raspberry': 'raspberry',
      'Sparkling Grapefruit': 'grapefruit',
    },
    0.9,
  ),
  range(
    'mistrel',
    'water',
    ['pet500'],
    {
      'Vitamin Lemon': 'lemon',
      'Vitamin Berry': 'berry',
      'Vitamin Peach': 'peach',
      'Vitamin Mango': 'mango',
    },
    1.5,
  ),
  range(
    'voltari',
    'energy',
    ['can250', 'can500'],
    {
      Original: 'energy',
      'Zero Sugar': 'iceBlue',
      'Tropical Rush': 'tropical',
      'Berry Blast': 'berry',
      'Citrus Charge': 'lime',
    },
    1.25,
  ),
  range('ignaro', 'energy', ['can250', 'can500'], {
    'Red Ember': 'cherry',
    Watermelon: 'watermelon',
    'Green Apple': 'apple',
  }),
  range('pacera', 'sports', ['sport750', 'sport1000'], {
    Lemon: 'lemon',
    'Berry Ice': 'berry',
    'Orange Burst': 'orange',
    'Blue Glacier': 'iceBlue',
    Tropical: 'tropical',
    'Lime Splash': 'lime',
    'Grape Storm': 'blackcurrant',
  }),
  range(
    'chalo',
    'teaAndCoffee',
    ['carton250', 'pet500', 'pet1500'],
    {
      'Peach Iced Tea': 'peach',
      'Lemon Iced Tea': 'lemon',
      'Mango Iced Tea': 'mango',
      'Raspberry Iced Tea': 'raspberry',
      'Green Iced Tea': 'greenTea',
    },
    1.1,
  ),
  range(
    'morrow',
    'teaAndCoffee',
    ['can250', 'pet330', 'carton1000'],
    {
      'Iced Latte': 'coffee',
      'Iced Mocha': 'chocolate',
      'Caramel Latte': 'caramel',
      'Double Espresso': 'coffee',
    },
    1.85,
  ),

  range('crunela', 'potatoChips', ['bag20', 'bag45', 'bag90', 'bag150', 'bag250'], {
    'Ready Salted': 'salt',
    'Salt & Vinegar': 'vinegar',
    'Roast Chicken': 'chicken',
    'Sour Cream & Chives': 'sourCream',
    Barbecue: 'barbecue',
    'Cheese & Onion': 'cheese',
    'Green Onion': 'onion',
  }),
  range(
    'ridgeway',
    'potatoChips',
    ['bag45', 'bag90', 'bag150'],
    {
      'Sea Salt': 'salt',
      'Cider Vinegar': 'vinegar',
      'Sweet Chilli': 'chilli',
      'Rosemary & Garlic': 'rosemary',
      'Smoked Cheddar': 'cheese',
    },
    1.4,
  ),
  range('stackaro', 'potatoChips', ['tube160'], {
    Original: 'salt',
    'Sour Cream': 'sourCream',
    'Smoky Barbecue': 'barbecue',
    Pizza: 'pizza',
  }),
  range('tortano', 'cornSnacks', ['bag45', 'bag90', 'bag150', 'bag250'], {
    'Lightly Salted Corn Chips': 'corn',
    'Nacho Cheese Corn Chips': 'cheese',
    'Jalapeño Corn Chips': 'jalapeno',
    'Chilli & Lime Corn Chips': 'chilli',
  }),
  range(
    'zippix',
    'cornSnacks',
    ['bag20', 'bag45', 'bag90', 'bag150'],
    { 'Cheese Puffs': 'puffs', 'Bacon Puffs': 'bacon', 'Chicken Puffs': 'chicken' },
    0.92,
  ),
  range('poppel', 'popcorn', ['bag20', 'bag45', 'bag90', 'bag150'], {
    'Sea Salt Popcorn': 'popcorn',
    'Sweet & Salty Popcorn': 'popcorn',
    'Butter Popcorn': 'popcorn',
    'Caramel Popcorn': 'caramelPopcorn',
  }),
  range('quorna', 'biscuits', ['twin40', 'biscuits200', 'biscuits350'], {
    'Oat & Honey Biscuits': 'honey',
    'Oat & Cranberry Biscuits': 'cranberry',
    'Oat & Choc Chip Biscuits': 'chocolateChip',
    'Ginger Oat Biscuits': 'ginger',
    'Apple Oat Biscuits': 'apple',
  }),
  range('dulvera', 'biscuits', ['twin40', 'biscuits200', 'biscuits350'], {
    'Choc Chip Cookies': 'chocolateChip',
    'Vanilla Creams': 'cream',
    'Strawberry Creams': 'strawberry',
    'Chocolate Creams': 'chocolate',
    'Hazelnut Cookies': 'hazelnut',
    'Caramel Cookies': 'caramel',
  }),
  range('haverly', 'crackers', ['biscuits200', 'biscuits350'], {
    'Original Crackers': 'cracker',
    'Sesame Crackers': 'sesame',
    'Rosemary Crackers': 'rosemary',
    'Cheese Crackers': 'cheese',
    'Sea Salt Crackers': 'saltOnly',
  }),
  range('sunori', 'crackers', ['bag45', 'bag90'], {
    'Plain Rice Crackers': 'cracker',
    'Seaweed Rice Crackers': 'seaweed',
    'Barbecue Rice Crackers': 'barbecue',
    'Sweet Chilli Rice Crackers': 'chilli',
  }),
  range('nutmere', 'nuts', ['pouch40', 'pouch150', 'pouch400'], {
    'Salted Peanuts': 'peanut',
    'Honey Roasted Peanuts': 'honey',
    'Roasted Cashews': 'cashew',
    'Smoked Almonds': 'almond',
    'Salted Pistachios': 'pistachio',
    'Mixed Nuts': 'mixedNuts',
  }),
  range('mavola', 'chocolate', ['bar45', 'block100', 'block180'], {
    'Milk Chocolate': 'milkChocolate',
    'Dark Chocolate 70%': 'darkChocolate',
    'White Chocolate': 'whiteChocolate',
    'Hazelnut Chocolate': 'hazelnut',
    'Caramel Chocolate': 'caramel',
    'Mint Chocolate': 'mint',
  }),
  range('barrowby', 'bars', ['twin40', 'bar45', 'barBox'], {
    'Oat & Honey Bars': 'honey',
    'Apricot Bars': 'apricot',
    'Choc Chip Bars': 'chocolateChip',
    'Peanut Bars': 'peanut',
    'Berry Bars': 'berry',
  }),
];
