import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';
import { randomHex } from '#/platform/random';

const encryptedId = 'fast-store';
const plainId = 'mmkv.default';
const plainTaken = 'fast-store.plain-taken';

const keyName = 'fast-store.key';
// A service of its own keeps the key out of reach of whoever clears the secret store. The
// background sync runs while the phone is locked.
const keyOptions: SecureStore.SecureStoreOptions = {
  keychainService: 'fast-store',
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

function makeKey(): string {
  // What an earlier key encrypted (a store that came back from a backup) can't be read any more.
  deleteMMKV(encryptedId);
  const key = randomHex(16);
  SecureStore.setItem(keyName, key, keyOptions);
  return key;
}

/**
 * Takes over a store from before the encryption. An open store must not be deleted, so the copied
 * one goes at the next start.
 */
function takePlainStore(store: MMKV) {
  if (!existsMMKV(plainId)) return;
  if (store.contains(plainTaken)) {
    deleteMMKV(plainId);
    return;
  }
  const plain = createMMKV({ id: plainId });
  store.importAllFrom(plain);
  store.set(plainTaken, true);
  plain.clearAll();
}

/** With a key that nobody keeps. What is stored stays for a start that can read it. */
function openStoreOfThisRun(): MMKV {
  const id = 'fast-store.this-run';
  deleteMMKV(id);
  return createMMKV({ id, encryptionKey: randomHex(16), encryptionType: 'AES-256' });
}

export const isKept = ({ id }: MMKV) => id === encryptedId;

export function openEncryptedStore(): MMKV {
  let encryptionKey: string;
  try {
    encryptionKey = SecureStore.getItem(keyName, keyOptions) ?? makeKey();
  } catch (error) {
    console.warn('The phone keeps back the key of the stored values.', error);
    return openStoreOfThisRun();
  }
  const store = createMMKV({ id: encryptedId, encryptionKey, encryptionType: 'AES-256' });
  takePlainStore(store);
  return store;
}
