import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

const hidden = { visible: false, height: 0 };

/** iOS sends the event before the keyboard moves, Android and browsers afterwards. */
const [showEvent, hideEvent] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/**
 * A pop-up that opens while the keyboard is already visible gets no event, so it reads the initial
 * state.
 */
const readStatus = () =>
  Keyboard.isVisible() ? { visible: true, height: Keyboard.metrics()?.height ?? 0 } : hidden;

/**
 * Returns whether the keyboard is visible, and its height. The layout that depends on it is
 * animated together with the keyboard.
 */
export function useKeyboardStatus() {
  const [status, setStatus] = useState(readStatus);
  useEffect(() => {
    const change = (event: KeyboardEvent, next: typeof hidden) => {
      Keyboard.scheduleLayoutAnimation(event);
      setStatus(next);
    };
    const subscriptions = [
      Keyboard.addListener(showEvent, (event) =>
        change(event, { visible: true, height: event.endCoordinates.height }),
      ),
      Keyboard.addListener(hideEvent, (event) => change(event, hidden)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return status;
}
