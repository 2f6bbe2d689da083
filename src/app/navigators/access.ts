import type { StoreAccessMap } from '#/types/stores';

/**
 * Returns a function that checks whether a store may use a feature. Features that its list doesn't
 * contain are allowed.
 */
export const mayUse =
  (accessList: StoreAccessMap | undefined) =>
  (name: keyof StoreAccessMap): boolean => {
    const access = accessList?.[name];
    return access === undefined || Boolean(access);
  };
