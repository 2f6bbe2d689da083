import type { SQLiteDatabase } from 'expo-sqlite';

/** Simulates the table of cached responses in memory: one row for each cache id. */
export function createMemoryDatabase() {
  const rows = new Map<string, object>();
  const database = {
    runAsync: async (query: string, row: [string, string, string, string]) => {
      if (query.startsWith('DELETE')) {
        rows.clear();
        return;
      }
      const [id, cache_id, json_data, last_updated] = row;
      rows.set(cache_id, { id, cache_id, json_data, last_updated });
    },
    getFirstAsync: async (_query: string, [cacheId]: [string]) => rows.get(cacheId) ?? null,
  } as unknown as SQLiteDatabase;
  return { rows, database };
}
