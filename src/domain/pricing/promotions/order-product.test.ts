import { CountrySiteId, PromotionType } from '#/constants';
import type { CatalogueProductRecord } from '#/types/products';
import type { PromotionalProductRecord } from '#/types/promotions';
import { GetOrderProduct } from './order-product';

const cola: CatalogueProductRecord = {
  id: 1,
  displayName: { en: 'Cola' },
  details: { imageUrl: 'cola.svg' },
  price: {
    basePrice: 1,
    saleUoms: [{ conversionMultiplierToBase: 12 }],
    adjustments: [{ type: 'ZD01', unit: '%', rate: -10 }],
    tax: [{ type: 'Output Tax', valueType: '%', value: 15 }],
    depositsData: [{ depositId: 'crate' }],
  },
};
const crate = { id: 9, externalId: 'crate', price: { basePrice: 3 } };

const discount: PromotionalProductRecord = {
  id: 'r',
  productId: 1,
  actions: [
    { type: PromotionType.FixedPercentDiscount, fields: [{ buy_qty: 1 }, { fixed_discount: 50 }] },
  ],
};

const build = (isOrderUnitPrice: boolean, isReturnAllowed: boolean) =>
  GetOrderProduct(
    cola,
    'en',
    [discount],
    (amount) => `$${amount}`,
    false,
    0,
    CountrySiteId.NewZealand,
    isOrderUnitPrice,
    isReturnAllowed,
    false,
    undefined,
    [crate],
  );

it('prices a product of the main API for one case', () => {
  expect(build(false, false)).toMatchObject({
    displayNameObj: { en: 'Cola' },
    imageUrl: 'cola.svg',
    inStock: true,
    VAT: 15,
    listPriceValue: 12,
    discountedBasePriceValue: 10.8,
    netPriceValue: 12.42,
    netPrice: '$12.42',
    depositPrice: 3,
    depositsInfo: [{ id: 9, quantity: 1 }],
    discount: { fixedDiscount: { fixedDiscountPricing: { price: 6.21 } } },
  });
  expect(build(true, false)).toMatchObject({ listPriceValue: 1, netPriceValue: 1.035 });
});

it('adds a copy for returns, without promotions and deposits', () => {
  expect(build(false, false)).not.toHaveProperty('returnProduct');
  const { returnProduct } = build(false, true);
  expect(returnProduct).toMatchObject({ netPriceValue: 12.42, depositPrice: 0 });
  expect(returnProduct?.discount?.promotion?.fixedDiscount).toEqual({});
});
