import type { OrientationService } from './types';

/** In a browser the app is always in portrait. */
export const orientation: OrientationService = {
  lock: async () => {},
  unlock: async () => {},
  read: async () => 'portrait',
  onScreenChange: () => () => {},
};
