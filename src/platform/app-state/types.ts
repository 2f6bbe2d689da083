export interface AppStateModule {
  /** Whether `end` does anything: an app can't end itself everywhere. */
  canEnd: boolean;
  end(): void;
  /** Starts the app again once everything stored so far is on the device. */
  restart(): Promise<void>;
  /**
   * Calls back when a restart only re-renders the app, in the same run. Returns the unsubscribe
   * function.
   */
  onRedraw(listener: () => void): () => void;
  /** Calls back with "active", "background" and others. Returns the unsubscribe function. */
  onStateChange(listener: (state: string) => void): () => void;
}
