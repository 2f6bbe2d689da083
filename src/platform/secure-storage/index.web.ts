import type { SecureStorage } from './types';

/** Stores nothing: in a browser, any script on the page could read the secrets. */
export const secureStorage: SecureStorage = {
  get: async () => null,
  set: async () => {},
  remove: async () => {},
  clear: async () => {},
};
