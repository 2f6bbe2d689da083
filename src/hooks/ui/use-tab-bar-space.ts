import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * How far the tab bar, which lies over the screens, reaches above the safe area. 0 outside the tabs:
 * some screens are registered in both places.
 */
export function useTabBarSpace(): number {
  const height = use(BottomTabBarHeightContext) ?? 0;
  const { bottom } = useSafeAreaInsets();
  return Math.max(0, height - bottom);
}

/**
 * How much of the end of the screen the tab bar covers, for content that goes on below the safe
 * area.
 */
export function useTabBarHeight(): number {
  const { bottom } = useSafeAreaInsets();
  return useTabBarSpace() + bottom;
}
