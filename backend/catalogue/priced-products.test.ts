import type { CatalogueProductRecord } from '../../src/types/products';
import type { ProductPromotionEntry } from '../../src/types/promotions';

/** @jest-environment node */

import { updateProductItem } from '#/domain/pricing/product-prices';
import { GetPromotionalProducts } from '#/domain/pricing/promotion-rules';
import { GetOrderProduct } from '#/domain/pricing/promotions/order-product';
import { CountrySiteId, PromotionType } from '../../src/constants';
import { campaigns, cashDiscount, toRule } from './campaigns';
import { priceProducts } from './priced-products';
import { type CatalogueContext, describeContainers, describeProducts } from './products';
import { getDiscounts } from './terms';

const siteId = CountrySiteId.NewZealand;

/** Calculates prices as the app does if it gets rules instead of final prices. */
function priceInApp(
  catalogue: CatalogueContext,
  offered: typeof campaigns,
): CatalogueProductRecord[] {
  const products: CatalogueProductRecord[] = describeProducts(catalogue);
  const rules = { promotions: offered.map((campaign) => toRule(campaign, (en) => ({ en }))) };
  const { promotionalProducts } = GetPromotionalProducts(rules, products);
  const { welcomeDiscount } = getDiscounts(catalogue.storeId);
  return products.map((product) =>
    GetOrderProduct(
      product,
      'en',
      promotionalProducts,
      String,
      false,
      welcomeDiscount,
      siteId,
      false,
      false,
      false,
      undefined,
      describeContainers(catalogue),
    ),
  );
}

const round = (amount: number | undefined) => Number((amount ?? 0).toFixed(6));

function summarise(product: CatalogueProductRecord) {
  const { discount, VAT, depositPrice, netPriceValue, discountedBasePriceValue } = product;
  // The app knows no cash discounts but those that come with the products.
  const { fixed: _fixed, buyYGetCashDiscount: _cash, ...promotions } = discount?.promotion ?? {};
  const entries = Object.entries<ProductPromotionEntry | undefined>(promotions)
    .filter(([, entry]) => entry?.promoId && !entry.promo?.fields?.[6]?.withOutCondition)
    .map(([key, entry]) => {
      const prices = [entry?.fixedPricing ?? {}, ...(entry?.layeredPricing ?? [])];
      const amounts = prices.map(({ price, tax, unitPrice }) => [price, tax, unitPrice].map(round));
      return [key, { id: entry?.promoId, amounts: amounts.filter(([price]) => price) }];
    });
  return {
    VAT,
    amounts: [
      product.listPriceValue,
      product.listPriceValueWithTaxValue,
      discountedBasePriceValue,
      netPriceValue,
      product.derivedTax,
      depositPrice,
      discount?.contractualDiscount?.value,
      discount?.welcomeDiscount?.value,
    ].map(round),
    promotions: Object.fromEntries(entries),
  };
}

test.each(['500120', '500121'])(
  'store %s pays the same with rules and with final prices',
  (storeId) => {
    const catalogue: CatalogueContext = {
      country: 'NewZealand',
      url: '',
      storeId,
      stock: new Map(),
    };
    const { welcomeDiscount } = getDiscounts(storeId);
    const offered = campaigns.filter(({ isWelcome }) => welcomeDiscount > 0 || !isWelcome);
    const served = priceProducts(catalogue, offered).map((product) => updateProductItem(product));
    const kinds = new Set(
      served.flatMap(({ discount }) =>
        Object.values(discount?.promotion ?? {}).map(({ promo }) => promo?.type),
      ),
    );
    // A fixed amount takes nothing off carts, and the welcome discount is in every price.
    const { FIXED, WelcomeDiscount, ...others } = PromotionType;
    expect([...kinds].sort()).toEqual([...Object.values(others), cashDiscount].sort());
    expect(served.map(summarise)).toEqual(priceInApp(catalogue, offered).map(summarise));
  },
);
