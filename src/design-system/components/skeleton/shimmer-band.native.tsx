import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { BandGradient, type BandProps } from './band-gradient';

/** Animates the band on the native side, since a loading list has dozens of them. */
export function ShimmerBand({ width, from, duration, isLinear = false, children }: BandProps) {
  const [offset] = useState(() => new Animated.Value(from));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(offset, {
        toValue: width,
        duration,
        easing: isLinear ? Easing.linear : Easing.inOut(Easing.ease),
        useNativeDriver: true,
        // Otherwise the endless animation would block `runAfterInteractions`.
        isInteraction: false,
      }),
      { resetBeforeIteration: true },
    );
    loop.start();
    return () => loop.stop();
  }, [offset, width, duration, isLinear]);

  return (
    <Animated.View style={{ width, height: '100%', transform: [{ translateX: offset }] }}>
      {children ?? <BandGradient />}
    </Animated.View>
  );
}
