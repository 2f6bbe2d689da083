import { JiraStatus, permissions } from '#/constants';
import type { StoreRecord } from '#/types/stores';

/**
 * Returns true if a store is of one of these types: CE, DO or CEDO. Records call the type the
 * store's "permissions".
 */
export function MatchPermissionRoles(
  types: readonly string[],
  storeType: string | null | undefined,
): boolean {
  return types.includes(storeType?.toUpperCase() ?? '');
}

/** Returns true if a store collects points but can't order in the app. */
export const onlyCollects = (storeType: string | null | undefined): boolean =>
  MatchPermissionRoles([permissions.CE], storeType);

/** Returns true if a store can order but doesn't collect points. */
export const onlyOrders = (storeType: string | null | undefined): boolean =>
  MatchPermissionRoles([permissions.DO], storeType);

/** Returns true if a store can order, with or without points. Returns false for an unknown type. */
export const placesOrders = (storeType: string | null | undefined): boolean =>
  MatchPermissionRoles([permissions.CEDO, permissions.DO], storeType);

/** Returns true if the store's type is one with which a user may sign in. */
export const isPermittedStore = (store: Pick<StoreRecord, 'permissions'> | undefined): boolean =>
  MatchPermissionRoles(Object.values(permissions), store?.permissions);

/**
 * Returns the stores that the user can work in. Nothing loads in one without an id. Without a
 * default store whose type came, the user couldn't sign in, so the first sound store becomes the
 * default.
 */
export function listUsableStores(stores: StoreRecord[]): StoreRecord[] {
  const known = stores.filter(({ storeId }) => storeId);
  if (known.find((store) => store.default === true)?.permissions) return known;
  const permitted = known.filter(isPermittedStore);
  if (permitted.length === 0) return stores;
  return permitted.map((store, index) => ({ ...store, default: index === 0 }));
}

/**
 * Returns true if the store's documents are approved, in countries that check them. The status is
 * null if the check hasn't started. It is undefined if the status couldn't be requested, which
 * doesn't block the user.
 */
export const isEnrolled = ({
  enrolledJiraStatus: status,
}: {
  enrolledJiraStatus?: string | null;
}): boolean => status === undefined || status === JiraStatus.Done;

/** In Turkey only away-from-home customers buy on credit. */
export function isEligibleForCreditManagement(
  isEnabled: boolean,
  afhStore: boolean | string | undefined,
  isTurkey: boolean,
): boolean {
  return isEnabled && (!isTurkey || Boolean(afhStore));
}

/** Moves the selected store to the top of the list. */
export function updatedStoreList<T extends { storeId: string }>(
  stores: readonly T[],
  selectedStore: { storeId: string } | null | undefined,
): T[] {
  const isSelected = (store: T) => store.storeId === selectedStore?.storeId;
  return [...stores.filter(isSelected), ...stores.filter((store) => !isSelected(store))];
}
