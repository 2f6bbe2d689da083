import type { SQLiteDatabase } from 'expo-sqlite';
import { openDatabase } from './open-database';

let database: Promise<SQLiteDatabase> | undefined;

/** Opened by the first one who needs it; a failed opening is tried again by the next one. */
export function getDatabase(): Promise<SQLiteDatabase> {
  database ??= openDatabase().catch((error) => {
    database = undefined;
    throw error;
  });
  return database;
}
