import type { SQLiteDatabase } from 'expo-sqlite';
import { openDatabase } from './open-database';

let database: Promise<SQLiteDatabase> | undefined;

/**
 * Returns the database, which is opened with its first use. After a failure the next call tries
 * again.
 */
export function getDatabase(): Promise<SQLiteDatabase> {
  database ??= openDatabase().catch((error) => {
    database = undefined;
    throw error;
  });
  return database;
}
