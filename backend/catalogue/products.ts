import { type CountryName, CountrySiteId, ProductType } from '../../src/constants';
import type { RecordId } from '../../src/types/common';
import type { CatalogueProductRecord } from '../../src/types/products';

import { showContractualDiscount } from '../../src/utils/sites';
import { localise, toLocalMoney, type Wording } from '../market';
import { brands, getBrandId } from './brands';
import { categories, getCategoryId, highlights } from './categories';
import { describeSize, type Good, getExternalId, getSizeId, goods, listGoods } from './goods';
import { writePackKind } from './ranges';
import { getTax } from './taxes';
import { getDiscounts } from './terms';

/** The data that product descriptions depend on. */
export interface CatalogueContext {
  country: CountryName;
  /** The backend's address, for images. */
  url: string;
  storeId: string;
  /** Cases left of what is short; of everything else there is plenty. */
  stock: ReadonlyMap<number, number>;
  /** How many products there are; the whole range unless it says so. */
  size?: number;
  /** The store has had its first order, which the welcome discount was for. */
  isWelcomed?: boolean;
}

/**
 * Returnable containers of products in glass. The store pays a deposit for them, here in dollars.
 */
const containers = [
  {
    id: 9001,
    name: { en: 'Glass bottle 330 ml', es: 'Botella de vidrio 330 ml', ar: 'زجاجة ‏330 مل' },
    price: 0.1,
    perCase: 24,
  },
  {
    id: 9002,
    name: { en: 'Crate for 24 bottles', es: 'Cajón para 24 botellas', ar: 'صندوق لـ 24 زجاجة' },
    price: 3,
    perCase: 1,
  },
];

export function isAvailable({ stock }: Pick<CatalogueContext, 'stock'>, id: RecordId): boolean {
  return stock.get(Number(id)) !== 0;
}

/**
 * Returns true if the store can return the product: unsold bags of crisps, and products in glass.
 */
export function isReturnable({ brand, pack }: Good): boolean {
  return pack.isReturnable === true || (brand === 'crunela' && pack.size === '150 g');
}

/** Returns true for small packs for children's lunches. */
const isForLunchbox = ({ pack }: Good) => ['20 g', '32 g', '40 g', '250 ml'].includes(pack.size);

function getAlternateGroups(good: Good) {
  return [
    ...(good.isNew ? [{ subCategoryId: highlights.newIn.id }] : []),
    ...(isForLunchbox(good) ? [{ subCategoryId: highlights.lunchbox.id }] : []),
  ];
}

/** A catalogue product without the two fields whose formats differ between services and app. */
export type DescribedProduct = Omit<CatalogueProductRecord, 'scheduleTax' | 'returnProduct'>;

/** Returns a product in the format of the main API, with the components of its price. */
export function describeProduct(good: Good, shelf: CatalogueContext): DescribedProduct {
  const { brand, name, pack, place, flavour } = good;
  const { country, url, storeId, stock } = shelf;
  const translate = (wording: Wording) => localise(country, wording);
  const category = categories[place.category];
  // Elsewhere the app has no row for it: the amounts of the checkout would not add up.
  const hasContract = showContractualDiscount(CountrySiteId[country]);
  const contractPercent = hasContract ? getDiscounts(storeId).contract[place.key] : 0;
  const left = stock.get(good.id);
  const imageUrl = `${url}/media/products/${good.id}.webp`;
  return {
    id: good.id,
    externalId: getExternalId(good.id),
    productType: ProductType.STANDARD,
    displayName: translate(name),
    displaySize: translate(describeSize(good)),
    shortDescription: translate(`${name} ${pack.size}`),
    longDescription: translate({
      en: `${name} in a ${pack.kind.toLowerCase()} of ${pack.size}. A case holds ${pack.perCase}.`,
      es: `${name}, ${pack.size}. Cada caja trae ${pack.perCase}.`,
      ar: `عبوة ${name} بحجم ${pack.size}. في كل صندوق ${pack.perCase}.`,
    }),
    imageUrl,
    details: {
      imageUrl,
      size: pack.size,
      sizeId: getSizeId(good),
      package: writePackKind(country, pack.kind),
    },
    category: translate(category.names),
    categoryId: getCategoryId(place.category, country),
    categoryType: category.type,
    categoryImageUrl: `${url}/media/categories/${place.category}.webp`,
    subCategory: translate(place.names),
    subCategoryId: place.id,
    subCategoryImageUrl: `${url}/media/categories/${place.key}.webp`,
    alternateSubCategories: getAlternateGroups(good),
    brand: translate(brands[brand].name),
    brandId: getBrandId(brand),
    brandImageUrl: `${url}/media/brands/${brand}.webp`,
    productSize: pack.size,
    productContainer: pack.kind,
    productLine: `${brands[brand].name} ${flavour}`,
    productGroup: place.key,
    routeTypeId: category.id,
    displayOrder: good.displayOrder,
    unitMultiplier: pack.step ?? 1,
    minimumOrderQuantity: pack.minimum ?? pack.step ?? 1,
    ...(left && { quantityAvailable: left }),
    ...(isReturnable(good) && { returnMaximumQuantity: 5 }),
    campaignMultiplier: 1,
    outStock: left === 0,
    price: {
      basePrice: toLocalMoney(country, good.price),
      baseUOM: 'EA',
      saleUoms: [{ name: 'Case', code: 'CS', conversionMultiplierToBase: pack.perCase }],
      adjustments: contractPercent
        ? [{ id: place.id, type: 'ZD01', unit: '%', rate: -contractPercent, priority: 1 }]
        : [],
      tax: [getTax(country)],
      depositsData: pack.isReturnable
        ? containers.map(({ id, perCase }) => ({ depositId: getExternalId(id), ratio: perCase }))
        : [],
    },
  };
}

export function describeProducts(shelf: CatalogueContext): DescribedProduct[] {
  return listGoods(shelf.size ?? goods.length).map((good) => describeProduct(good, shelf));
}

export function describeContainers({ country, url }: CatalogueContext): DescribedProduct[] {
  return containers.map(({ id, name, price: dollars }) => {
    const price = toLocalMoney(country, dollars);
    const imageUrl = `${url}/media/products/${id}.webp`;
    return {
      id,
      externalId: getExternalId(id),
      productType: ProductType.DEPOSIT,
      displayName: localise(country, name),
      displaySize: localise(country, { en: '1 piece', es: '1 unidad', ar: 'قطعة واحدة' }),
      imageUrl,
      details: { imageUrl },
      categoryId: getCategoryId('beverages', country),
      categoryType: categories.beverages.type,
      routeTypeId: categories.beverages.id,
      saleUoms: { name: 'Piece', code: 'EA' },
      outStock: false,
      unitMultiplier: 1,
      minimumOrderQuantity: 1,
      price: {
        basePrice: price,
        depositPrice: price,
        baseUOM: 'EA',
        saleUoms: [{ name: 'Piece', code: 'EA', conversionMultiplierToBase: 1 }],
        depositQuantity: 240,
        tax: [],
      },
    };
  });
}
