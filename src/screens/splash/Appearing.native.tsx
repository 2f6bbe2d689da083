import { type ReactNode, useEffect } from 'react';
import { Animated, StyleSheet } from 'react-native';

const appearance = { toValue: 1, duration: 400, useNativeDriver: true };

// Shared by all instances: one that is mounted later joins the running animation.
const scale = new Animated.Value(0.92);

/** Scales its children to their full size once. */
export function Appearing({ children }: { children: ReactNode }) {
  useEffect(() => Animated.timing(scale, appearance).start(), []);
  return (
    <Animated.View style={[styles.appearing, { transform: [{ scale }] }]}>{children}</Animated.View>
  );
}

const styles = StyleSheet.create({ appearing: { flex: 1 } });
