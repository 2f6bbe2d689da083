import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardStatus } from '#/hooks/device/use-keyboard-status';
import { fill } from '#/utils/viewport';
import { KeyboardRoomContext } from './keyboard-room';
import { MeasuredInsets } from './window-insets';

/**
 * Ends its content where the keyboard begins: neither Android nor iOS makes the window smaller for
 * it.
 */
export function KeyboardRoom({ children }: { children: ReactNode }) {
  const { height } = useKeyboardStatus();
  const { bottom } = useSafeAreaInsets();
  // On Android the keyboard's height doesn't include the system's navigation bar, which it covers
  // as well.
  const strip = height > 0 && Platform.OS === 'android' ? bottom : 0;
  return (
    <KeyboardRoomContext value={true}>
      <View style={[fill, { paddingBottom: height + strip }]}>
        <MeasuredInsets>{children}</MeasuredInsets>
      </View>
    </KeyboardRoomContext>
  );
}
