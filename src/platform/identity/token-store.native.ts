import { secureStorage } from '#/platform/secure-storage';
import type { TokenStore } from './types';

const key = 'identity.tokens';

export const tokenStore: TokenStore = {
  read: () => secureStorage.get(key),
  write: (text) => secureStorage.set(key, text),
  remove: () => secureStorage.remove(key),
};
