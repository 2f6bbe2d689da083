export type StoredValue = string | boolean;

/** Small values by key, read at once and without waiting. */
export interface FastStore {
  /** Ends when the store can be read. The start waits for it before anything else. */
  prepare(): Promise<void>;
  getText(key: string): string | undefined;
  getFlag(key: string): boolean | undefined;
  has(key: string): boolean;
  set(key: string, value: StoredValue): void;
  remove(key: string): void;
  clear(): void;
  /** Ends when everything set so far is on the device. */
  flush(): Promise<void>;
  /** Whether the next start finds anything: some browsers keep no data for a page. */
  isKept(): boolean;
}
