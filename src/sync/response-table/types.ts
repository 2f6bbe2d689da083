export interface ResponseRow {
  id: string;
  /** Kind and store of the response. Each has one row. */
  cache_id: string;
  json_data: string;
  last_updated: string;
}

/** The answers that outlive the run. All of it rejects where the device keeps no data. */
export interface ResponseTable {
  /** Takes the place of the earlier row. */
  write(row: ResponseRow): Promise<void>;
  read(cacheId: string): Promise<ResponseRow | null>;
  clear(): Promise<void>;
}
