import { Platform } from 'react-native';
import { secureStorage } from '#/platform/secure-storage';
import type { EndedTokens, StoredTokens, TokenStore } from './types';

const key = 'identity.tokens';
const endedKey = 'identity.ended';

/**
 * Also kept in memory: on a full disk the new tokens can't be saved, and the previous refresh token
 * is used up.
 */
let cachedTokens: StoredTokens | undefined;

export const tokenStore: TokenStore = {
  async read() {
    if (cachedTokens) return cachedTokens;
    try {
      const text = await secureStorage.get(key);
      return text ? JSON.parse(text) : undefined;
    } catch (error) {
      // Android can't decrypt them any longer, so the user has to sign in again. An iPhone that
      // nobody has unlocked since its start refuses only for now.
      if (Platform.OS === 'android') return undefined;
      throw error;
    }
  },
  async write(tokens) {
    cachedTokens = tokens;
    await secureStorage.set(key, JSON.stringify(tokens)).catch(() => {});
  },
  async remove() {
    cachedTokens = undefined;
    await secureStorage.remove(key);
  },
  // Needs no lock: there are no other tabs, and the client joins parallel calls.
  renew: (step) => step(),
};

export const endedTokens: EndedTokens = {
  read: async () => JSON.parse((await secureStorage.get(endedKey)) ?? '[]'),
  write: (tokens) =>
    tokens.length
      ? secureStorage.set(endedKey, JSON.stringify(tokens))
      : secureStorage.remove(endedKey),
};
