import { readConfiguration } from '#/api/configuration-values';
import type { RootState } from '#/state/root-state';
import { getMinimumOfCategory } from './by-category';
import { getMinimumOfStore } from './by-store';

/** Returns the minimum amounts for this basket at each warehouse. */
export function getMinimumOrderValue({ global, product, productCart, store }: RootState) {
  const goods = productCart.cartProducts.cartproducts.filter(
    (line) => !line.product.isRewardProduct,
  );
  const minimum = readConfiguration(global.featureFlags).ProductCatalog_UseCategoriesAPI
    ? getMinimumOfCategory(goods, product.categoriesLoadedFromAPI)
    : getMinimumOfStore(store.currentStore);
  return {
    internalMOValue: { amount: minimum.internalValue, unit: minimum.internalMouValue },
    externalMOValue: { amount: minimum.externalValue, unit: minimum.externalMouValue },
  };
}
