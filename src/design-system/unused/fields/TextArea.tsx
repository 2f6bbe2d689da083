import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FieldBox, type FieldTouch } from '#/design-system/components/fields/FieldBox';
import { Icon } from '#/design-system/components/Icon';
import { Shimmer } from '#/design-system/components/skeleton/Shimmer';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow, spacedRow } from '#/utils/viewport';

const { colors, colorTokens, spacing, typography } = trevaloTheme;

const looks = {
  info: { icon: 'info-outline', iconColor: colors.gray[700], color: colors.gray[500] },
  warning: { icon: 'warning-amber', iconColor: colors.orange[700], color: colors.orange[700] },
  error: { icon: 'error-outline', iconColor: colors.red[500], color: colors.red[500] },
  success: { icon: 'check-circle-outline', iconColor: colors.green[500], color: colors.green[500] },
} as const;

export interface TextAreaProps {
  label?: string;
  helpText?: string;
  required?: boolean;
  /** Initial text; after that the field keeps its text itself. */
  value?: string;
  feedBackType?: keyof typeof looks;
  error?: boolean;
  disabled?: boolean;
  placeHolder?: string;
  skeleton?: boolean;
}

/** A field for several lines of plain text. */
export function TextArea({ skeleton = false, ...editor }: TextAreaProps) {
  if (!skeleton) return <Editor {...editor} />;
  return (
    <View style={styles.column}>
      <Shimmer width={249} height={10} radius={4} />
      <Shimmer width={380} height={124} radius={4} />
      <Shimmer width={339} height={10} radius={4} />
    </View>
  );
}

function getBorderColor({ isFocused, isPressed }: FieldTouch, error: boolean): string {
  const { interaction } = colorTokens;
  if (isPressed) return interaction.colorInteractionFormBorderHover;
  if (isFocused) return interaction.colorInteractionFocus;
  return error ? colors.red[500] : colors.gray[200];
}

function Editor({
  label,
  helpText,
  required,
  value = '',
  feedBackType,
  error = false,
  disabled = false,
  placeHolder,
}: Omit<TextAreaProps, 'skeleton'>) {
  const [text, setText] = useState(value);
  const kind = error ? 'error' : feedBackType;
  const look = kind && looks[kind];
  const off = disabled && styles.disabled;
  return (
    <View style={styles.column}>
      <View style={styles.labelRow}>
        <View style={styles.label}>
          {!!label && <Text style={[styles.labelText, off]}>{label}</Text>}
          {!!(label || disabled) && (
            <Icon
              name="info-outline"
              size="xSmall"
              color={disabled ? colors.gray[300] : colors.gray[700]}
            />
          )}
        </View>
        {required && <Text style={[styles.required, off]}>*Required</Text>}
      </View>
      <FieldBox
        multiline
        aria-label={label ?? placeHolder}
        placeholder={disabled ? 'Disabled' : placeHolder}
        value={text}
        onChangeText={setText}
        disabled={disabled}
        getBorderColor={(touch) => getBorderColor(touch, error)}
        boxStyle={styles.box}
        style={styles.text}
      />
      {!!helpText && (
        <View style={styles.label} role={kind === 'error' ? 'alert' : undefined}>
          {disabled && <Icon name="info-outline" size="xSmall" color={colors.gray[300]} />}
          {!disabled && look && <Icon name={look.icon} size="xSmall" color={look.iconColor} />}
          <Text style={[styles.help, { color: look?.color ?? colors.gray[500] }, off]}>
            {helpText}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: spacing.spacing8 },
  labelRow: { ...spacedRow, gap: spacing.spacing8 },
  label: { ...centeredRow, flexShrink: 1, gap: spacing.spacing4 },
  labelText: { ...typography.smallRegular, flexShrink: 1, color: colors.gray[700] },
  required: { ...typography.xSmallBold, color: colors.gray[700] },
  disabled: { color: colors.gray[300] },
  box: { height: 124, padding: 8 },
  text: { ...typography.smallRegular, height: '100%', textAlignVertical: 'top' },
  help: { ...typography.xSmallRegular, flexShrink: 1 },
});
