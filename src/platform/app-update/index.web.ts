import type { IsUpdateInStore } from './types';

/** Reloading the page always loads the newest build. */
export const isUpdateInStore: IsUpdateInStore = async () => false;
