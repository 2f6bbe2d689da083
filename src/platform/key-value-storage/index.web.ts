import { indexedDbBacking } from './indexed-db';
import { isOfDevice } from './owners';
import type { FastStore, StoredValue } from './types';
import { takePlace, withFreePlace } from './window-place';
import { WriteBehind } from './write-behind';

/** Tokens and whose they are: kept for the life of the tab, and never written to the disk. */
const sessionKeys = new Set(['accessToken', 'account.id', 'identity.tokens', 'identity.ended']);
const session = new Map<string, string>();

// Other tabs hold the same values in memory, and must hear of a change.
const otherTabs = new BroadcastChannel('fast-store');

const backing = indexedDbBacking('fast-store');
const lasting = new WriteBehind(backing, (keys) => otherTabs.postMessage(keys));

let place = 0;

/** Where a value stands: the device's in one spot for all tabs, the others in each one's own. */
const locate = (key: string) => (isOfDevice(key) || place === 0 ? key : `${key}#${place}`);

function isOurs(spot: string): boolean {
  const [key = ''] = spot.split('#');
  return locate(key) === spot;
}

/** What tabs that are closed have left in places that nobody may take again. */
async function clearFreePlaces(spots: string[]): Promise<void> {
  const left = spots.filter((spot) => spot.includes('#'));
  for (const spot of left) {
    await withFreePlace(Number(spot.split('#')[1]), () => backing.write([[spot, undefined]]));
  }
}

/** A browser that keeps no data for a page throws at the mere mention of its storage. */
function withSessionStorage(step: (storage: Storage) => void) {
  try {
    step(sessionStorage);
  } catch (error) {
    console.warn('The browser keeps no data for this page.', error);
  }
}

function read(key: string): StoredValue | undefined {
  return sessionKeys.has(key) ? session.get(key) : lasting.get(locate(key));
}

function remove(key: string) {
  if (!sessionKeys.has(key)) {
    lasting.set(locate(key), undefined);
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
  otherTabs.onmessage = (event: MessageEvent<string[]>) =>
    lasting.refresh(event.data.filter(isOurs));
  window.addEventListener('pagehide', () => lasting.flush());
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) lasting.flush();
  });
  try {
    place = await takePlace();
    const left = await lasting.load(isOurs);
    clearFreePlaces(left).catch(() => {});
  } catch (error) {
    isKept = false;
    console.warn('The browser keeps no data for this page.', error);
  }
}

let loading: Promise<void> | undefined;

export const keyValueStorage: FastStore = {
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
      lasting.set(locate(key), value);
      return;
    }
    session.set(key, String(value));
    withSessionStorage((storage) => storage.setItem(key, String(value)));
  },
  remove,
  clear() {
    for (const key of session.keys()) remove(key);
    for (const spot of lasting.keys()) lasting.set(spot, undefined);
  },
  flush: () => lasting.flush(),
  isKept: () => isKept,
};
