import { Platform } from 'react-native';

/** Returns a whole percentage, at most 100. */
export function getProgressPercentage(total?: number | null, value?: number | null): number {
  if (!total || !value) return 0;
  return Math.min(100, Math.round((value / total) * 100));
}

/** Runs an action a little later: iPhones can't open a window while another one is closing. */
export function executeModalAction(action?: (() => void) | null, delay = 300): void {
  if (!action) return;
  if (Platform.OS === 'ios') setTimeout(action, delay);
  else action();
}
