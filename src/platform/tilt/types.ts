/**
 * Calls the listener with the device's tilt in degrees whenever it changes. Returns the unsubscribe
 * function.
 */
export type WatchTilt = (onTilt: (degrees: number) => void) => () => void;

/** Gravity along the device's three axes, in any unit. */
export interface Pull {
  x: number | null;
  y: number | null;
  z: number | null;
}
