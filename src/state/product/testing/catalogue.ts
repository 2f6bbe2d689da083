import type { BffCatalogue } from '#/api/endpoints/catalogue';
import { PromoConditionType, PromotionType } from '#/constants';
import type { BffProduct } from '#/types/products';
import type { ProductPromotionRecord } from '#/types/promotions';

const brands = 60;
const subCategories = 48;
const categories = 6;

const image = (kind: string, id: number) => `https://images.example/${kind}/${id}.webp`;

function createPromotion(index: number): ProductPromotionRecord {
  if (index % 3 !== 0) return {};
  const promoId = `promotion-${index % 120}`;
  return {
    fixedDiscount: {
      promoId,
      promo: {
        type: PromotionType.FixedPercentDiscount,
        message: { en: 'Buy more, pay less', es: 'Compra más, paga menos' },
        fields: [{ buy_qty: 6 }, { percentageDiscount: 10 }],
      },
      promoCondition: [{ type: PromoConditionType.Product, products: [index] }],
      fixedPricing: { discountPercent: 10, discount: 1.2, price: 10.8, tax: 1.6, unitPrice: 0.9 },
      startDate: '2020-01-01',
      endDate: '2099-12-31',
      externalId: `P${index}`,
    },
  };
}

function createProduct(index: number): BffProduct {
  const subCategory = index % subCategories;
  const category = subCategory % categories;
  const brand = index % brands;
  const price = 4 + (index % 40);
  return {
    id: `product-${index}`,
    externalId: String(100_000 + index).padStart(18, '0'),
    displayName: { en: `Café Latte ${index}`, es: `Café con leche ${index}` },
    displaySize: { en: '12 x 250 ml', es: '12 x 250 ml' },
    longDescription: { en: 'Ready to drink, twelve in a case. '.repeat(4) },
    imageUrl: image('products', index),
    details: { imageUrl: image('products', index), package: `Pack ${index % 7}`, size: '250 ml' },
    productType: 'Standard',
    outStock: index % 25 === 0,
    displayOrder: index,
    categoryId: `category-${category}`,
    category: { en: `Category ${category}`, es: `Categoría ${category}` },
    categoryImageUrl: image('categories', category),
    categoryType: category % 2 ? 'snacks' : 'beverages',
    subCategoryId: `sub-${subCategory}`,
    subCategory: { en: `Sub-category ${subCategory}`, es: `Subcategoría ${subCategory}` },
    subCategoryImageUrl: image('sub-categories', subCategory),
    alternateSubCategories: [{ subCategoryId: `sub-${(subCategory + 1) % subCategories}` }],
    brandId: `brand-${brand}`,
    brand: `Brand ${brand}`,
    brandImageUrl: image('brands', brand),
    subBrandId: `sub-brand-${brand}`,
    subBrand: `Sub-brand ${brand}`,
    routeTypeId: '1',
    unitMultiplier: 1,
    minimumOrderQuantity: 1,
    conversionMultiplierToBase: 12,
    basePriceValue: price,
    listPriceValue: price,
    discountedBasePriceValue: price,
    netPriceValue: price * 1.15,
    VAT: 15,
    depositPrice: 0,
    price: {
      basePrice: price / 12,
      baseUOM: 'EA',
      tax: [{ type: 'VAT', valueType: '%', value: 15 }],
      saleUoms: [{ name: 'Case', code: 'CS', conversionMultiplierToBase: 12 }],
    },
    discount: {
      contractualDiscount: { percent: 0, value: 0 },
      promotionalDiscount: { percent: 0, value: 0 },
      welcomeDiscount: { percent: 0, promoId: null },
      promotion: createPromotion(index),
    },
    ...(index % 50 === 0 && { favourite: { displayRank: index } }),
  };
}

/** Creates a catalogue in the format of the backend-for-frontend, for tests and benchmarks. */
export function createCatalogue(count: number): BffCatalogue {
  return {
    metadata: { allProducts: image('all', 0), displayCategory: null },
    products: Array.from({ length: count }, (_, index) => createProduct(index)),
    categories: [],
    brands: [],
    promotionContent: [],
  };
}
