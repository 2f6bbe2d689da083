export interface AppStateModule {
  /** False where an app can't close itself. */
  canEnd: boolean;
  end(): void;
  /** Restarts the app after all stored data is written to the device. */
  restart(): Promise<void>;
  /**
   * Calls the listener when a restart only re-renders the app in the same process. Returns the
   * unsubscribe function.
   */
  onRedraw(listener: () => void): () => void;
  /**
   * Calls back with "active", "background" and others; a browser only with "active", when the page
   * is visible again after a while. Returns the unsubscribe function.
   */
  onStateChange(listener: (state: string) => void): () => void;
}
