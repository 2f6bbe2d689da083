export interface Links {
  /** The app's own link that opened the app, if one did. */
  getInitial(): Promise<string | undefined>;
  /**
   * Calls back with each of the app's own links that arrives while it runs. Returns the unsubscribe
   * function.
   */
  onLink(listener: (link: string) => void): () => void;
  /** Whether an address may be opened. Whether an app for it is there, a phone shows only in `open`. */
  canOpen(address: string): Promise<boolean>;
  /** Opens an address outside the app. Fails for scripts, files and data, and where nothing opens it. */
  open(address: string): Promise<void>;
}
