import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { useViewportSize } from '#/utils/viewport';

/** True if animations run on the native side; browsers have no support for that. */
export const useNativeDriver = Platform.OS !== 'web';

/** Slides its children up from below the screen on the first render. */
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
