import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Text } from '#/components/display/Text';
import { TouchableWrapper } from './Touchable';

interface SVGButtonProps {
  title?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  onPress?: (event: GestureResponderEvent) => void;
  textStyle?: StyleProp<TextStyle>;
  /** An icon after the title. */
  svgIcon?: ReactNode;
  testID?: string;
  accessibilityLabel?: string;
  /** State of a toggle button; undefined for any other button. */
  'aria-pressed'?: boolean;
  numberOfLines?: number;
}

/** A button without a background: a text, an icon, or both. */
export function SVGButton({
  title,
  buttonStyle,
  onPress,
  textStyle,
  svgIcon,
  testID,
  accessibilityLabel = title,
  'aria-pressed': isPressed,
  numberOfLines,
}: SVGButtonProps) {
  return (
    <TouchableWrapper
      style={[styles.svgButton, buttonStyle]}
      onPress={onPress}
      testID={testID}
      aria-label={accessibilityLabel}
      aria-pressed={isPressed}
    >
      {!!title && (
        <Text numberOfLines={numberOfLines} style={textStyle}>
          {title}
        </Text>
      )}
      {svgIcon}
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  svgButton: { minHeight: 44, justifyContent: 'center' },
});
