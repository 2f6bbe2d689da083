export interface AppLife {
  /** Whether `end` does anything: an app can't end itself everywhere. */
  canEnd: boolean;
  end(): void;
  /** Starts the app anew once everything stored so far is on the device. */
  restart(): Promise<void>;
  /**
   * Calls back when a restart only draws the app anew, in the same run. Gives the function that
   * ends this.
   */
  onRedraw(listener: () => void): () => void;
  /** Calls back with "active", "background" and others. Gives the function that ends this. */
  onStateChange(listener: (state: string) => void): () => void;
}
