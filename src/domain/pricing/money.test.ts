import { CountrySiteId } from '#/constants';
import type { LineAmountsRecord } from '#/types/carts';
import type { CatalogueProductRecord, TaxEntry } from '#/types/products';
import { add, multiply, subtract, sumOf } from '#/utils/decimals';
import {
  getFinalPrice,
  getLineAmounts,
  getLinePlaces,
  type LineSettings,
  sumPrices,
} from './money';
import { getProductAmounts } from './product-amounts';
import { updateProductItem } from './product-prices';

const { Brazil, Mexico, NewZealand, Poland, Spain } = CountrySiteId;

const noDiscounts = {
  layered: 0,
  layeredCombination: 0,
  fixedDiscount: 0,
  fixedPercentDiscount: 0,
  onlineFixedDiscount: 0,
  onlineFixedPercentDiscount: 0,
};

const tax = (type: string, value: number, valueType = '%'): TaxEntry => ({
  type,
  value,
  valueType,
});

interface PriceSample {
  basePrice: number;
  perCase?: number;
  discount?: number;
  taxes: TaxEntry[];
  welcomeDiscount?: number;
}

/** Creates a catalogue product that is priced from the price block of its service. */
function createProduct(
  siteId: number,
  { basePrice, perCase = 1, discount = 0, taxes, welcomeDiscount = 0 }: PriceSample,
): CatalogueProductRecord {
  const product: CatalogueProductRecord = {
    id: 1,
    price: {
      basePrice,
      tax: taxes,
      saleUoms: [{ conversionMultiplierToBase: perCase }],
      adjustments: [{ id: 7, type: 'ZD01', unit: '%', rate: -discount }],
    },
  };
  const { contractualDiscount, promotionalDiscount, welcomeDiscountValue, ...prices } =
    getProductAmounts(product, {
      siteId,
      isOrderUnitPrice: false,
      enablePriorityCalculation: false,
      welcomeDiscount,
    });
  return { ...product, ...prices, discount: { contractualDiscount, promotionalDiscount } };
}

/** The sum that a cart's summary is made of: sub-total less every discount, plus the taxes. */
function sumUp(line: LineAmountsRecord, promotions: number): number {
  const discounts = [
    line.contractualDiscount,
    line.promotionalDiscount,
    line.welcomeDiscountAmount,
    promotions,
  ];
  const taxes = add(add(line.tax, line.iepsTax), line.scheduleTax);
  return add(subtract(line.subTotal, sumOf(discounts, Number)), taxes);
}

