import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { centered, square, thinBorder } from '#/utils/viewport';
import { pressTiming } from '../press-timing';
import { trevaloTheme } from '../theme/themes';
import { BaseButton } from './BaseButton';
import type { ButtonSize } from './Button';
import { Icon } from './Icon';
import { Shimmer } from './skeleton/Shimmer';

const { colors, colorTokens, spacing } = trevaloTheme;

export interface ButtonIconProps {
  onPress?: () => void;
  disabled?: boolean;
  type?: 'default' | 'naked';
  size?: ButtonSize;
  icon: string;
  /** Renders a drop-down arrow after the icon; type `default` only. */
  isMore?: boolean;
  /** Renders the selected style; type `default` only. */
  isActive?: boolean;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
  showSkeleton?: boolean;
  /** Accessibility label; the default is the icon's name. */
  label?: string;
  testID?: string;
}

const skeletons = {
  default: { large: [48, 48], medium: [48, 40], small: [48, 40] },
  naked: { large: [18, 18], medium: [14, 14], small: [12, 12] },
} as const;

const nakedIconSizes = { large: 'medium', medium: 'small', small: 'xSmall' } as const;

export function ButtonIcon(props: ButtonIconProps) {
  const { type = 'default', size = 'large', showSkeleton } = props;
  if (showSkeleton) {
    const [width, height] = skeletons[type][size];
    // The type `default` has no separate design for the small size.
    const name = type === 'default' && size === 'small' ? 'medium' : size;
    return <Shimmer width={width} height={height} radius={4} testID={`skeleton-${type}-${name}`} />;
  }
  return type === 'naked' ? <NakedButton {...props} /> : <BorderedButton {...props} />;
}

function BorderedButton({
  onPress,
  disabled = false,
  size,
  icon,
  isMore = false,
  isActive = false,
  color,
  containerStyle,
  label,
  testID = 'button-icon',
}: ButtonIconProps) {
  return (
    <BaseButton
      testID={testID}
      aria-label={label ?? icon.replaceAll('-', ' ')}
      leadingIcon={icon}
      showLabel={false}
      showDropdown={isMore}
      size={size}
      onPress={onPress}
      disabled={disabled}
      isActive={isActive}
      color={color}
      style={[styles.bordered, isActive && styles.active, containerStyle]}
    />
  );
}

function NakedButton({
  onPress,
  disabled = false,
  size = 'large',
  icon,
  color = colorTokens.button.colorButtonPrimary,
  containerStyle,
  label,
  testID = 'naked-pressable',
}: ButtonIconProps) {
  const [isPressed, setPressed] = useState(false);
  return (
    <View testID="naked-container" style={centered}>
      <View testID="button-container" style={{ opacity: isPressed ? 0.7 : 1 }}>
        <Icon name={icon} color={color} disabled={disabled} size={nakedIconSizes[size]} />
      </View>
      <Pressable
        testID={testID}
        role="button"
        aria-label={label ?? icon.replaceAll('-', ' ')}
        aria-disabled={disabled}
        {...pressTiming}
        disabled={disabled}
        onPress={onPress}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        style={[styles.touchArea, containerStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bordered: { ...thinBorder(colors.blue[500]), borderRadius: 4 },
  active: { borderWidth: 0, borderColor: 'transparent' },
  touchArea: { position: 'absolute', top: -12, left: -12, ...square(spacing.spacing48) },
});
