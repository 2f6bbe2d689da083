import { getLean } from './lean';
import type { WatchTilt } from './types';

/**
 * Tells how far a phone leans. Computers never tell, and neither do phones whose user hasn't
 * allowed it.
 */
export const watchTilt: WatchTilt = (onTilt) => {
  const tell = ({ accelerationIncludingGravity: pull }: DeviceMotionEvent) => {
    const lean = pull ? getLean(pull) : undefined;
    if (lean !== undefined) onTilt(lean);
  };
  addEventListener('devicemotion', tell);
  return () => removeEventListener('devicemotion', tell);
};
