import type { SecretStore } from './types';

/** A browser has no place for secrets that a script on the page couldn't read: it keeps none. */
export const secureStorage: SecretStore = {
  get: async () => null,
  set: async () => {},
  remove: async () => {},
  clear: async () => {},
};
