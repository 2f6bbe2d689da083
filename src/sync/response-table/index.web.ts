import { withValues } from '#/platform/key-value-storage/indexed-db';
import type { ResponseRow, ResponseTable } from './types';

const name = 'offline-answers';

export const responseTable: ResponseTable = {
  async write(row) {
    await withValues(name, 'readwrite', (rows) => rows.put(row, row.cache_id));
  },
  async read(cacheId) {
    const row = await withValues<ResponseRow | undefined>(name, 'readonly', (rows) =>
      rows.get(cacheId),
    );
    return row ?? null;
  },
  async clear() {
    await withValues(name, 'readwrite', (rows) => rows.clear());
  },
};