describe('the amounts of a line', () => {
  const samples: [site: string, siteId: number, sample: PriceSample][] = [
    [
      'New Zealand',
      NewZealand,
      { basePrice: 1.37, perCase: 12, discount: 7.5, taxes: [tax('Output Tax', 15)] },
    ],
    [
      'Mexico',
      Mexico,
      { basePrice: 9.99, perCase: 6, discount: 3, taxes: [tax('VAT', 16), tax('IEPS', 8)] },
    ],
    [
      'Spain',
      Spain,
      {
        basePrice: 0.83,
        perCase: 24,
        discount: 2.25,
        taxes: [tax('VAT', 21), tax('Eco Tax', 1), tax('Sugar Tax', 0.02, 'Flat')],
        welcomeDiscount: 5,
      },
    ],
    ['Poland', Poland, { basePrice: 3.33, discount: 1, taxes: [tax('VAT', 23), tax('RE', 1)] }],
    ['Brazil', Brazil, { basePrice: 10.07, discount: 10, taxes: [tax('ZI42', 12)] }],
  ];

  it.each(samples)('have the same total however it is calculated (%s)', (_site, siteId, sample) => {
    const product = createProduct(siteId, sample);
    const settings: LineSettings = { siteId, welcomeDiscount: sample.welcomeDiscount ?? 0 };
    for (const quantity of [1, 7, 123]) {
      for (const promotion of [0, multiply(0.55, quantity)]) {
        const pricing = { discounts: { ...noDiscounts, layered: promotion } };
        const line = getLineAmounts(product, quantity, pricing, settings);
        const total = sumUp(line, promotion);
        const byLine = add(
          subtract(line.derivedPriceWithSubTotal, line.contractualDiscount),
          line.derivedTax,
        );
        expect(byLine).toBe(total);
        expect(getFinalPrice(line, false, siteId)).toBe(total);
        // Both warehouses charge eco and sugar taxes, either in the price or separately.
        expect(getFinalPrice(line, true, siteId)).toBe(total);
      }
    }
  });

  it("match the catalogue's price for each unit", () => {
    for (const [, siteId, sample] of samples) {
      const product = createProduct(siteId, { ...sample, welcomeDiscount: 0 });
      const settings = { siteId, welcomeDiscount: 0 };
      const line = getLineAmounts(product, 1, { discounts: noDiscounts }, settings);
      expect(line.derivedNetPrice).toBe(product.netPriceValue);
      expect(line.derivedNetPriceExternal).toBe(product.netPriceValueExternal);
    }
  });

  it('tax the price after promotions, and in Mexico also the separate tax', () => {
    const taxes = [tax('VAT', 16), tax('IEPS', 8)];
    const product = createProduct(Mexico, { basePrice: 100, taxes });
    const pricing = { discounts: { ...noDiscounts, fixedDiscount: 50 } };
    const settings = { siteId: Mexico, welcomeDiscount: 0 };
    const line = getLineAmounts(product, 2, pricing, settings);
    expect(line).toMatchObject({ subTotal: 200, iepsTax: 12, tax: 25.92, derivedNetPrice: 187.92 });
  });

  it('use the amounts of the discount codes if their chain has run', () => {
    const product = createProduct(Brazil, { basePrice: 10, taxes: [tax('ZI42', 20)] });
    const chain = {
      subTotal: 100,
      contractualDiscount: 10,
      promotionalDiscount: 49.5,
      welcomeDiscount: 0,
    };
    const pricing = { discounts: noDiscounts, chain };
    const line = getLineAmounts(product, 10, pricing, { siteId: Brazil, welcomeDiscount: 5 });
    expect(line).toMatchObject({
      roundedContractualDiscount: 10,
      roundedPromotionalDiscount: 49.5,
      welcomeDiscountAmount: 0,
      derivedNetPrice: 48.6,
    });
  });

  it('are calculated for a product that the service sent with its prices', () => {
    const product = updateProductItem({
      id: 5,
      listPriceValue: 20,
      discountedBasePriceValue: 18,
      netPriceValue: 20.7,
      VAT: 15,
    });
    const settings = { siteId: NewZealand, welcomeDiscount: 0 };
    const line = getLineAmounts(product, 3, { discounts: noDiscounts }, settings);
    expect(line).toMatchObject({ subTotal: 60, contractualDiscount: 6, tax: 8.1 });
    expect(line.derivedNetPrice).toBe(62.1);
    expect(product.derivedTax).toBe(2.7);
  });

  it('are 0 if the price or the quantity is missing', () => {
    const wrong = { id: 1, listPriceValue: 'abc', VAT: null } as unknown as CatalogueProductRecord;
    for (const product of [{ id: 2 }, wrong]) {
      const settings = { siteId: Spain, welcomeDiscount: 5 };
      const { derivedPromoDiscount: _discounts, ...line } = getLineAmounts(
        product,
        4,
        { discounts: noDiscounts },
        settings,
      );
      expect(Object.values(line)).toEqual(Object.values(line).map(() => 0));
    }
    const product = createProduct(Spain, { basePrice: 2, taxes: [tax('VAT', 21)] });
    for (const quantity of [-3, Number.NaN, Infinity]) {
      const settings = { siteId: Spain, welcomeDiscount: 0 };
      const line = getLineAmounts(product, quantity, { discounts: noDiscounts }, settings);
      expect(line.derivedNetPrice).toBe(0);
    }
  });

  it('are rounded if the total is the sum of the lines', () => {
    expect(getLinePlaces(Poland, 2)).toBe(2);
    expect(getLinePlaces(NewZealand, 0, true)).toBe(2);
    expect(getLinePlaces(NewZealand, 2)).toBeNull();
    const product = createProduct(Poland, { basePrice: 0.33, taxes: [tax('VAT', 23)] });
    const settings = { siteId: Poland, welcomeDiscount: 0 };
    const line = getLineAmounts(product, 1, { discounts: noDiscounts }, settings);
    const price = getFinalPrice(line, false, Poland);
    expect(price).toBe(0.4059);
    expect(sumPrices([price, price, price], 2)).toBe(1.23);
    expect(sumPrices([price, price, price], null)).toBe(1.2177);
  });

  it('are never negative, however many promotions there are', () => {
    const product = createProduct(NewZealand, {
      basePrice: 10,
      taxes: [tax('Output Tax', 15)],
      welcomeDiscount: 10,
    });
    const discounts = { ...noDiscounts, onlineFixedDiscount: 6, fixedDiscount: 5, layered: 4 };
    const settings = { siteId: NewZealand, welcomeDiscount: 10 };
    const line = getLineAmounts(product, 1, { discounts, cashDiscount: 1 }, settings);
    expect(line).toMatchObject({ cashDiscount: 0, tax: 0, derivedNetPrice: 0 });
    expect(line.derivedPromoDiscount).toMatchObject({
      onlineFixedDiscount: 6,
      fixedDiscount: 3,
      layered: 0,
    });
  });

  it.each([
    [false, 100, 50],
    [true, 30, 30],
  ])(
    'deduct promotions from the price of the delivering warehouse (%s)',
    (isExternal, price, taken) => {
      // For stores with one warehouse, the price of the other one is missing or arbitrary.
      const product = updateProductItem({
        id: 5,
        discountedBasePriceValue: 100,
        discountedBasePriceValueExternal: 30,
      });
      const pricing = { discounts: { ...noDiscounts, layered: 50 }, isExternal };
      const settings = { siteId: NewZealand, welcomeDiscount: 0 };
      const line = getLineAmounts(product, 1, pricing, settings);
      expect(line.derivedPromoDiscount.layered).toBe(taken);
      expect(getFinalPrice(line, isExternal, NewZealand)).toBe(price - taken);
    },
  );
});
