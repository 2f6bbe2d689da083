import { legacyStore } from '#/platform/async-storage-migration';
import { keyValueStorage } from '#/platform/key-value-storage';
import { owners, type StoredKey } from '#/platform/key-value-storage/owners';
import { secureStorage } from '#/platform/secure-storage';

const migrationDone = 'migrationDone';

const isMissing = (value: unknown) => value === null || value === undefined;

/** Returns the stored value: null for a missing key, an empty string for an unreadable value. */
export function getLocalItem<Value = unknown>(key: StoredKey): Value | '' | null {
  try {
    const text = keyValueStorage.getText(key);
    return text ? JSON.parse(text) : null;
  } catch {
    return '';
  }
}

/** Stores a value. Null and undefined leave the earlier one in place. */
export function setLocalItem(key: StoredKey, value: unknown): void {
  if (isMissing(value)) return;
  try {
    keyValueStorage.set(key, JSON.stringify(value));
  } catch {
    // Keep the earlier value, and don't let the screen fail.
  }
}

export function removeLocalItem(key: StoredKey): void {
  try {
    keyValueStorage.remove(key);
  } catch {
    // Keep the value, and don't let the screen fail.
  }
}

/**
 * Removes the data of the previous store, or of a user who signs out, including that of their
 * store.
 */
export function removeItemsOf(owner: 'store' | 'user'): void {
  for (const [key, keyOwner] of Object.entries(owners)) {
    if (keyOwner === 'store' || keyOwner === owner) removeLocalItem(key as StoredKey);
  }
}

export function clearLocalStorage(): void {
  try {
    keyValueStorage.clear();
  } catch {
    // Keep the value, and don't let the screen fail.
  }
}

/**
 * Migrates data that an earlier version of the app has stored. Call it before the Redux store is
 * created. Rejects after a failure, and the next start tries again.
 */
export async function migrateOldData(): Promise<void> {
  // In a storage that is lost at the next start, the old data would be lost with it.
  if (!keyValueStorage.isKept() || keyValueStorage.getFlag(migrationDone)) return;
  const keys = await legacyStore.keys();
  if (keys.length > 0) {
    for (const [key, text] of await legacyStore.read(keys)) {
      // After a failed attempt the app has continued, and may have stored a newer value.
      if (text !== null && !keyValueStorage.has(key)) keyValueStorage.set(key, text);
    }
    await legacyStore.remove(keys);
  }
  keyValueStorage.set(migrationDone, true);
}

export async function setEncryptedItem(key: StoredKey, value: unknown): Promise<void> {
  if (isMissing(value)) return;
  await secureStorage.set(key, JSON.stringify(value)).catch(() => {});
}

export async function getEncryptedItem<Value = unknown>(
  key: StoredKey,
  fallback: Value | null = null,
): Promise<Value | null> {
  try {
    const text = await secureStorage.get(key);
    return text ? JSON.parse(text) : fallback;
  } catch {
    return fallback;
  }
}

export async function removeEncryptedStorage(key: StoredKey): Promise<void> {
  await secureStorage.remove(key).catch(() => {});
}

export async function clearEncryptedStorage(): Promise<void> {
  await secureStorage.clear().catch(() => {});
}
