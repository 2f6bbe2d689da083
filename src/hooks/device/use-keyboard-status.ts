import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

const hidden = { visible: false, height: 0 };

/** An iPhone tells before the keyboard moves, the others when it has moved. */
const [showEvent, hideEvent] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Whether the keyboard on the screen shows, and how high it is. */
export function useKeyboardStatus() {
  const [status, setStatus] = useState(hidden);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(showEvent, ({ endCoordinates }) =>
        setStatus({ visible: true, height: endCoordinates.height }),
      ),
      Keyboard.addListener(hideEvent, () => setStatus(hidden)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return status;
}
