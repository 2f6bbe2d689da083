export type ScreenOrientation = 'portrait' | 'landscape';

/** Locks are wishes: a device that can't turn its screen ignores them. */
export interface OrientationService {
  lock(orientation: ScreenOrientation): Promise<void>;
  unlock(): Promise<void>;
  read(): Promise<ScreenOrientation>;
  /**
   * Calls back when the screen changes its size, as it does when it turns. Returns the unsubscribe
   * function.
   */
  onScreenChange(listener: () => void): () => void;
}
