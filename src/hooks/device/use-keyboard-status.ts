import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

const hidden = { visible: false, height: 0 };

/** An iPhone tells before the keyboard moves, the others when it has moved. */
const [showEvent, hideEvent] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** The keyboard sends no event to a pop-up that opens while it is already up, so the pop-up has to ask. */
const readStatus = () =>
  Keyboard.isVisible() ? { visible: true, height: Keyboard.metrics()?.height ?? 0 } : hidden;

/** Whether the keyboard on the screen shows, and how high it is. What is laid out by that moves along with it. */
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
