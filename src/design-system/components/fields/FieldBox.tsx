import { type ReactNode, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { centeredRow } from '#/utils/viewport';
import { startEdge } from '../../text-edges';
import { trevaloTheme } from '../../theme/themes';

const { colors, typography } = trevaloTheme;

/** The current interaction with the field. */
export interface FieldTouch {
  isFocused: boolean;
  isPressed: boolean;
}

export interface FieldBoxProps extends TextInputProps {
  disabled?: boolean;
  /** Undefined for no border. */
  getBorderColor: (touch: FieldTouch) => string | undefined;
  /** Called when the field gains or loses the focus. */
  onFocusChange?: (isFocused: boolean) => void;
  boxStyle?: StyleProp<ViewStyle>;
  /** Content after the text. */
  children?: ReactNode;
}

/** The bordered box that the text fields share. */
export function FieldBox({
  disabled = false,
  getBorderColor,
  onFocusChange,
  boxStyle,
  children,
  value,
  style,
  ...input
}: FieldBoxProps) {
  const [touch, setTouch] = useState<FieldTouch>({ isFocused: false, isPressed: false });
  const focus = (isFocused: boolean) => () => {
    setTouch((last) => ({ ...last, isFocused }));
    onFocusChange?.(isFocused);
  };
  const press = (isPressed: boolean) => () => setTouch((last) => ({ ...last, isPressed }));
  const borderColor = getBorderColor(touch);
  return (
    <View
      style={[
        styles.box,
        disabled && styles.disabledBox,
        { borderColor, borderWidth: borderColor === undefined ? 0 : 1 },
        boxStyle,
      ]}
    >
      <TextInput
        placeholderTextColor={colors.gray[300]}
        selectionColor={colors.gray[700]}
        editable={!disabled}
        aria-disabled={disabled}
        onFocus={focus(true)}
        onBlur={focus(false)}
        onPressIn={press(true)}
        onPressOut={press(false)}
        {...input}
        value={value ?? ''}
        style={[styles.text, { textAlign: startEdge() }, disabled && styles.disabledText, style]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    ...centeredRow,
    gap: 8,
    width: '100%',
    minHeight: 40,
    paddingHorizontal: 10,
    borderRadius: 4,
    backgroundColor: colors.blue[50],
  },
  disabledBox: { backgroundColor: colors.gray[150] },
  text: { ...typography.bodyRegular, flex: 1, minWidth: 0, padding: 0, color: colors.gray[700] },
  disabledText: { color: colors.gray[300] },
});
