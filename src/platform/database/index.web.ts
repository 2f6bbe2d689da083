import type { OpenDatabase } from './types';

/**
 * A browser has none: the engine would take longer to load than the app itself, and what phones keep
 * in it for later goes out at once here.
 */
export const openDatabase: OpenDatabase = async () => {
  throw new Error('A browser has no database.');
};
