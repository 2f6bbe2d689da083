import { secretStore } from '#/platform/secret-store';
import type { TokenStore } from './types';

const key = 'identity.tokens';

export const tokenStore: TokenStore = {
  read: () => secretStore.get(key),
  write: (text) => secretStore.set(key, text),
  remove: () => secretStore.remove(key),
};
