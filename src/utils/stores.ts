import { JiraStatus, permissions } from '#/constants';

/** Whether the permission is one of the roles. */
export function MatchPermissionRoles(
  roles: readonly string[],
  permission: string | null | undefined,
): boolean {
  return roles.includes(permission?.toUpperCase() ?? '');
}

/** Whether a store collects points and orders nothing in the app. */
export const onlyCollects = (permission: string | null | undefined): boolean =>
  MatchPermissionRoles([permissions.CE], permission);

/** Whether a store orders and collects no points. */
export const onlyOrders = (permission: string | null | undefined): boolean =>
  MatchPermissionRoles([permissions.DO], permission);

/** Whether a store orders, with or without points. One whose role is unknown doesn't. */
export const placesOrders = (permission: string | null | undefined): boolean =>
  MatchPermissionRoles([permissions.CEDO, permissions.DO], permission);

/**
 * Whether a store can be worked in where the papers of stores are checked. Its status is null when
 * nobody has begun to check them. Without any, the check could not be asked, which bars nobody.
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

/** The stores with the selected one on top. */
export function updatedStoreList<T extends { storeId: string }>(
  stores: readonly T[],
  selectedStore: { storeId: string } | null | undefined,
): T[] {
  const isSelected = (store: T) => store.storeId === selectedStore?.storeId;
  return [...stores.filter(isSelected), ...stores.filter((store) => !isSelected(store))];
}
