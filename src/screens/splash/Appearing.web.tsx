import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

let firstShown: number | undefined;

function findDelay(): string {
  firstShown ??= performance.now();
  return `${Math.round(firstShown - performance.now())}ms`;
}

/**
 * Scales its children to their full size once. This is a CSS animation, since the JavaScript thread
 * is busy while the app starts. An instance that is mounted later continues where the others are.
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
