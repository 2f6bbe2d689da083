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
  /** Style of the scroll view itself, not of its content. */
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
  // React Native only accepts these two in the style of the content, and throws if the scroll view
  // itself has them.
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
  // As high as its content. By default React Native would shrink it to make space for the rest of
  // the screen.
  row: { flexGrow: 0, flexShrink: 0 },
});
