import { keyValueStorage } from '#/platform/key-value-storage';
import type { TokenStore } from './types';

/** The fast store keeps this key for the life of the tab only. */
const key = 'identity.tokens';

export const tokenStore: TokenStore = {
  read: async () => keyValueStorage.getText(key),
  write: async (text) => keyValueStorage.set(key, text),
  remove: async () => keyValueStorage.remove(key),
};
