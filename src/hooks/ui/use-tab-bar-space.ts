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

/** The same for what goes on below the safe area: how much of the end of the screen is covered. */
export function useTabBarHeight(): number {
  const { bottom } = useSafeAreaInsets();
  return useTabBarSpace() + bottom;
}
