import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';
import { randomHex } from '#/platform/random';

const encryptedId = 'fast-store';
const plainId = 'mmkv.default';
const plainTaken = 'fast-store.plain-taken';

const keyName = 'fast-store.key';
// The key has a keychain service of its own, so that clearing the secure storage doesn't delete it.
// It must be readable while the phone is locked, for the background sync.
const keyOptions: SecureStore.SecureStoreOptions = {
  keychainService: 'fast-store',
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

function makeKey(): string {
  const key = randomHex(16);
  // Fails on an iPhone that nobody has unlocked since its start, on which an existing key can look
  // missing.
  SecureStore.setItem(keyName, key, keyOptions);
  // Data that was encrypted with an earlier key, such as a restored backup, is unreadable.
  deleteMMKV(encryptedId);
  return key;
}

/**
 * Migrates data from the earlier unencrypted storage. An open storage must not be deleted, so it is
 * deleted at the next start.
 */
function migratePlainStore(store: MMKV) {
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

/**
 * Opens a temporary storage, whose key isn't saved. The encrypted data stays for a later start that
 * can read it.
 */
function openTemporaryStore(): MMKV {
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
    console.warn('The key of the stored values could not be read.', error);
    return openTemporaryStore();
  }
  const store = createMMKV({ id: encryptedId, encryptionKey, encryptionType: 'AES-256' });
  migratePlainStore(store);
  return store;
}
