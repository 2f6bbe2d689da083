import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { HitArea } from './HitArea';
import { pressKeys } from './press-keys';
import { pressTiming } from './press-timing';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Opacity while the area is pressed; 1 for no visible change. */
  activeOpacity?: number;
  /** Points by which the press area extends beyond the edges of a small element. */
  reach?: number;
  /** True if this is the selected one of several. */
  'aria-pressed'?: boolean;
}

/** A press area that dims while it is pressed. Without `onPress` it is a plain box. */
export function TouchableWrapper({
  style,
  onPress,
  disabled,
  activeOpacity = 0.7,
  reach = 0,
  'aria-pressed': isChosen,
  role = onPress ? 'button' : undefined,
  children,
  ...rest
}: TouchableProps) {
  const isDisabled = disabled || !onPress;
  return (
    <Pressable
      role={role}
      aria-disabled={disabled === true}
      // Browsers have a "pressed" state for buttons, phones a "selected" one.
      aria-pressed={isChosen}
      accessibilityState={isChosen === undefined ? undefined : { selected: isChosen }}
      hitSlop={reach}
      {...pressTiming}
      {...(isDisabled ? undefined : pressKeys(role, onPress))}
      {...rest}
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {reach > 0 && <HitArea x={reach} y={reach} />}
      {children}
    </Pressable>
  );
}
