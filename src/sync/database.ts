import type { SQLiteDatabase } from 'expo-sqlite';
import { openDatabase } from './open-database';

let database: Promise<SQLiteDatabase> | undefined;

/**
 * The database, which is opened with its first use. A failed opening is tried again with the next
 * one.
 */
export function getDatabase(): Promise<SQLiteDatabase> {
  database ??= openDatabase().catch((error) => {
    database = undefined;
    throw error;
  });
  return database;
}
