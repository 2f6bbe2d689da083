import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';
import { afterInteractions } from '#/platform/interactions';
import { keyValueStorage } from '#/platform/key-value-storage';
import type { UserState } from '#/state/user/types';
import { isRecord } from '#/utils/records';

/** Key of the saved slices in the fast store. */
const key = 'root';

type Slices = Readonly<Record<string, object>> & { readonly user?: UserState };

const getUserId = ({ user }: Slices) => user?.userDetail?.customers?.id;

/** Milliseconds between the last change and its way to the device, and the longest wait of the first. */
const debounceMs = 1_000;
const maxDelayMs = 5_000;

const texts = new WeakMap<object, string>();

/** The text of a record, which stays as long as the record does. */
function keepText(record: object, build: (record: object) => string): string {
  const text = texts.get(record) ?? build(record);
  texts.set(record, text);
  return text;
}

/** Records with more fields are tables, such as that of all texts, which change as a whole. */
const maxFields = 100;

/** `JSON.stringify`, but of what has changed only the new records cost anything. */
function encodeValue(value: unknown): string | undefined {
  if (!isRecord(value)) return JSON.stringify(value);
  if (Array.isArray(value)) {
    const entries: unknown[] = value;
    const encoded = entries.map((entry) =>
      isRecord(entry) ? keepText(entry, JSON.stringify) : (JSON.stringify(entry) ?? 'null'),
    );
    return `[${encoded.join()}]`;
  }
  return keepText(value, encodeRecord);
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

/** The slices as they were last turned into text, by name. */
const encodedSlices = new Map<string, object>();

function encode(name: string, slice: object): string {
  const last = encodedSlices.get(name);
  // Screens that nobody sees hold slices of old states, which must not each keep a text of a megabyte.
  if (last && last !== slice) texts.delete(last);
  encodedSlices.set(name, slice);
  return keepText(slice, encodeRecord);
}

let unsaved: Slices | undefined;
let unsavedSince = 0;
let stopWaiting: (() => void) | undefined;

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
  // What `setLocalItem` would store, without turning the slices into text that haven't changed.
  keyValueStorage.set(key, `{${fields.join()}}`);
}

/** Turns one slice into text each time that nothing else is to be done. The last step writes them. */
function work(): void {
  const next = Object.entries(unsaved ?? {}).find(([, slice]) => !texts.has(slice));
  if (next) encode(...next);
  else write();
  stopWaiting = unsaved && afterInteractions(work);
}

function wait(): () => void {
  const timer = setTimeout(work, debounceMs);
  return () => clearTimeout(timer);
}

/**
 * The state as it was left, if it is that of the user who is signed in here: another window of the
 * browser may have put its own in the same spot.
 */
function read(): Slices | null {
  const slices = getLocalItem<Slices>(key);
  for (const field of Object.values(slices ?? {}).flatMap((slice) => Object.values(slice))) {
    // Immer leaves frozen values alone. It would search all their thousands of records for open drafts.
    Object.freeze(field);
  }
  const [savedFor, signedIn] = [slices && getUserId(slices), getLocalItem('account.id')];
  if (slices && (!savedFor || !signedIn || savedFor === signedIn)) return slices;
  // A further window speaks the language of the first.
  const currentLanguage = getLocalItem('current_language');
  return currentLanguage ? { global: { currentLanguage } } : null;
}

/**
 * Where the saved slices of the state stand. They can be several megabytes, and change with every
 * press in the catalogue: saving them must not be felt.
 */
export const savedState = {
  getItem: async () => read(),

  async setItem(_key: string, slices: Slices): Promise<boolean> {
    if (!unsaved) unsavedSince = performance.now();
    unsaved = { ...slices };
    // Between quick presses on plus there is no time to save.
    if (performance.now() - unsavedSince < maxDelayMs) stopWaiting?.();
    else if (stopWaiting) return true;
    stopWaiting = wait();
    return true;
  },

  async removeItem(): Promise<void> {
    unsaved = undefined;
    removeLocalItem(key);
  },

  /** Writes at once what is still waiting: the app may not come back. */
  flush(): void {
    stopWaiting?.();
    stopWaiting = undefined;
    write();
    void keyValueStorage.flush();
  },
};
