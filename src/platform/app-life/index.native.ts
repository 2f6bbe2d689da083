import { reloadAppAsync } from 'expo';
import { AppState, BackHandler, Platform } from 'react-native';
import { fastStore } from '#/platform/fast-store';
import type { AppLife } from './types';

export const appLife: AppLife = {
  canEnd: Platform.OS === 'android',
  end: () => BackHandler.exitApp(),
  async restart() {
    await fastStore.flush();
    await reloadAppAsync();
  },
  onRedraw: () => () => {},
  onStateChange(listener) {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
