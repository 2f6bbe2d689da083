export type StoredValue = string | boolean;

/** Stores small values by key, with synchronous access. */
export interface KeyValueStorage {
  /** Resolves when the storage can be read. The start of the app waits for it. */
  prepare(): Promise<void>;
  getText(key: string): string | undefined;
  getFlag(key: string): boolean | undefined;
  has(key: string): boolean;
  set(key: string, value: StoredValue): void;
  remove(key: string): void;
  clear(): void;
  /** Resolves when all values are written to the device. */
  flush(): Promise<void>;
  /** False when the values are lost at the next start: some browsers store no data for a page. */
  isKept(): boolean;
}
