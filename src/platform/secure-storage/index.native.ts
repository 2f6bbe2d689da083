import * as SecureStore from 'expo-secure-store';
import type { SecretStore } from './types';

// The phone can't list its secrets, and keeps them when the app is removed and installed again:
// their names have to lie beside them. Read and written without a wait, so that two changes at once
// can't lose a name.
const namesKey = 'secret-store.names';

// At night the background sync renews the tokens of a locked iPhone, where other secrets can't be
// written. The tokens before them are used up: the user would have to sign in again.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

function readNames(): string[] {
  return JSON.parse(SecureStore.getItem(namesKey) ?? '[]');
}

export const secureStorage: SecretStore = {
  get: (key) => SecureStore.getItemAsync(key),
  async set(key, value) {
    const names = readNames();
    if (!names.includes(key)) {
      SecureStore.setItem(namesKey, JSON.stringify([...names, key]), options);
    }
    await SecureStore.setItemAsync(key, value, options);
  },
  remove: (key) => SecureStore.deleteItemAsync(key),
  async clear() {
    await Promise.all(readNames().map((key) => SecureStore.deleteItemAsync(key)));
    await SecureStore.deleteItemAsync(namesKey);
  },
};
