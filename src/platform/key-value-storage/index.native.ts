import type { MMKV } from 'react-native-mmkv';
import { isKept, openEncryptedStore } from './encrypted';
import type { KeyValueStorage } from './types';

let opened: MMKV | undefined;

function store(): MMKV {
  opened ??= openEncryptedStore();
  return opened;
}

export const keyValueStorage: KeyValueStorage = {
  async prepare() {
    store();
  },
  getText: (key) => store().getString(key),
  getFlag: (key) => store().getBoolean(key),
  has: (key) => store().contains(key),
  set: (key, value) => store().set(key, value),
  remove(key) {
    store().remove(key);
  },
  clear: () => store().clearAll(),
  // Nothing to do: the storage is a memory-mapped file, so values are saved even if the process is
  // killed.
  flush: async () => {},
  isKept: () => isKept(store()),
};
