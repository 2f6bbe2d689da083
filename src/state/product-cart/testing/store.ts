import type { ApiConfig } from '#/api/api-config';
import { PromoConditionType, PromotionType } from '#/constants';
import { createTestStore } from '#/testing/store';
import type { RecordId } from '#/types/common';
import type { CatalogueProductRecord } from '#/types/products';
import type { PromotionRuleRecord } from '#/types/promotions';
import { productsFormattedSuccess } from '../actions';
import { changeCart } from '../changes';
import type { FormattedProductsRequest } from '../types';

/** Creates the app's Redux store with actions that load the data for carts. */
export function createCartStore(build: Partial<ApiConfig> = {}) {
  const app = createTestStore({}, build);
  return {
    ...app,
    getCart: () => app.getState().productCart,
    loadCatalogue: (
      products: CatalogueProductRecord[],
      request: Partial<FormattedProductsRequest> = {},
    ) =>
      app.dispatch(
        changeCart(productsFormattedSuccess, { isProductBff: true, products, ...request }),
      ),
  };
}

export function createProduct(
  id: RecordId,
  price: number,
  fields: Partial<CatalogueProductRecord> = {},
): CatalogueProductRecord {
  return { id, externalId: `x-${id}`, listPriceValue: price, categoryType: 'SNACKS', ...fields };
}

const { Product } = PromoConditionType;

/** Returns the product with a promotion: one `gift` for every `threshold` units. */
export function withGift(
  product: CatalogueProductRecord,
  gift: CatalogueProductRecord,
  threshold: number,
): CatalogueProductRecord {
  const promo = {
    type: PromotionType.BUYXGETY,
    fields: [{ buy_qty: threshold }, { reward_qty: 1 }],
  };
  const buyXGetY = {
    promo,
    promoCondition: [{ type: Product, products: [product.id] }],
    promoId: `gift-${product.id}`,
    freeProduct: gift,
  };
  return { ...product, discount: { promotion: { buyXGetY } } };
}

/**
 * Creates a promotion rule: the user may pick one of the gifts for every `threshold` units of the
 * products.
 */
export function createPickRule(products: RecordId[], threshold: number): PromotionRuleRecord {
  const type = PromotionType.BuyXGetYFromList;
  const fields = [{ buy_qty: threshold }, { reward_qty: 1 }];
  return { id: 'pick', actions: [{ type, fields }], conditions: [{ type: Product, products }] };
}
