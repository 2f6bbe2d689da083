import { CountrySiteId } from '#/constants';
import type { CatalogueProductRecord, PriceAdjustment } from '#/types/products';
import { GetProductPriceAdjustments } from './adjustments';
import { getDepositPriceForProduct } from './deposits';

const { Brazil, Mexico, NewZealand } = CountrySiteId;

const percent = (type: string, rate: number, priority?: number): PriceAdjustment => ({
  id: type,
  type,
  rate,
  priority,
  unit: '%',
});

describe('adjustments of a price', () => {
  it('are applied one after the other on sites that count by discount codes', () => {
    const adjustments = [percent('ZD44', -5), percent('ZD01', -10), { rate: -2, unit: 'Flat' }];
    expect(GetProductPriceAdjustments(100, adjustments, false, Brazil)).toEqual({
      surcharge: { value: 0, percent: 0 },
      contractual: { value: 10, percent: 10, roundedValue: 10 },
      promotional: { value: 4.5, percent: 5, roundedValue: 4.5 },
      adjusmentsIds: 'ZD44,ZD01,',
    });
    const byOrder = [percent('ZD34', -50), percent('ZD44', -10)];
    expect(GetProductPriceAdjustments(100, byOrder, false, Brazil).promotional.value).toBe(55);
  });

  it('are all contractual on other sites, including flat ones', () => {
    const adjustments = [percent('ZD01', -10), { rate: -2, unit: 'Flat' }];
    const { contractual, promotional } = GetProductPriceAdjustments(
      40,
      adjustments,
      false,
      NewZealand,
    );
    expect(contractual).toEqual({ value: 6, percent: 15 });
    expect(promotional).toEqual({ value: 0, percent: 0 });
  });

  it('are a surcharge when they raise the price', () => {
    const result = GetProductPriceAdjustments(50, [percent('ZS01', 10)], false, NewZealand);
    expect(result).toMatchObject({ surcharge: { value: 5 }, contractual: { value: 0 } });
  });

  it('compound by priority; those of the same priority are added up first', () => {
    const contractualOf = (adjustments: PriceAdjustment[], base = 100) =>
      GetProductPriceAdjustments(base, adjustments, true, NewZealand).contractual;
    const [first, second] = [percent('A', -10, 1), percent('B', -10, 2)];
    expect(contractualOf([second, first])).toEqual({ value: 19, percent: 19 });
    expect(contractualOf([first, { ...second, priority: 1 }])).toEqual({ value: 20, percent: 20 });
    expect(contractualOf([first], 0)).toEqual({ value: 0, percent: 0 });
  });
});

describe('deposits of a product', () => {
  const rack: CatalogueProductRecord = {
    id: 9,
    externalId: 'RACK',
    saleUoms: { name: 'Rack', code: 'RK' },
    price: {
      basePrice: 10,
      saleUoms: [{ conversionMultiplierToBase: 3 }],
      tax: [
        { type: 'VAT', valueType: '%', value: 16 },
        { type: 'IEPS', valueType: '%', value: 8 },
      ],
    },
  };
  const crate: CatalogueProductRecord = { id: 8, externalId: '8001', price: { basePrice: 1.5 } };
  const product: CatalogueProductRecord = {
    id: 1,
    price: {
      depositsData: [
        { depositId: 'RACK', ratio: 2 },
        { depositId: 'GONE', ratio: 4 },
        // The catalogue and the containers can come from two services.
        { depositId: 8001 },
      ],
    },
  };

  it('cost as much as their containers including taxes, whether the price is per unit or per case', () => {
    const price = (isOrderUnitPrice: boolean) =>
      getDepositPriceForProduct([rack, crate], product, false, Mexico, isOrderUnitPrice);
    // 10 + 0.8 IEPS + 16 % of both = 12.528 for each container
    expect(price(false).calculatedPrice).toBe(2 * 37.584 + 1.5);
    expect(price(true).calculatedPrice).toBe(2 * 12.528 + 1.5);
    expect(price(false).depositsInfo).toMatchObject([
      { id: 9, quantity: 2, finalPrice: 37.584, saleUoms: { saleUomsCode: 'RK' } },
      { id: 8, quantity: 1, finalPrice: 1.5, conversionMulitplierToBase: 1 },
    ]);
  });

  it('are none without containers', () => {
    const none = { calculatedPrice: 0, depositsInfo: [] };
    expect(getDepositPriceForProduct(null, product, false, Mexico)).toEqual(none);
    expect(getDepositPriceForProduct([rack], { id: 2 }, false, Mexico)).toEqual(none);
  });
});
