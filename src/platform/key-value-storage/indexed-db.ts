import type { StoredValue } from './types';
import type { Backing, Changes } from './write-behind';

const storeName = 'values';

function answer<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function openDatabase(name: string): Promise<IDBDatabase> {
  const request = indexedDB.open(name, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(storeName);
  return answer(request);
}

/** One step with the values of a database that nobody keeps open. */
export async function withValues<T>(
  name: string,
  mode: IDBTransactionMode,
  step: (values: IDBObjectStore) => IDBRequest<T>,
): Promise<T> {
  const database = await openDatabase(name);
  try {
    return await answer(step(database.transaction(storeName, mode).objectStore(storeName)));
  } finally {
    // The browser first ends what is under way.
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
        answer(store.getAllKeys()),
        answer<StoredValue[]>(store.getAll()),
      ]);
      return new Map(stored.map((value, index) => [String(keys[index]), value]));
    },
    async read(keys) {
      const store = values('readonly');
      return Promise.all(
        keys.map(async (key): Promise<Changes[number]> => [key, await answer(store.get(key))]),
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
        // Without this the browser commits in a later turn, which a closing page doesn't get.
        store.transaction.commit();
      });
    },
  };
}
