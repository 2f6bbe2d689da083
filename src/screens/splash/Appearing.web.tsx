import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

let firstShown: number | undefined;

function findDelay(): string {
  firstShown ??= performance.now();
  return `${Math.round(firstShown - performance.now())}ms`;
}

/**
 * Grows to its full size once. The browser does it, since the script is busy while the app starts;
 * who is rendered later goes on where the others are.
 */
export function Appearing({ children }: { children: ReactNode }) {
  const [animationDelay] = useState(findDelay);
  return <View style={[styles.appearing, { animationDelay } as ViewStyle]}>{children}</View>;
}

const styles = StyleSheet.create({
  appearing: {
    flex: 1,
    animationKeyframes: { from: { transform: 'scale(0.92)' }, to: { transform: 'scale(1)' } },
    animationDuration: '400ms',
    animationTimingFunction: 'ease-in-out',
  } as ViewStyle,
});
