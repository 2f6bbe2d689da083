import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { HitArea } from './HitArea';
import { pressKeys } from './press-keys';
import { pressTiming } from './press-timing';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Opacity while the area is pressed; 1 gives no sign of the press. */
  activeOpacity?: number;
  /** How far beyond its edges a small area still takes presses, in points. */
  reach?: number;
  /** Whether the area is the chosen one of several. */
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
  const isOff = disabled || !onPress;
  return (
    <Pressable
      role={role}
      aria-disabled={disabled === true}
      // Browsers know pressed buttons, phones know selected ones.
      aria-pressed={isChosen}
      accessibilityState={isChosen === undefined ? undefined : { selected: isChosen }}
      hitSlop={reach}
      {...pressTiming}
      {...(isOff ? undefined : pressKeys(role, onPress))}
      {...rest}
      disabled={isOff}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {reach > 0 && <HitArea x={reach} y={reach} />}
      {children}
    </Pressable>
  );
}
