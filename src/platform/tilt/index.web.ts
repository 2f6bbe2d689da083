import { getLean } from './lean';
import type { WatchTilt } from './types';

/** Never calls back on computers, nor on phones whose user hasn't allowed it. */
export const watchTilt: WatchTilt = (onTilt) => {
  const tell = ({ accelerationIncludingGravity: gravity }: DeviceMotionEvent) => {
    const degrees = gravity ? getLean(gravity) : undefined;
    if (degrees !== undefined) onTilt(degrees);
  };
  addEventListener('devicemotion', tell);
  return () => removeEventListener('devicemotion', tell);
};
