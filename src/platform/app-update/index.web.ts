import type { IsUpdateInStore } from './types';

/** A reload of the page always brings the newest build. */
export const isUpdateInStore: IsUpdateInStore = async () => false;
