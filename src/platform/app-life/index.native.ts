import { reloadAppAsync } from 'expo';
import { AppState, BackHandler, Platform } from 'react-native';
import { AppStates } from '#/constants';
import { fastStore } from '#/platform/fast-store';
import type { AppLife } from './types';

type Listener = (state: string) => void;
const listeners = new Set<Listener>();

export const appLife: AppLife = {
  canEnd: Platform.OS === 'android',
  end: () => BackHandler.exitApp(),
  async restart() {
    // A restart sends no event, but whoever saves something when the app is left must do so now.
    for (const listener of [...listeners]) listener(AppStates.Background);
    await fastStore.flush();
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
