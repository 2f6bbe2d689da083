import type { SQLiteDatabase } from 'expo-sqlite';

export type OpenDatabase = (name: string) => Promise<SQLiteDatabase>;
