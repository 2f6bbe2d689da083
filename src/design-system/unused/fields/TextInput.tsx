import { useId } from 'react';
import { StyleSheet, Text, type TextInputProps, View } from 'react-native';
import { ButtonIcon } from '#/design-system/components/ButtonIcon';
import { FieldBox, type FieldTouch } from '#/design-system/components/fields/FieldBox';
import { Icon } from '#/design-system/components/Icon';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow, spacedRow } from '#/utils/viewport';
import { FieldSkeleton } from './FieldSkeleton';

const { colors, colorTokens, spacing, typography } = trevaloTheme;

export interface TextFieldProps {
  label?: string;
  required?: boolean;
  error?: boolean;
  disabled?: boolean;
  helperText?: string;
  showSkeleton?: boolean;
  /** Called on a press of the X; the parent component clears the text. */
  onCancelIconClick?: () => void;
  /** Value, change handler and any other props of the text input. */
  inputProps?: TextInputProps;
}

function getBorderColor({ isFocused, isPressed }: FieldTouch, error: boolean): string {
  if (isPressed) return colorTokens.interaction.colorInteractionFormBorderHover;
  if (error) return colors.red[500];
  return isFocused ? colors.primary[400] : colors.gray[200];
}

/** A single-line text field. The parent component keeps the text. */
export function TextInput({
  label,
  required = false,
  error = false,
  disabled = false,
  helperText,
  showSkeleton = false,
  onCancelIconClick,
  inputProps = {},
}: TextFieldProps) {
  const labelId = useId();
  if (showSkeleton) return <FieldSkeleton />;
  const strong = { color: disabled ? colors.gray[300] : colors.gray[700] };
  const weak = { color: disabled ? colors.gray[300] : colors.gray[500] };
  const wrong = error && { color: colors.red[500] };
  return (
    <View style={styles.column}>
      <View style={styles.ends}>
        {!!label && (
          <View style={styles.line}>
            <Text id={labelId} style={[styles.label, strong]}>
              {label}
            </Text>
            <Icon name="info-outline" size="xSmall" color={strong.color} />
          </View>
        )}
        {required && <Text style={[styles.required, weak]}>*Required</Text>}
      </View>
      <FieldBox
        aria-label={label || inputProps.placeholder}
        aria-labelledby={label ? labelId : undefined}
        {...inputProps}
        disabled={disabled}
        getBorderColor={(touch) => getBorderColor(touch, error)}
      >
        {!disabled && Boolean(inputProps.value) && (
          <ButtonIcon
            icon="cancel"
            label="Clear"
            type="naked"
            size="medium"
            color={colorTokens.icon.colorIconDefault}
            onPress={onCancelIconClick}
          />
        )}
      </FieldBox>
      {!!helperText && (
        <View style={styles.line} role={error ? 'alert' : undefined}>
          <Icon
            name={error ? 'error-outline' : 'info-outline'}
            size="xSmall"
            color={wrong ? wrong.color : strong.color}
          />
          <Text style={[styles.label, weak, wrong]}>{helperText}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: spacing.spacing8 },
  ends: { ...spacedRow, gap: spacing.spacing8 },
  line: { ...centeredRow, flexShrink: 1, gap: spacing.spacing8 },
  label: { ...typography.smallRegular, flexShrink: 1 },
  required: typography.xSmallMedium,
});
