import AsyncStorage from '@react-native-async-storage/async-storage';
import type { LegacyStore } from './types';

export const legacyStore: LegacyStore = {
  keys: () => AsyncStorage.getAllKeys(),
  read: (keys) => AsyncStorage.multiGet(keys),
  remove: (keys) => AsyncStorage.multiRemove(keys),
};
