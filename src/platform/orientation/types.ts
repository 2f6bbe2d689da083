export type ScreenOrientation = 'portrait' | 'landscape';

/** Controls the screen orientation. Devices that can't rotate their screen ignore locks. */
export interface OrientationService {
  lock(orientation: ScreenOrientation): Promise<void>;
  unlock(): Promise<void>;
  read(): Promise<ScreenOrientation>;
  /**
   * Calls the listener when the size of the screen changes, for example by a rotation. Returns the
   * unsubscribe function.
   */
  onScreenChange(listener: () => void): () => void;
}
