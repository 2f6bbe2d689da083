export interface Links {
  /** Returns the deep link that has opened the app, if there is one. */
  getInitial(): Promise<string | undefined>;
  /**
   * Calls the listener with each deep link that arrives while the app is running. Returns the
   * unsubscribe function.
   */
  onLink(listener: (link: string) => void): () => void;
  /**
   * Returns whether an address may be opened. Whether there is an app for it is known only after
   * `open`.
   */
  canOpen(address: string): Promise<boolean>;
  /**
   * Opens an address outside the app. Rejects for scripts, files and data, and when no app can open
   * it.
   */
  open(address: string): Promise<void>;
}
