import { JiraStatus, permissions } from '#/constants';

export function MatchPermissionRoles(
  roles: readonly string[],
  permission: string | null | undefined,
): boolean {
  return roles.includes(permission?.toUpperCase() ?? '');
}

/** Returns true if a store collects points but can't order in the app. */
export const onlyCollects = (permission: string | null | undefined): boolean =>
  MatchPermissionRoles([permissions.CE], permission);

/** Returns true if a store can order but doesn't collect points. */
export const onlyOrders = (permission: string | null | undefined): boolean =>
  MatchPermissionRoles([permissions.DO], permission);

/** Returns true if a store can order, with or without points. Returns false for an unknown role. */
export const placesOrders = (permission: string | null | undefined): boolean =>
  MatchPermissionRoles([permissions.CEDO, permissions.DO], permission);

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
