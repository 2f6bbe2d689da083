import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { useViewportSize } from '#/utils/viewport';

/** Whether animations run on the system's own layer; browsers have none for this. */
export const useNativeDriver = Platform.OS !== 'web';

/** Brings its content up from below the screen when it is first rendered. */
export function SlideUp({ children, duration = 300 }: { children: ReactNode; duration?: number }) {
  const { height } = useViewportSize();
  const [offset] = useState(() => new Animated.Value(height));
  useEffect(() => {
    const slide = Animated.timing(offset, { toValue: 0, duration, useNativeDriver });
    slide.start();
    return () => slide.stop();
  }, [offset, duration]);
  return (
    <Animated.View style={{ flexShrink: 1, transform: [{ translateY: offset }] }}>
      {children}
    </Animated.View>
  );
}
