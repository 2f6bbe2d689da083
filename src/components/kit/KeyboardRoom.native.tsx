import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardRoomContext } from './keyboard-room';

/** An iPhone tells before the keyboard moves, the others when it has moved. */
const [showEvent, hideEvent] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  const { bottom } = useSafeAreaInsets();
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(showEvent, (event) => {
        Keyboard.scheduleLayoutAnimation(event);
        setHeight(event.endCoordinates.height);
      }),
      Keyboard.addListener(hideEvent, (event) => {
        Keyboard.scheduleLayoutAnimation(event);
        setHeight(0);
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  // Android leaves out the strip of its own buttons, which the keyboard covers as well.
  return height > 0 && Platform.OS === 'android' ? height + bottom : height;
}

/** Ends where the keyboard begins: neither phone makes its windows smaller for it. */
export function KeyboardRoom({ children }: { children: ReactNode }) {
  const paddingBottom = useKeyboardHeight();
  return (
    <KeyboardRoomContext value={true}>
      <View style={[styles.room, { paddingBottom }]}>{children}</View>
    </KeyboardRoomContext>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
