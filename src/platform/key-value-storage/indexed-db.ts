import type { StoredValue } from './types';
import type { Backing, Changes } from './write-behind';

const storeName = 'values';

function response<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function openDatabase(name: string): Promise<IDBDatabase> {
  const request = indexedDB.open(name, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(storeName);
  return response(request);
}

/** Opens the database, runs one step with its values, and closes it. */
export async function withValues<T>(
  name: string,
  mode: IDBTransactionMode,
  step: (values: IDBObjectStore) => IDBRequest<T>,
): Promise<T> {
  const database = await openDatabase(name);
  try {
    return await response(step(database.transaction(storeName, mode).objectStore(storeName)));
  } finally {
    // The browser completes pending transactions before closing.
    database.close();
  }
}

export function indexedDbBacking(name: string): Backing {
  let database: IDBDatabase | undefined;

  const values = (mode: IDBTransactionMode) => {
    if (!database) throw new Error('The browser keeps no data for this page.');
    return database.transaction(storeName, mode).objectStore(storeName);
  };

  return {
    async readAll() {
      database = await openDatabase(name);
      const store = values('readonly');
      const [keys, stored] = await Promise.all([
        response(store.getAllKeys()),
        response<StoredValue[]>(store.getAll()),
      ]);
      return new Map(stored.map((value, index) => [String(keys[index]), value]));
    },
    async read(keys) {
      const store = values('readonly');
      return Promise.all(
        keys.map(async (key): Promise<Changes[number]> => [key, await response(store.get(key))]),
      );
    },
    write(changes) {
      return new Promise((resolve, reject) => {
        const store = values('readwrite');
        for (const [key, value] of changes) {
          if (value === undefined) store.delete(key);
          else store.put(value, key);
        }
        store.transaction.oncomplete = () => resolve();
        store.transaction.onabort = () => reject(store.transaction.error);
        // Without `commit` the browser would write in a later task, which doesn't run while a page
        // is closing.
        store.transaction.commit();
      });
    },
  };
}
