import { useRef, useState } from 'react';
import { Dimensions, Platform, type View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { heightPercent } from '#/utils/viewport';

/**
 * Returns the minimum distance between the window's lower edge and a button that counts as visible.
 */
const getMargin = () => (Platform.OS === 'ios' ? heightPercent(6) : 0);

interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

export function isOnScreen(
  { height, width, x, y }: Rectangle,
  screen: { width: number; height: number },
  margin: number,
): boolean {
  const bottom = y + height;
  const end = x + width;
  // All values are 0 before the first render.
  if (bottom === 0 || x < 0 || end <= 0) return false;
  return bottom <= screen.height - margin && end <= screen.width;
}

/**
 * Returns a function that measures the window without Android's navigation bar, which only some
 * versions include in its size.
 */
function useVisibleSize() {
  const { y, height } = useSafeAreaFrame();
  const { bottom } = useSafeAreaInsets();
  return () => {
    const window = Dimensions.get('window');
    return Platform.OS === 'android' ? { ...window, height: y + height - bottom } : window;
  };
}

/** Shows a second button over the page while the one at its end isn't visible. */
export function useFloatingButton() {
  const buttonRef = useRef<View>(null);
  const [showFloatingButton, setShown] = useState(false);
  const getVisibleSize = useVisibleSize();
  const follow = () =>
    buttonRef.current?.measureInWindow((x, y, width, height) =>
      setShown(!isOnScreen({ x, y, width, height }, getVisibleSize(), getMargin())),
    );
  return { buttonRef, showFloatingButton, follow };
}
