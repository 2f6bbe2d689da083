import type { Ref } from 'react';
import {
  ScrollView as NativeScrollView,
  type ScrollViewProps as NativeScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

export interface ScrollViewProps extends NativeScrollViewProps {
  /** Of the scroll view's own frame. */
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<NativeScrollView>;
}

export function ScrollView({ containerStyle, style, ...rest }: ScrollViewProps) {
  return (
    <NativeScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...rest}
      style={[containerStyle, style]}
    />
  );
}
