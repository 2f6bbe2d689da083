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
  /** The same stores as `allStores`, but some changes of a single store are missing. */
  stores?: StoreRecord[];
  currentStore?: StoreRecord;
  /** Kept after signing out, to recognise the same store at the next sign-in. */
  currentStoreId?: string;
  /** Permissions of the current store. */
  storeType?: string;
  /** Number of the user's stores. */
  storeLength?: number;
  accessList?: StoreAccessMap;
  nbaDetails?: { data?: ProgressRecord };
  smartOrderStatus?: { data?: { smartOrderStatus?: string } };
}
