import type { BackgroundFetch } from './types';

/** Browsers run nothing after the page is closed. */
export const backgroundFetch: BackgroundFetch = {
  registerHeadlessTask: () => {},
  configure: async () => 'restricted',
  start: async () => 'restricted',
  stop: async () => {},
  finish: () => {},
};
