import { reloadAppAsync } from 'expo';
import { AppState, BackHandler, Platform } from 'react-native';
import { AppStates } from '#/constants';
import { keyValueStorage } from '#/platform/key-value-storage';
import type { AppStateModule } from './types';

type Listener = (state: string) => void;
const listeners = new Set<Listener>();

export const appState: AppStateModule = {
  canEnd: Platform.OS === 'android',
  end: () => BackHandler.exitApp(),
  async restart() {
    // A restart triggers no background event, but listeners that save data in the background must
    // do so now.
    for (const listener of [...listeners]) listener(AppStates.Background);
    await keyValueStorage.flush();
    await reloadAppAsync();
  },
  onRedraw: () => () => {},
  onStateChange(listener) {
    listeners.add(listener);
    const subscription = AppState.addEventListener('change', listener);
    return () => {
      listeners.delete(listener);
      subscription.remove();
    };
  },
};
