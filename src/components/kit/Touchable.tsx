import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A press area that dims while it is pressed. Without `onPress` it is a plain box. */
export function TouchableWrapper({ style, onPress, disabled, ...rest }: TouchableProps) {
  return (
    <Pressable
      role={onPress ? 'button' : undefined}
      aria-disabled={disabled === true}
      {...rest}
      disabled={disabled || !onPress}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && { opacity: 0.7 }]}
    />
  );
}

/** The same under the name that the older screens know. */
export const TapGestureWrapper = TouchableWrapper;
