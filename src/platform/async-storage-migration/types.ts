/** Storage of earlier versions of the app. It is only read and emptied. */
export interface LegacyStore {
  keys(): Promise<readonly string[]>;
  read(keys: readonly string[]): Promise<readonly (readonly [key: string, value: string | null])[]>;
  remove(keys: readonly string[]): Promise<void>;
}
