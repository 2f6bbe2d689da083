import { type ReactNode, useEffect } from 'react';
import { Animated } from 'react-native';
import { fill } from '#/utils/viewport';

const appearance = { toValue: 1, duration: 400, useNativeDriver: true };

// Shared by all instances: one that is mounted later joins the running animation.
const scale = new Animated.Value(0.92);

/** Scales its children to their full size once. */
export function Appearing({ children }: { children: ReactNode }) {
  useEffect(() => Animated.timing(scale, appearance).start(), []);
  return <Animated.View style={[fill, { transform: [{ scale }] }]}>{children}</Animated.View>;
}
