import { type ReactNode, useEffect } from 'react';
import { Animated, StyleSheet } from 'react-native';

const appearance = { toValue: 1, duration: 400, useNativeDriver: true };

// One for all: who is drawn later goes on where the others are.
const scale = new Animated.Value(0.92);

/** Grows to its full size once. */
export function Appearing({ children }: { children: ReactNode }) {
  useEffect(() => Animated.timing(scale, appearance).start(), []);
  return (
    <Animated.View style={[styles.appearing, { transform: [{ scale }] }]}>{children}</Animated.View>
  );
}

const styles = StyleSheet.create({ appearing: { flex: 1 } });
