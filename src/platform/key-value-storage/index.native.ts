import type { MMKV } from 'react-native-mmkv';
import { isKept, openEncryptedStore } from './encrypted';
import type { FastStore } from './types';

let opened: MMKV | undefined;

function store(): MMKV {
  opened ??= openEncryptedStore();
  return opened;
}

export const keyValueStorage: FastStore = {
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
  // The store maps its file into memory: what is set is there, even when the process dies.
  flush: async () => {},
  isKept: () => isKept(store()),
};
