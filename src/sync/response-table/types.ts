export interface ResponseRow {
  id: string;
  /** Type and store of the response. Each combination has one row. */
  cache_id: string;
  json_data: string;
  last_updated: string;
}

/** The table of cached responses. All functions reject on devices without a database. */
export interface ResponseTable {
  /** Replaces the earlier row. */
  write(row: ResponseRow): Promise<void>;
  read(cacheId: string): Promise<ResponseRow | null>;
  clear(): Promise<void>;
}
