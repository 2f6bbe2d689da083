import { getMOAValue } from '#/domain/pricing/warehouse-split';
import type { StoreRecord } from '#/types/stores';

/** Amounts of money, and units (`Mou`), that an order has to reach at each warehouse. */
export interface MinimumOrder {
  internalValue: number;
  externalValue: number;
  internalMouValue: number;
  externalMouValue: number;
}

/** Returns the minimum amounts that apply to the store as a whole. */
export function getMinimumOfStore(store: StoreRecord | undefined): MinimumOrder {
  return {
    internalValue: getMOAValue(store, 'internalMOA'),
    externalValue: getMOAValue(store, 'externalMOA'),
    internalMouValue: getMOAValue(store, 'internalMOUn'),
    externalMouValue: getMOAValue(store, 'externalMOUn'),
  };
}
