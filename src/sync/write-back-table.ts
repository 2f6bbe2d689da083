import { environment } from '#/api/environment';
import { getWriteBackRegion } from '#/api/write-back';
import { getDatabase } from './database';

export interface QueuedRow {
  message_id: string;
  /** The message, encrypted. */
  ingest_obj: string;
  failed_count: number;
  /** Time in UTC, in ISO format. */
  created: string;
}

/**
 * Adds a message to the queue. It belongs to the user who created it, and is sent with that user's
 * token only.
 */
export async function addRow(userId: string, { message_id, ingest_obj, created }: QueuedRow) {
  const database = await getDatabase();
  const { sector, market } = getWriteBackRegion();
  // The build has the service's key, so `app_key` stays empty.
  await database.runAsync(
    `INSERT INTO writeback (message_id, user_id, ingest_obj, created, updated, sector, country_code,
      environment, is_logs, processing_status) VALUES (?, ?, ?, ?, ?, ?, ?, ?, 1, 'created')`,
    [message_id, userId, ingest_obj, created, created, sector, market, environment.TESSARO_ENV],
  );
}

/** Returns the user's queued messages, the oldest first. */
export async function readRows(userId: string): Promise<QueuedRow[]> {
  const database = await getDatabase();
  return database.getAllAsync<QueuedRow>(
    'SELECT * FROM writeback WHERE user_id = ? ORDER BY created, rowid',
    [userId],
  );
}

const toPlaceholders = (ids: readonly string[]) => ids.map(() => '?').join();

export async function deleteRows(ids: string[]): Promise<void> {
  if (ids.length === 0) return;
  const database = await getDatabase();
  await database.runAsync(
    `DELETE FROM writeback WHERE message_id IN (${toPlaceholders(ids)})`,
    ids,
  );
}

export async function updateFailedCountMultiple(ids: string[]): Promise<void> {
  if (ids.length === 0) return;
  const database = await getDatabase();
  await database.runAsync(
    `UPDATE writeback SET failed_count = failed_count + 1, processing_status = 'processed'
      WHERE message_id IN (${toPlaceholders(ids)})`,
    ids,
  );
}

/**
 * Deletes messages that have failed more than `failures` times and were created before `created`.
 */
export async function deleteFailedRows(failures: number, created: string): Promise<void> {
  const database = await getDatabase();
  await database.runAsync('DELETE FROM writeback WHERE failed_count > ? AND created < ?', [
    failures,
    created,
  ]);
}

/** Returns the service's last queue setting; undefined before its first response. */
export async function readOfflineMode(sector: string, market: string): Promise<string | undefined> {
  const database = await getDatabase();
  const row = await database.getFirstAsync<{ offline_mode: string }>(
    'SELECT offline_mode FROM offline_mode_config WHERE sector = ? AND market = ?',
    [sector, market],
  );
  return row?.offline_mode;
}

export async function setOfflineMode(sector: string, market: string, mode: string): Promise<void> {
  const database = await getDatabase();
  await database.runAsync(
    'INSERT OR REPLACE INTO offline_mode_config (sector, market, offline_mode) VALUES (?, ?, ?)',
    [sector, market, mode],
  );
}

export interface AuthRow {
  /** The token, encrypted. */
  jwt: string;
  /** End of the token's validity, in seconds since 1970. */
  exp_timestamp: string;
}

export async function getExistingAuth(): Promise<AuthRow | null> {
  const database = await getDatabase();
  return database.getFirstAsync<AuthRow>('SELECT jwt, exp_timestamp FROM auth_table');
}

export async function setNewAuth({ jwt, exp_timestamp }: AuthRow): Promise<void> {
  const database = await getDatabase();
  await database.runAsync(
    'INSERT OR REPLACE INTO auth_table (id, jwt, exp_timestamp) VALUES (1, ?, ?)',
    [jwt, exp_timestamp],
  );
}
