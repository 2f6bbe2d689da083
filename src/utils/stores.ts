/** Whether the permission is one of the roles. */
export function MatchPermissionRoles(
  roles: readonly string[],
  permission: string | null | undefined,
): boolean {
  return roles.includes(permission?.toUpperCase() ?? '');
}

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
