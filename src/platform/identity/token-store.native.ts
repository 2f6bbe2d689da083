import { secureStorage } from '#/platform/secure-storage';
import type { EndedTokens, KeptTokens, TokenStore } from './types';

const key = 'identity.tokens';
const endedKey = 'identity.ended';

/**
 * The tokens, not only on the disk: a full disk takes none, and the refresh token before them is
 * used up.
 */
let held: KeptTokens | undefined;

export const tokenStore: TokenStore = {
  async read() {
    if (held) return held;
    const text = await secureStorage.get(key);
    return text ? JSON.parse(text) : undefined;
  },
  async write(tokens) {
    held = tokens;
    await secureStorage.set(key, JSON.stringify(tokens)).catch(() => {});
  },
  async remove() {
    held = undefined;
    await secureStorage.remove(key);
  },
  renew: (step) => step(),
};

export const endedTokens: EndedTokens = {
  read: async () => JSON.parse((await secureStorage.get(endedKey)) ?? '[]'),
  write: (tokens) =>
    tokens.length
      ? secureStorage.set(endedKey, JSON.stringify(tokens))
      : secureStorage.remove(endedKey),
};
