import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardStatus } from '#/hooks/device/use-keyboard-status';
import { KeyboardRoomContext } from './keyboard-room';
import { PartOfWindow } from './window-insets';

/** Content that ends where the keyboard begins: neither phone makes its windows smaller for it. */
export function KeyboardRoom({ children }: { children: ReactNode }) {
  const { height } = useKeyboardStatus();
  const { bottom } = useSafeAreaInsets();
  // Android leaves out the strip of its own buttons, which the keyboard covers as well.
  const strip = height > 0 && Platform.OS === 'android' ? bottom : 0;
  return (
    <KeyboardRoomContext value={true}>
      <View style={[styles.room, { paddingBottom: height + strip }]}>
        <PartOfWindow>{children}</PartOfWindow>
      </View>
    </KeyboardRoomContext>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
