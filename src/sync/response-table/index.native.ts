import { getDatabase } from '../database';
import type { ResponseRow, ResponseTable } from './types';

export const responseTable: ResponseTable = {
  async write({ id, cache_id, json_data, last_updated }) {
    await (await getDatabase()).runAsync(
      'INSERT OR REPLACE INTO api_cache (id, cache_id, json_data, last_updated) VALUES (?, ?, ?, ?)',
      [id, cache_id, json_data, last_updated],
    );
  },
  async read(cacheId) {
    const database = await getDatabase();
    return database.getFirstAsync<ResponseRow>('SELECT * FROM api_cache WHERE cache_id = ?', [
      cacheId,
    ]);
  },
  async clear() {
    await (await getDatabase()).runAsync('DELETE FROM api_cache');
  },
};
