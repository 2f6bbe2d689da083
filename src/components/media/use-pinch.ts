import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Platform } from 'react-native';
import { useNativeDriver } from '#/components/popups/SlideUp';

/** Distance between the first two fingers; 0 with fewer. */
function getSpread({ nativeEvent: { touches } }: GestureResponderEvent): number {
  const [first, second] = touches;
  if (!first || !second) return 0;
  return Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY);
}

/** How far a mouse enlarges a picture: at most, and with a double press. */
const largest = 4;
const doubled = 2;

/**
 * Two fingers enlarge what they are on, which springs back when one of them goes. A mouse does it with
 * its wheel or a double press, and has to make it small again.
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
      const wanted = mouseScale.current * doubled ** (-deltaY / 300);
      mouseScale.current = Math.min(largest, Math.max(1, wanted));
      scale.setValue(mouseScale.current);
    },
    onClick({ detail: presses }: { detail: number }) {
      if (presses === 2) springTo(mouseScale.current > 1 ? 1 : doubled);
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
