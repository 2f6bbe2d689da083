import type { OrientationService } from './types';

/** The app's frame in a browser always stands upright. */
export const orientation: OrientationService = {
  lock: async () => {},
  unlock: async () => {},
  read: async () => 'portrait',
  onScreenChange: () => () => {},
};
