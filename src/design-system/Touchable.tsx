import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { HitArea } from './HitArea';
import { pressKeys } from './press-keys';
import { pressTiming } from './press-timing';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'hitSlop'> {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Opacity while the area is pressed; 1 for no visible change. */
  activeOpacity?: number;
  /** Points by which the press area extends beyond the edges of a small element. */
  hitSlop?: number;
  /** True if this is the selected one of several. */
  'aria-pressed'?: boolean;
}

/** A press area that dims while it is pressed. Without `onPress` it is a plain box. */
export function TouchableWrapper({
  style,
  onPress,
  disabled,
  activeOpacity = 0.7,
  hitSlop = 0,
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
      hitSlop={hitSlop}
      {...pressTiming}
      {...(isDisabled ? undefined : pressKeys(role, onPress))}
      {...rest}
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {hitSlop > 0 && <HitArea x={hitSlop} y={hitSlop} />}
      {children}
    </Pressable>
  );
}
