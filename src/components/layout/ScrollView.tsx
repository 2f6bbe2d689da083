import { type Ref, use } from 'react';
import {
  ScrollView as NativeScrollView,
  type ScrollViewProps as NativeScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { useMouseDrag } from '../lists/use-mouse-drag';
import { KeyboardRoomContext } from './keyboard-room';

export interface ScrollViewProps extends NativeScrollViewProps {
  /** Style of the scroll view's own frame. */
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<NativeScrollView>;
}

export function ScrollView({
  containerStyle,
  style,
  contentContainerStyle,
  ref,
  ...rest
}: ScrollViewProps) {
  const dragRef = useMouseDrag(rest.horizontal === true, ref);
  const hasKeyboardRoom = use(KeyboardRoomContext);
  // How the content is laid out is a matter of the content; the frame refuses it.
  const { alignItems, justifyContent, ...frame } =
    StyleSheet.flatten<ViewStyle>([rest.horizontal && styles.row, containerStyle, style]) ?? {};
  return (
    <NativeScrollView
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets={!rest.horizontal && !hasKeyboardRoom}
      scrollEventThrottle={rest.onScroll && 16}
      {...rest}
      ref={dragRef}
      style={frame}
      contentContainerStyle={[
        alignItems !== undefined && { alignItems },
        justifyContent !== undefined && { justifyContent },
        contentContainerStyle,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  // As high as its content: React Native would let the rest of the screen squeeze it.
  row: { flexGrow: 0, flexShrink: 0 },
});
