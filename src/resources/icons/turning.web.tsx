import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * Turns its content round and round. The browser does it by itself, off the thread that the app
 * runs on.
 */
export function Turning({ children }: { children: ReactNode }) {
  return <View style={styles.turning}>{children}</View>;
}

const styles = StyleSheet.create({
  turning: {
    flex: 1,
    animationKeyframes: { '100%': { transform: 'rotate(360deg)' } },
    animationDuration: '1100ms',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
