import {
  getOrientationAsync,
  lockAsync,
  Orientation,
  OrientationLock,
  unlockAsync,
} from 'expo-screen-orientation';
import { Dimensions } from 'react-native';
import type { OrientationService } from './types';

const locks = { portrait: OrientationLock.PORTRAIT_UP, landscape: OrientationLock.LANDSCAPE };
const landscapes = [Orientation.LANDSCAPE_LEFT, Orientation.LANDSCAPE_RIGHT];

export const orientation: OrientationService = {
  lock: (wanted) => lockAsync(locks[wanted]).catch(() => {}),
  unlock: () => unlockAsync().catch(() => {}),
  async read() {
    return landscapes.includes(await getOrientationAsync()) ? 'landscape' : 'portrait';
  },
  onScreenChange(listener) {
    const subscription = Dimensions.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
