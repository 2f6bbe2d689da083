import { indexedDbBacking } from './indexed-db';
import type { FastStore, StoredValue } from './types';
import { WriteBehind } from './write-behind';

/** Tokens: kept for the life of the tab, and never written to the disk by this store. */
const sessionKeys = new Set(['accessToken', 'identity.tokens']);
const session = new Map<string, string>();

// Other tabs hold the same values in memory, and must hear of a change.
const otherTabs = new BroadcastChannel('fast-store');

const lasting = new WriteBehind(indexedDbBacking('fast-store'), (keys) =>
  otherTabs.postMessage(keys),
);

/** A browser that keeps no data for a page throws at the mere mention of its storage. */
function withSessionStorage(step: (storage: Storage) => void) {
  try {
    step(sessionStorage);
  } catch (error) {
    console.warn('The browser keeps no data for this page.', error);
  }
}

function read(key: string): StoredValue | undefined {
  return sessionKeys.has(key) ? session.get(key) : lasting.get(key);
}

function remove(key: string) {
  if (!sessionKeys.has(key)) {
    lasting.set(key, undefined);
    return;
  }
  session.delete(key);
  withSessionStorage((storage) => storage.removeItem(key));
}

let isKept = true;

async function load() {
  withSessionStorage((storage) => {
    for (const key of sessionKeys) {
      const value = storage.getItem(key);
      if (value !== null) session.set(key, value);
    }
  });
  otherTabs.onmessage = (event: MessageEvent<string[]>) => lasting.refresh(event.data);
  window.addEventListener('pagehide', () => lasting.flush());
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) lasting.flush();
  });
  await lasting.load().catch((error) => {
    isKept = false;
    console.warn('The browser keeps no data for this page.', error);
  });
}

let loading: Promise<void> | undefined;

export const fastStore: FastStore = {
  prepare() {
    loading ??= load();
    return loading;
  },
  getText(key) {
    const value = read(key);
    return typeof value === 'string' ? value : undefined;
  },
  getFlag(key) {
    const value = read(key);
    return typeof value === 'boolean' ? value : undefined;
  },
  has: (key) => read(key) !== undefined,
  set(key, value) {
    if (!sessionKeys.has(key)) {
      lasting.set(key, value);
      return;
    }
    session.set(key, String(value));
    withSessionStorage((storage) => storage.setItem(key, String(value)));
  },
  remove,
  clear() {
    for (const key of [...session.keys(), ...lasting.keys()]) remove(key);
  },
  flush: () => lasting.flush(),
  isKept: () => isKept,
};
