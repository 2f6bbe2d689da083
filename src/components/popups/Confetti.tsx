import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useViewportSize } from '#/utils/viewport';
import { useNativeDriver } from './SlideUp';

const colors = ['#FFE14B', '#FFFFFF', '#7CFFAE', '#FFAD0F', '#E9DBFB'];

/** Pieces of confetti, spread over the width without a repeating pattern. */
const pieces = Array.from({ length: 40 }, (_, index) => ({
  left: `${(index * 61) % 100}%` as const,
  backgroundColor: colors[index % colors.length],
  delay: ((index * 37) % 100) / 250,
  turns: (index % 5) + 1,
}));

/** Confetti that falls once over its parent component and ignores touches. */
export function Confetti() {
  const { height } = useViewportSize();
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fall = Animated.timing(time, {
      toValue: 1,
      duration: 3_500,
      easing: Easing.linear,
      useNativeDriver,
      isInteraction: false,
    });
    fall.start();
    return () => fall.stop();
  }, [time]);

  return (
    <View aria-hidden testID="vw_confetti" style={[StyleSheet.absoluteFill, styles.area]}>
      {pieces.map(({ left, backgroundColor, delay, turns }) => (
        <Animated.View
          key={left}
          style={[
            styles.piece,
            {
              left,
              backgroundColor,
              transform: [
                {
                  translateY: time.interpolate({
                    inputRange: [0, delay, 1],
                    outputRange: [-20, -20, height],
                  }),
                },
                {
                  rotate: time.interpolate({
                    inputRange: [0, 1],
                    outputRange: ['0deg', `${turns * 360}deg`],
                  }),
                },
              ],
            },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0, width: 8, height: 12 },
});
