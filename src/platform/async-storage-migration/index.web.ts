import type { LegacyStore } from './types';

/** No earlier version ran in a browser. */
export const legacyStore: LegacyStore = {
  keys: async () => [],
  read: async () => [],
  remove: async () => {},
};
