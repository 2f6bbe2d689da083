import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Platform } from 'react-native';
import { useNativeDriver } from '#/components/popups/SlideUp';

/** Distance between the first two fingers; 0 with fewer. */
function getSpread({ nativeEvent: { touches } }: GestureResponderEvent): number {
  const [first, second] = touches;
  if (!first || !second) return 0;
  return Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY);
}

/** Scale factors for the mouse: the maximum, and that of a double click. */
const maxScale = 4;
const doubleClickScale = 2;

/**
 * Enlarges an image while two fingers spread on it; it returns to its size when a finger is lifted.
 * With the mouse, the wheel or a double click enlarge it, and it stays enlarged until the user
 * reverses that.
 */
export function usePinch() {
  const [scale] = useState(() => new Animated.Value(1));
  const firstSpread = useRef(0);
  const mouseScale = useRef(1);

  const springTo = (toValue: number) => {
    mouseScale.current = toValue;
    Animated.spring(scale, { toValue, useNativeDriver }).start();
  };
  const release = () => {
    if (firstSpread.current === 0) return;
    firstSpread.current = 0;
    springTo(1);
  };
  const follow = (event: GestureResponderEvent) => {
    const spread = getSpread(event);
    if (spread === 0) release();
    else if (firstSpread.current === 0) firstSpread.current = spread;
    else scale.setValue(spread / firstSpread.current);
  };

  const mouseHandlers = {
    onWheel({ deltaY }: { deltaY: number }) {
      const wanted = mouseScale.current * doubleClickScale ** (-deltaY / 300);
      mouseScale.current = Math.min(maxScale, Math.max(1, wanted));
      scale.setValue(mouseScale.current);
    },
    onClick({ detail: presses }: { detail: number }) {
      if (presses === 2) springTo(mouseScale.current > 1 ? 1 : doubleClickScale);
    },
  };

  return {
    scale,
    handlers: {
      onTouchMove: follow,
      onTouchEnd: release,
      onTouchCancel: release,
      ...(Platform.OS === 'web' && mouseHandlers),
    },
  };
}
