import type { StoreAccessMap } from '#/state/store/types';

/** Whether a store may use something. What its list says nothing about, it may. */
export const mayUse =
  (accessList: StoreAccessMap | undefined) =>
  (name: keyof StoreAccessMap): boolean => {
    const access = accessList?.[name];
    return access === undefined || Boolean(access);
  };
