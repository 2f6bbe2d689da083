import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent } from 'react-native';
import { useNativeDriver } from '#/components/kit/SlideUp';

/** Between the first two fingers; 0 with fewer. */
function getSpread({ nativeEvent: { touches } }: GestureResponderEvent): number {
  const [first, second] = touches;
  if (!first || !second) return 0;
  return Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY);
}

/** Two fingers enlarge what they are on, which springs back when one of them goes. */
export function usePinch() {
  const [scale] = useState(() => new Animated.Value(1));
  const firstSpread = useRef(0);

  const release = () => {
    if (firstSpread.current === 0) return;
    firstSpread.current = 0;
    Animated.spring(scale, { toValue: 1, useNativeDriver }).start();
  };
  const follow = (event: GestureResponderEvent) => {
    const spread = getSpread(event);
    if (spread === 0) release();
    else if (firstSpread.current === 0) firstSpread.current = spread;
    else scale.setValue(spread / firstSpread.current);
  };

  return {
    scale,
    handlers: { onTouchMove: follow, onTouchEnd: release, onTouchCancel: release },
  };
}
