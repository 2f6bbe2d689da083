import { type CountryName, ProductsType } from '../../src/constants';

/** A name in the languages of the demo site. */
interface Names {
  en: string;
  es: string;
  ar: string;
}

interface SubCategory {
  id: number;
  names: Names;
}

/**
 * The two categories of the range. Each has its own delivery route, and the app finds its icon by
 * the route's id.
 */
export const categories = {
  snacks: {
    id: '1',
    type: ProductsType.SNACKS,
    names: { en: 'Snacks', es: 'Snacks', ar: 'وجبات خفيفة' },
    subCategories: {
      potatoChips: {
        id: 101,
        names: { en: 'Potato chips', es: 'Papas fritas', ar: 'رقائق البطاطس' },
      },
      cornSnacks: {
        id: 102,
        names: { en: 'Corn chips & puffs', es: 'Snacks de maíz', ar: 'رقائق الذرة' },
      },
      popcorn: { id: 103, names: { en: 'Popcorn', es: 'Palomitas', ar: 'فشار' } },
      biscuits: { id: 104, names: { en: 'Biscuits', es: 'Galletas', ar: 'بسكويت' } },
      crackers: { id: 105, names: { en: 'Crackers', es: 'Galletas saladas', ar: 'مقرمشات' } },
      nuts: { id: 106, names: { en: 'Nuts', es: 'Frutos secos', ar: 'مكسرات' } },
      chocolate: { id: 107, names: { en: 'Chocolate', es: 'Chocolate', ar: 'شوكولاتة' } },
      bars: { id: 108, names: { en: 'Muesli bars', es: 'Barritas', ar: 'ألواح الحبوب' } },
    },
  },
  beverages: {
    id: '30',
    type: ProductsType.BEVERAGES,
    names: { en: 'Beverages', es: 'Bebidas', ar: 'مشروبات' },
    subCategories: {
      softDrinks: { id: 201, names: { en: 'Soft drinks', es: 'Refrescos', ar: 'مشروبات غازية' } },
      juices: { id: 202, names: { en: 'Juices', es: 'Jugos', ar: 'عصائر' } },
      water: { id: 203, names: { en: 'Water', es: 'Agua', ar: 'مياه' } },
      energy: { id: 204, names: { en: 'Energy drinks', es: 'Energéticas', ar: 'مشروبات الطاقة' } },
      sports: { id: 205, names: { en: 'Sports drinks', es: 'Isotónicas', ar: 'مشروبات رياضية' } },
      teaAndCoffee: {
        id: 206,
        names: { en: 'Iced tea & coffee', es: 'Té y café helados', ar: 'شاي وقهوة مثلجة' },
      },
    },
  },
} as const satisfies Record<
  string,
  { id: string; type: string; names: Names; subCategories: Record<string, SubCategory> }
>;

export type CategoryKey = keyof typeof categories;
export type SubCategoryKey =
  | keyof (typeof categories)['snacks']['subCategories']
  | keyof (typeof categories)['beverages']['subCategories'];

/** Sub-categories with products of both categories, which the app shows first. */
export const highlights = {
  newIn: { id: 901, names: { en: 'New in', es: 'Novedades', ar: 'وصل حديثًا' } },
  lunchbox: { id: 902, names: { en: 'Lunchbox', es: 'Para la lonchera', ar: 'صندوق الغداء' } },
} as const satisfies Record<string, SubCategory>;

/** A sub-category with the category that it belongs to. */
export interface RangeSubCategory {
  key: SubCategoryKey;
  id: number;
  names: Names;
  category: CategoryKey;
}

export const subCategories: RangeSubCategory[] = (Object.keys(categories) as CategoryKey[]).flatMap(
  (category) =>
    Object.entries<SubCategory>(categories[category].subCategories).map(([key, entry]) => ({
      key: key as SubCategoryKey,
      ...entry,
      category,
    })),
);

/** Returns the id of a category: in Turkey its type, elsewhere the number of its route. */
export function getCategoryId(category: CategoryKey, country: CountryName): string {
  return country === 'Turkey' ? categories[category].type : categories[category].id;
}
