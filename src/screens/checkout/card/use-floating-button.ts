import { useRef, useState } from 'react';
import { Dimensions, Platform, type View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { heightPercent } from '#/utils/viewport';

/** How far above the window's lower edge a button must end to be in sight. */
const getMargin = () => (Platform.OS === 'ios' ? heightPercent(6) : 0);

export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

export function isInSight(
  { height, width, x, y }: Place,
  screen: { width: number; height: number },
  margin: number,
): boolean {
  const bottom = y + height;
  const end = x + width;
  // Where nothing is rendered yet everything is 0.
  if (bottom === 0 || x < 0 || end <= 0) return false;
  return bottom <= screen.height - margin && end <= screen.width;
}

/** Size of the window without Android's own buttons, which only some versions count into it. */
function useVisibleSize() {
  const { y, height } = useSafeAreaFrame();
  const { bottom } = useSafeAreaInsets();
  return () => {
    const window = Dimensions.get('window');
    return Platform.OS === 'android' ? { ...window, height: y + height - bottom } : window;
  };
}

/** Tells whether a second button stands over the page, since the one at its end is out of sight. */
export function useFloatingButton() {
  const buttonRef = useRef<View>(null);
  const [showFloatingButton, setShown] = useState(false);
  const getVisibleSize = useVisibleSize();
  const follow = () =>
    buttonRef.current?.measureInWindow((x, y, width, height) =>
      setShown(!isInSight({ x, y, width, height }, getVisibleSize(), getMargin())),
    );
  return { buttonRef, showFloatingButton, follow };
}
