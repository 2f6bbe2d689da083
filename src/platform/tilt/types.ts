/**
 * Tells how far the device leans, in degrees, whenever that changes. Returns the unsubscribe
 * function.
 */
export type WatchTilt = (onTilt: (degrees: number) => void) => () => void;

/** What pulls at the device, along its three axes, in any unit. */
export interface Pull {
  x: number | null;
  y: number | null;
  z: number | null;
}
