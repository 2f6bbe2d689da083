import { getLocalItem, removeLocalItem } from '#/api/storage';
import { fastStore } from '#/platform/fast-store';
import { afterInteractions } from '#/platform/interactions';

type Slices = Readonly<Record<string, object>>;

/** Milliseconds between a change and its way to the device. */
const savingDelay = 1_000;

const texts = new WeakMap<object, string>();

function encode(slice: object): string {
  const text = texts.get(slice) ?? JSON.stringify(slice);
  texts.set(slice, text);
  return text;
}

let unsaved: { key: string; slices: Slices } | undefined;
let stopWaiting: (() => void) | undefined;

function write(): void {
  if (!unsaved) return;
  const { key, slices } = unsaved;
  unsaved = undefined;
  const fields = Object.entries(slices).map(
    ([name, slice]) => `${JSON.stringify(name)}:${encode(slice)}`,
  );
  // What `setLocalItem` would store, without turning the slices into text that haven't changed.
  fastStore.set(key, `{${fields.join()}}`);
}

/** Turns one slice into text each time that nothing else is to be done. The last step writes them. */
function work(): void {
  const next = Object.values(unsaved?.slices ?? {}).find((slice) => !texts.has(slice));
  if (next) encode(next);
  else write();
  stopWaiting = unsaved && afterInteractions(work);
}

function wait(): () => void {
  const timer = setTimeout(work, savingDelay);
  return () => clearTimeout(timer);
}

/**
 * Where the saved slices of the state stand. They can be several megabytes, and change with every
 * press in the catalogue: saving them must not be felt.
 */
export const savedState = {
  getItem: async (key: string) => getLocalItem<Slices>(key),

  async setItem(key: string, slices: Slices): Promise<boolean> {
    unsaved = { key, slices: { ...slices } };
    stopWaiting ??= wait();
    return true;
  },

  async removeItem(key: string): Promise<void> {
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
