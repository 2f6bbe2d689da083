import type { OpenDatabase } from './types';

/**
 * Always rejects: the database engine would take longer to load than the app itself, and messages
 * that phones queue in it are sent immediately in a browser.
 */
export const openDatabase: OpenDatabase = async () => {
  throw new Error('A browser has no database.');
};
