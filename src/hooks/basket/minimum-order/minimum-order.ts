import { readConfiguration } from '#/api/configuration-values';
import type { RootState } from '#/state/root-state';
import { calculateMinimumOrder as calculateByCategory } from './by-category';
import { calculateMinimumOrder as calculateByStore } from './by-store';

/** Returns the minimum amounts for this basket at each warehouse. */
export function getMinimumOrderValue({ global, product, productCart, store }: RootState) {
  const goods = productCart.cartProducts.cartproducts.filter(
    (line) => !line.product.isRewardProduct,
  );
  const minimum = readConfiguration(global.featureFlags).ProductCatalog_UseCategoriesAPI
    ? calculateByCategory(goods, product.categoriesLoadedFromAPI)
    : calculateByStore(store.currentStore);
  return {
    internalMOValue: { amount: minimum.internalValue, unit: minimum.internalMouValue },
    externalMOValue: { amount: minimum.externalValue, unit: minimum.externalMouValue },
  };
}
