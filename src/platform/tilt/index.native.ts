import { Accelerometer } from 'expo-sensors';
import { getLean } from './lean';
import type { WatchTilt } from './types';

const interval = 200;

export const watchTilt: WatchTilt = (onTilt) => {
  Accelerometer.setUpdateInterval(interval);
  const subscription = Accelerometer.addListener((pull) => {
    const lean = getLean(pull);
    if (lean !== undefined) onTilt(lean);
  });
  return () => subscription.remove();
};
