import { CountrySiteId } from '#/constants';
import type { CatalogueProductRecord } from '#/types/products';
import { GetDerivedPriceData } from '../cart/derived-prices';
import {
  calculateContractualAndOCHPromoDiscounts,
  checkIfZD51IsGreaterThanZD34,
  getChainAmounts,
  getPricesByDiscountTypes,
} from './discount-chain';
import { getDerivedFixedPriceData } from './fixed-discounts';

const siteId = CountrySiteId.Brazil;

function createProduct(codes: Record<string, number>, welcome = 5): CatalogueProductRecord {
  return {
    id: 1,
    listPriceValue: 10,
    VAT: 20,
    discount: {
      contractualDiscount: { percent: 10 },
      promotionalDiscounts: Object.entries(codes).map(([discountTypeCode, percent]) => ({
        discountTypeCode,
        percent,
      })),
      welcomeDiscount: { percent: welcome },
    },
  };
}

const runChain = (product: CatalogueProductRecord, site: number = siteId) =>
  calculateContractualAndOCHPromoDiscounts({
    product,
    quantity: 10,
    siteId: site,
    isProductBff: true,
  });

describe('the chain of discount codes', () => {
  it('applies each discount to the price after the previous ones', () => {
    expect(runChain(createProduct({ ZD44: 10, ZD34: 50 }))).toMatchObject({
      finalListPriceValue: 100,
      finalContractualDiscount: 10,
      finalPromotionalDiscount: 9,
      finalZD34PromotionalDiscount: 40.5,
      calculationsWithZD44: { finalDiscount: 19, netPrice: 81, finalTax: 16.2, finalPrice: 97.2 },
      calculationsWithZD34: {
        finalDiscount: 59.5,
        netPrice: 40.5,
        finalTax: 8.1,
        finalPrice: 48.6,
      },
      calculationsWithWelcomeDiscount: { finalDiscount: 4.5, netPrice: 85.5, finalPrice: 102.6 },
    });
  });

  it('only runs on its sites, and for products that have prices', () => {
    const product = createProduct({ ZD34: 50 });
    const notRun = { isDiscountTypesForVanAndPreSellWithBffEnabled: false, finalListPriceValue: 0 };
    expect(runChain(product, CountrySiteId.Chile)).toMatchObject(notRun);
    expect(
      calculateContractualAndOCHPromoDiscounts({ product, quantity: 10, siteId }),
    ).toMatchObject(notRun);
  });

  it('starts from the base price if the list price is missing', () => {
    const product = { ...createProduct({}), listPriceValue: undefined, basePriceValue: 9 };
    expect(runChain(product)).toMatchObject({ finalListPriceValue: 90 });
  });

  it.each([
    ['ZD34 when it applies', { ZD44: 10, ZD34: 50 }, 48.6],
    ['ZD44 when that alone applies', { ZD44: 10 }, 97.2],
    ['the welcome discount when no code does', {}, 102.6],
  ])('results in the price of %s', (_case, codes, price) => {
    const product = createProduct(codes);
    const details = runChain(product);
    const fixed = getDerivedFixedPriceData([], product, 10, siteId, 2, false, true, details);
    expect(GetDerivedPriceData([], product, 10, fixed, details, siteId)).toMatchObject({
      price,
      discount: 0,
    });
    const { amounts } = getChainAmounts(details, 0);
    const { subTotal, contractualDiscount, promotionalDiscount, welcomeDiscount } = amounts;
    const net = subTotal - contractualDiscount - promotionalDiscount - welcomeDiscount;
    expect(net * 1.2).toBeCloseTo(price, 10);
  });

  it("grants the larger of the product's own promotion and ZD34", () => {
    const details = runChain(createProduct({ ZD34: 10 }));
    expect(getChainAmounts(details, 8.99).keepsPromotions).toBe(false);
    expect(getChainAmounts(details, 9)).toMatchObject({
      keepsPromotions: true,
      amounts: { promotionalDiscount: 0, welcomeDiscount: 4.5 },
    });
    const compare = (discountTypeCode: string, discount: number, isProductBff = true) =>
      checkIfZD51IsGreaterThanZD34({
        isProductBff,
        discountTypeCode,
        promotionalDiscountValue: 3,
        priceData: { discount },
      });
    expect([compare('ZD34', 3), compare('ZD44', 0), compare('ZD34', 9, false)]).toEqual([
      true,
      false,
      null,
    ]);
  });

  it('calculates the amounts by code for a product with adjustments', () => {
    const adjustments = [
      { type: 'ZD01', rate: -10 },
      { type: 'ZD44', rate: -5 },
    ];
    const product = { id: 1, basePriceValue: 20, VAT: 10, adjustments };
    expect(getPricesByDiscountTypes(5, product, ['ZD01'])).toEqual({
      total: 94.05,
      taxAmount: 8.55,
      contractualDiscountAmount: 10,
      promotionalDiscountZD44Amount: 4.5,
      promotionalDiscountZD34Amount: 0,
    });
  });
});
