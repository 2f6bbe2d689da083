import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

/** Rotates its content continuously, with the native animation driver. */
export function Rotating({ children }: { children: ReactNode }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 1100,
        easing: Easing.linear,
        useNativeDriver: true,
        // An endless animation must not block `InteractionManager` tasks.
        isInteraction: false,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ flex: 1, transform: [{ rotate }] }}>{children}</Animated.View>;
}
