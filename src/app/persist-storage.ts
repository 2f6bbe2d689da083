import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';
import { afterInteractions } from '#/platform/interactions';
import { keyValueStorage } from '#/platform/key-value-storage';
import type { StoreState } from '#/state/store/types';
import type { UserState } from '#/state/user/types';
import { isRecord } from '#/utils/records';

/** Key of the saved slices in `keyValueStorage`. */
const key = 'root';

type Slices = Readonly<Record<string, object>> & { readonly user?: UserState };

const getUserId = ({ user }: Slices) => user?.userDetail?.customers?.id;

/** Milliseconds from the last change until the state is saved. */
const debounceMs = 1_000;

/** Maximum of milliseconds that a change can wait when others keep following it. */
const maxDelayMs = 5_000;

const jsonCache = new WeakMap<object, string>();

/** Returns the cached JSON of an object. The cache lasts as long as the object does. */
function cacheJson(record: object, build: (record: object) => string): string {
  const text = jsonCache.get(record) ?? build(record);
  jsonCache.set(record, text);
  return text;
}

/**
 * Objects with more fields are tables, such as that of all texts, which are replaced as a whole.
 */
const maxFields = 100;

/** Like `JSON.stringify`, but reuses the JSON of unchanged objects. */
function encodeValue(value: unknown): string | undefined {
  if (!isRecord(value)) return JSON.stringify(value);
  if (Array.isArray(value)) {
    const entries: unknown[] = value;
    const encoded = entries.map((entry) =>
      isRecord(entry) ? cacheJson(entry, JSON.stringify) : (JSON.stringify(entry) ?? 'null'),
    );
    return `[${encoded.join()}]`;
  }
  return cacheJson(value, encodeRecord);
}

function encodeRecord(record: object): string {
  const entries = Object.entries(record);
  if (entries.length > maxFields) return JSON.stringify(record);
  const fields = entries.flatMap(([name, field]) => {
    const text = encodeValue(field);
    return text === undefined ? [] : [`${JSON.stringify(name)}:${text}`];
  });
  return `{${fields.join()}}`;
}

/** The last encoded version of each slice, by name. */
const encodedSlices = new Map<string, object>();

function encode(name: string, slice: object): string {
  const last = encodedSlices.get(name);
  // Hidden screens still reference slices of old states. Their JSON is deleted, since it can be a
  // megabyte each.
  if (last && last !== slice) jsonCache.delete(last);
  encodedSlices.set(name, slice);
  return cacheJson(slice, encodeRecord);
}

let unsaved: Slices | undefined;
let unsavedSince = 0;
let cancelSave: (() => void) | undefined;

function write(): void {
  if (!unsaved) return;
  const slices = unsaved;
  unsaved = undefined;
  const userId = getUserId(slices);
  if (userId) setLocalItem('account.id', userId);
  else removeLocalItem('account.id');
  const fields = Object.entries(slices).map(
    ([name, slice]) => `${JSON.stringify(name)}:${encode(name, slice)}`,
  );
  // Stores the same JSON as `setLocalItem`, without encoding unchanged slices again.
  keyValueStorage.set(key, `{${fields.join()}}`);
}

/** Encodes one slice whenever the app is idle. The last step writes all of them. */
function encodeNextSlice(): void {
  const next = Object.entries(unsaved ?? {}).find(([, slice]) => !jsonCache.has(slice));
  if (next) encode(...next);
  else write();
  cancelSave = unsaved && afterInteractions(encodeNextSlice);
}

function scheduleSave(): () => void {
  const timer = setTimeout(encodeNextSlice, debounceMs);
  return () => clearTimeout(timer);
}

/** Slices that can't be loaded again: the basket, the bag and orders without a response. */
const ownSlices: readonly string[] = ['cart', 'productCart', 'rewardCart', 'unconfirmedWrites'];

/** Drops all other slices after a crash, since their data may have caused it. */
function pickOwn(slices: Slices): Slices {
  const own = Object.entries(slices).filter(([name]) => ownSlices.includes(name));
  const { currentStoreId }: StoreState = slices.store ?? {};
  return { ...Object.fromEntries(own), store: { currentStoreId } };
}

/**
 * Returns the saved state if it belongs to the signed-in user: another browser window may have
 * saved its own state under the same key.
 */
function read(): Slices | null {
  const slices = getLocalItem<Slices>(key);
  for (const field of Object.values(slices ?? {}).flatMap((slice) => Object.values(slice ?? {}))) {
    // Immer skips frozen values. Otherwise it would search thousands of records for open drafts.
    Object.freeze(field);
  }
  const hasFailed = getLocalItem('root.failed') === true;
  removeLocalItem('root.failed');
  const [savedFor, signedIn] = [slices && getUserId(slices), getLocalItem('account.id')];
  const isOwn = slices && (!savedFor || !signedIn || savedFor === signedIn);
  if (isOwn && !hasFailed) return slices;
  // A new browser window uses the language of the first one.
  const currentLanguage = getLocalItem('current_language');
  const global = currentLanguage ? { currentLanguage } : {};
  return { ...(isOwn && pickOwn(slices)), global };
}

/**
 * Storage for the saved slices. They can be several megabytes and change with every press in the
 * catalogue, so saving them must not block the app.
 */
export const savedState = {
  getItem: async () => read(),

  async setItem(_key: string, slices: Slices): Promise<boolean> {
    if (!unsaved) unsavedSince = performance.now();
    unsaved = { ...slices };
    // Restart the delay, so that nothing is saved between quick presses on plus.
    if (performance.now() - unsavedSince < maxDelayMs) cancelSave?.();
    else if (cancelSave) return true;
    cancelSave = scheduleSave();
    return true;
  },

  async removeItem(): Promise<void> {
    unsaved = undefined;
    removeLocalItem(key);
  },

  /** Makes the next start drop the saved data that can be loaded again, after a crash. */
  resetAtNextStart(): void {
    setLocalItem('root.failed', true);
  },

  /** Writes unsaved changes immediately, because the app may be closed. */
  flush(): void {
    cancelSave?.();
    cancelSave = undefined;
    write();
    void keyValueStorage.flush();
  },
};
