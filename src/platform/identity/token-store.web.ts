import { fastStore } from '#/platform/fast-store';
import type { TokenStore } from './types';

/** The fast store keeps this key for the life of the tab only. */
const key = 'identity.tokens';

export const tokenStore: TokenStore = {
  read: async () => fastStore.getText(key),
  write: async (text) => fastStore.set(key, text),
  remove: async () => fastStore.remove(key),
};
