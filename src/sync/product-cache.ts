import type { BffCatalogue } from '#/api/endpoints/catalogue';
import { parseDate } from '#/utils/dates/parse-date';
import { isOlderThan } from './cache-age';
import { type CacheRecord, loadAPICacheContent, syncDataContent } from './response-cache';

/** Loads the store's last catalogue in its original format. */
export async function loadProductCache(storeId: string): Promise<CacheRecord<BffCatalogue> | null> {
  return storeId ? loadAPICacheContent('product', storeId) : null;
}

export async function saveProductCache(data: BffCatalogue, storeId: string): Promise<void> {
  if (storeId) await syncDataContent(data, { apiPrefix: 'product', storeId });
}

/** True when the record is at most `hours` whole hours old; always false for 0 hours. */
export function isValidCachedProduct<Record extends CacheRecord>(
  record: Record | null,
  hours: number,
): record is Record {
  if (!record || hours === 0) return false;
  return !isOlderThan(record.metadata.lastUpdated, hours);
}

/** Formats the age as "1d 5m", without parts that are 0; seconds only during the first minute. */
export function calculateCacheAge(time: string | null | undefined): string | null {
  const savedAt = parseDate(time)?.valueOf();
  if (savedAt === undefined) return null;
  const seconds = Math.max(Math.trunc((Date.now() - savedAt) / 1_000), 0);
  const parts = [
    [Math.trunc(seconds / 86_400), 'd'],
    [Math.trunc(seconds / 3_600) % 24, 'h'],
    [Math.trunc(seconds / 60) % 60, 'm'],
  ] as const;
  const age = parts.filter(([count]) => count > 0).map(([count, unit]) => `${count}${unit}`);
  return age.length > 0 ? age.join(' ') : `${seconds}s`;
}
