import { useState } from 'react';
import { readConfiguration } from '#/api/configuration-values';
import type { CategoryConfigurationRecord, PricedLineRecord } from '#/domain/pricing/types';
import { useAppStore } from '#/state/hooks';
import type { StoreRecord } from '#/state/store/types';
import { calculateMinimumOrder as calculateByCategory } from './minimum-order/by-category';
import { calculateMinimumOrder as calculateByStore } from './minimum-order/by-store';

export interface MinimumOrderValue {
  amount: number;
  unit: number;
}

export function useMinimumOrderUseCase() {
  const store = useAppStore();
  return {
    getMinimumOrderValue: (
      currentStore: StoreRecord | undefined,
      lines: readonly PricedLineRecord[],
      categories: readonly CategoryConfigurationRecord[],
    ) => {
      const configuration = readConfiguration(store.getState().global.featureFlags);
      return configuration.ProductCatalog_UseCategoriesAPI
        ? calculateByCategory(lines, categories)
        : calculateByStore(currentStore);
    },
  };
}

/** An unchanged value stays the same object. */
const keep = (held: MinimumOrderValue, next: MinimumOrderValue) =>
  held.amount === next.amount && held.unit === next.unit ? held : next;

/** What an order has to reach at each warehouse, as it was when it was last asked for. */
export function useMinimumOrderValue() {
  const state = useAppStore();
  const { getMinimumOrderValue } = useMinimumOrderUseCase();

  const read = () => {
    const { product, productCart, store } = state.getState();
    const { categoriesLoadedFromAPI } = product;
    const goods = productCart.cartProducts.cartproducts.filter(
      (line) => !line.product.isRewardProduct,
    );
    const minimum = getMinimumOrderValue(store.currentStore, goods, categoriesLoadedFromAPI);
    return {
      internalMOValue: { amount: minimum.internalValue, unit: minimum.internalMouValue },
      externalMOValue: { amount: minimum.externalValue, unit: minimum.externalMouValue },
    };
  };
  const [values, setValues] = useState(read);

  return {
    ...values,
    fetchMinimumOrderValue: () => {
      const next = read();
      setValues((held) => ({
        internalMOValue: keep(held.internalMOValue, next.internalMOValue),
        externalMOValue: keep(held.externalMOValue, next.externalMOValue),
      }));
    },
  };
}
