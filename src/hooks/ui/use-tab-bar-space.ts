import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Returns the height of the tab bar above the safe area. It is 0 outside the tabs, since some
 * screens are registered both inside and outside.
 */
export function useTabBarSpace(): number {
  const height = use(BottomTabBarHeightContext) ?? 0;
  const { bottom } = useSafeAreaInsets();
  return Math.max(0, height - bottom);
}

/**
 * Returns how much of the bottom of the screen the tab bar covers, for content that extends below
 * the safe area.
 */
export function useTabBarHeight(): number {
  const { bottom } = useSafeAreaInsets();
  return useTabBarSpace() + bottom;
}
