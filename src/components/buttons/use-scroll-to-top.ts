import { useEffect, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useNativeDriver } from '#/components/popups/SlideUp';

/** Offset from which on the back-to-top button shows anyway. */
const farEnough = 500;

/** Points that a resting finger may move without scrolling. */
const slack = 8;

/**
 * Where a list stands, for the buttons that float over it. They would cover what one wants to
 * press, so they are gone on the way down and come back on the way up. The offset is 0 on the way
 * down, otherwise in steps: a button only needs to know on which side of its threshold the list is,
 * and the list must not re-render itself for more.
 */
export function useScrollPlace() {
  const before = useRef(0);
  const [isGoingDown, setIsGoingDown] = useState(false);
  const [lastOffset, setLastOffset] = useState(0);
  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    const moved = y - before.current;
    if (Math.abs(moved) < slack) return;
    before.current = y;
    // A list that was pulled beyond its top comes back by itself.
    const goesDown = moved > 0 && y > 0;
    setIsGoingDown(goesDown);
    setLastOffset(goesDown ? 0 : Math.round(Math.min(y, farEnough) / 100) * 100);
  };
  return { isGoingDown, lastOffset, followScroll };
}

/** Whether a back-to-top button shows, and how it comes in. One for each button. */
export function useScrollToTop() {
  const [isScrollUp, setIsScrollUp] = useState(false);
  const [pressIn, setPressIn] = useState(false);
  const [fadeAnim] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isScrollUp) return;
    fadeAnim.setValue(0);
    const fade = Animated.timing(fadeAnim, { toValue: 1, duration: 250, useNativeDriver });
    fade.start();
    return () => fade.stop();
  }, [isScrollUp, fadeAnim]);

  return { isScrollUp, setIsScrollUp, showView: isScrollUp, fadeAnim, pressIn, setPressIn };
}
