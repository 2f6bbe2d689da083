import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Icon, type IconProps } from '#/components/display/Icon';
import { color, theme } from '#/components/theme/colors';
import { centered, circle } from '#/utils/viewport';
import { type TouchableProps, TouchableWrapper } from './Touchable';

interface CircleButtonProps extends Pick<TouchableProps, 'changesInput'> {
  onPress?: () => void;
  iconType?: IconProps['type'];
  iconName?: string;
  iconStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  testID?: string;
  /** Read by screen readers; the default is the icon's name. */
  accessibilityLabel?: string;
}

export function CircleButton({
  onPress,
  iconType,
  iconName,
  iconStyle,
  containerStyle,
  disabled,
  changesInput,
  testID,
  accessibilityLabel = iconName,
}: CircleButtonProps) {
  return (
    <TouchableWrapper
      aria-label={accessibilityLabel}
      onPress={() => onPress?.()}
      disabled={disabled}
      changesInput={changesInput}
      hitSlop={(44 - circleSize) / 2}
      style={[styles.circle, disabled && styles.disabledCircle, containerStyle]}
      testID={testID}
    >
      <Icon
        type={iconType}
        name={iconName}
        style={[styles.circleIcon, disabled && styles.disabledIcon, iconStyle]}
      />
    </TouchableWrapper>
  );
}

const circleSize = 36;

const styles = StyleSheet.create({
  circle: { ...centered, ...circle(circleSize), backgroundColor: theme.PRIMARY_COLOR },
  disabledCircle: { backgroundColor: color._E0E4E8 },
  circleIcon: { fontSize: 20, color: color._WHITE },
  disabledIcon: { color: color._6C767F },
});
