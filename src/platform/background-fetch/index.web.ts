import type { BackgroundFetch } from './types';

/** Nothing runs in a browser once the page is closed. */
export const backgroundFetch: BackgroundFetch = {
  registerHeadlessTask: () => {},
  configure: async () => 'restricted',
  start: async () => 'restricted',
  stop: async () => {},
  finish: () => {},
};
