import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';
import { fastStore } from '#/platform/fast-store';
import { afterInteractions } from '#/platform/interactions';
import type { UserState } from '#/state/user/types';

/** Where the slices stand in the fast store. */
const key = 'root';

type Slices = Readonly<Record<string, object>> & { readonly user?: UserState };

const getUserId = ({ user }: Slices) => user?.userDetail?.customers?.id;

/** Milliseconds between a change and its way to the device. */
const savingDelay = 1_000;

const texts = new WeakMap<object, string>();

function encode(slice: object): string {
  const text = texts.get(slice) ?? JSON.stringify(slice);
  texts.set(slice, text);
  return text;
}

let unsaved: Slices | undefined;
let stopWaiting: (() => void) | undefined;

function write(): void {
  if (!unsaved) return;
  const slices = unsaved;
  unsaved = undefined;
  const userId = getUserId(slices);
  if (userId) setLocalItem('account.id', userId);
  else removeLocalItem('account.id');
  const fields = Object.entries(slices).map(
    ([name, slice]) => `${JSON.stringify(name)}:${encode(slice)}`,
  );
  // What `setLocalItem` would store, without turning the slices into text that haven't changed.
  fastStore.set(key, `{${fields.join()}}`);
}

/** Turns one slice into text each time that nothing else is to be done. The last step writes them. */
function work(): void {
  const next = Object.values(unsaved ?? {}).find((slice) => !texts.has(slice));
  if (next) encode(next);
  else write();
  stopWaiting = unsaved && afterInteractions(work);
}

function wait(): () => void {
  const timer = setTimeout(work, savingDelay);
  return () => clearTimeout(timer);
}

/**
 * The state as it was left, if it is that of the user who is signed in here: another window of the
 * browser may have put its own in the same spot.
 */
function read(): Slices | null {
  const slices = getLocalItem<Slices>(key);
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
    unsaved = { ...slices };
    stopWaiting ??= wait();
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
    void fastStore.flush();
  },
};
