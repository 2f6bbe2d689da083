import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/design-system/components/Icon';
import { Shimmer } from '#/design-system/components/skeleton/Shimmer';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow } from '#/utils/viewport';

const { colorTokens, spacing, typography } = trevaloTheme;
const { feedback, icon, interaction, text } = colorTokens;

/** Icon, its colour, and the colour of the text. */
const looks = {
  error: ['error-outline', feedback.colorFeedbackErrorHighContrast],
  warning: ['alert-outline', feedback.colorFeedbackWarningHighContrast],
  success: ['check-circle-outline', feedback.colorFeedbackSuccessHighContrast],
  info: ['info-outline', icon.colorIconDefault, text.colorTextSecondary],
} as const;

export interface FeedbackProps {
  message?: string;
  variant?: keyof typeof looks;
  disabled?: boolean;
  showSkeleton?: boolean;
}

/** The message line below a field. */
export function Feedback({ message, variant = 'info', disabled, showSkeleton }: FeedbackProps) {
  if (!message) return null;
  if (showSkeleton) return <Shimmer width={300} height={10} radius={4} />;
  const [glyph, iconColor, textColor = iconColor] = looks[variant];
  const off = interaction.colorInteractionDisabled;
  return (
    <View style={styles.row} role={variant === 'error' ? 'alert' : undefined}>
      <Icon name={glyph} size="small" color={disabled ? off : iconColor} />
      <Text style={[styles.message, { color: disabled ? off : textColor }]}>{message}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...centeredRow, width: '100%', maxWidth: 400, marginTop: spacing.spacing8 },
  message: { ...typography.smallRegular, marginStart: spacing.spacing4, flexShrink: 1 },
});
