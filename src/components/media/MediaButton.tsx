import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type TouchableProps, TouchableWrapper } from '#/components/buttons/Touchable';

interface MediaButtonProps extends Pick<TouchableProps, 'activeOpacity'> {
  label: string;
  /** State of a toggle button; undefined for any other button. */
  isOn?: boolean;
  onPress: () => void;
  /** Icon of the button. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** One of the small buttons under a video. */
export function MediaButton({ label, isOn, onPress, children, ...rest }: MediaButtonProps) {
  return (
    <TouchableWrapper
      role={isOn === undefined ? 'button' : 'switch'}
      aria-checked={isOn}
      aria-label={label}
      onPress={() => onPress()}
      hitSlop={10}
      {...rest}
    >
      {children}
    </TouchableWrapper>
  );
}
