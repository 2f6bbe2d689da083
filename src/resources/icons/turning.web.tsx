import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/** Rotates its content continuously with a CSS animation, which doesn't need the main thread. */
export function Rotating({ children }: { children: ReactNode }) {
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
