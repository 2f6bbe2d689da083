import { checkForUpdate } from 'expo-in-app-updates';
import type { IsUpdateInStore } from './types';

export const isUpdateInStore: IsUpdateInStore = async () => {
  try {
    return (await checkForUpdate()).updateAvailable;
  } catch {
    return false;
  }
};
