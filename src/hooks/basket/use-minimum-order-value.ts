import { useState } from 'react';
import { useStore } from 'react-redux';
import { readConfiguration } from '#/api/configuration-values';
import type { CategoryConfigurationRecord, PricedLineRecord } from '#/domain/pricing/types';
import type { RootState } from '#/state/root-state';
import type { StoreRecord } from '#/state/store/types';
import { calculateMinimumOrder as calculateByCategory } from './minimum-order/by-category';
import { calculateMinimumOrder as calculateByStore } from './minimum-order/by-store';

export interface MinimumOrderValue {
  amount: number;
  unit: number;
}

export function useMinimumOrderUseCase() {
  const store = useStore<RootState>();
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

/** What an order has to reach at each warehouse, as it was when it was last asked for. */
export function useMinimumOrderValue() {
  const state = useStore<RootState>();
  const { getMinimumOrderValue } = useMinimumOrderUseCase();

  const read = () => {
    const { product, productCart, store } = state.getState();
    const goods = productCart.cartProducts.cartproducts.filter(
      (line) => !line.product.isRewardProduct,
    );
    const minimum = getMinimumOrderValue(
      store.currentStore,
      goods,
      product.categoriesLoadedFromAPI,
    );
    return {
      internal: { amount: minimum.internalValue, unit: minimum.internalMouValue },
      external: { amount: minimum.externalValue, unit: minimum.externalMouValue },
    };
  };

  const first = useState(read)[0];
  const [internalMOValue, setInternal] = useState<MinimumOrderValue>(first.internal);
  const [externalMOValue, setExternal] = useState<MinimumOrderValue>(first.external);

  /** An unchanged value stays the same object. */
  const keep = (next: MinimumOrderValue) => (held: MinimumOrderValue) =>
    held.amount === next.amount && held.unit === next.unit ? held : next;
  return {
    internalMOValue,
    externalMOValue,
    fetchMinimumOrderValue: () => {
      const { external, internal } = read();
      setInternal(keep(internal));
      setExternal(keep(external));
    },
  };
}
