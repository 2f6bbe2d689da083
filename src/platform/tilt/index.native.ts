import { Accelerometer } from 'expo-sensors';
import { getLean } from './lean';
import type { WatchTilt } from './types';

const intervalMs = 200;

export const watchTilt: WatchTilt = (onTilt) => {
  Accelerometer.setUpdateInterval(intervalMs);
  const subscription = Accelerometer.addListener((gravity) => {
    const degrees = getLean(gravity);
    if (degrees !== undefined) onTilt(degrees);
  });
  return () => subscription.remove();
};
