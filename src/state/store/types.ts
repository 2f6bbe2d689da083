import type { ProgressRecord } from '#/types/account';
import type { StoreAccessMap, StoreRecord } from '#/types/stores';

/** The stores of an account response, prepared for the slice. */
export interface StoreData {
  stores?: StoreRecord[];
  defaultStore?: StoreRecord;
  options?: { updateCurrentStore?: boolean };
}

/** The signed-in user's stores, and the current one. Saved. */
export interface StoreState {
  allStores?: StoreRecord[];
  stores?: StoreRecord[];
  currentStore?: StoreRecord;
  currentStoreId?: string;
  storeType?: string;
  storeLength?: number;
  accessList?: StoreAccessMap;
  nbaDetails?: { data?: ProgressRecord };
  smartOrderStatus?: { data?: { smartOrderStatus?: string } };
}
