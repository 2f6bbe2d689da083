import * as SecureStore from 'expo-secure-store';
import type { SecretStore } from './types';

// The phone can't list its secrets, and keeps them when the app is removed and installed again:
// their names have to lie beside them. Read and written without a wait, so that two changes at once
// can't lose a name.
const namesKey = 'secret-store.names';

function readNames(): string[] {
  return JSON.parse(SecureStore.getItem(namesKey) ?? '[]');
}

export const secretStore: SecretStore = {
  get: (key) => SecureStore.getItemAsync(key),
  async set(key, value) {
    const names = readNames();
    if (!names.includes(key)) SecureStore.setItem(namesKey, JSON.stringify([...names, key]));
    await SecureStore.setItemAsync(key, value);
  },
  remove: (key) => SecureStore.deleteItemAsync(key),
  async clear() {
    await Promise.all(readNames().map((key) => SecureStore.deleteItemAsync(key)));
    await SecureStore.deleteItemAsync(namesKey);
  },
};
