import type { Pull } from './types';

/**
 * Returns the angle between the device and the nearest of its four upright positions; undefined
 * without gravity data.
 */
export function getLean({ x, y, z }: Pull): number | undefined {
  const weight = Math.hypot(x ?? 0, y ?? 0, z ?? 0);
  if (weight === 0) return undefined;
  const upright = Math.max(Math.abs(x ?? 0), Math.abs(y ?? 0));
  return (Math.acos(upright / weight) * 180) / Math.PI;
}
