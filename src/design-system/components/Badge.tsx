import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { centeredRow, thinBorder } from '#/utils/viewport';
import { trevaloTheme } from '../theme/themes';

export type BadgeVariant = 'default' | 'secondary' | 'inverse' | 'important' | 'added' | 'removed';

export interface BadgeProps {
  variant?: BadgeVariant;
  value?: string | number;
  style?: { container?: StyleProp<ViewStyle>; text?: StyleProp<TextStyle> };
  disabled?: boolean;
}

const { colors, colorTokens, cornerRadius, spacing, typography } = trevaloTheme;
const { common, feedback, interaction, text } = colorTokens;

const prefixes: Partial<Record<BadgeVariant, string>> = { added: '+', removed: '-' };

export function Badge({ variant = 'default', value = '', style, disabled = false }: BadgeProps) {
  const isDark = variant === 'inverse' || variant === 'added' || variant === 'removed';
  return (
    <View
      testID="badge"
      style={[styles.pill, style?.container, styles[variant], disabled && styles.disabled]}
    >
      <Text style={[styles.value, style?.text, isDark && !disabled && styles.darkValue]}>
        {`${prefixes[variant] ?? ''}${value}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...centeredRow,
    justifyContent: 'center',
    minWidth: 20,
    paddingHorizontal: spacing.spacing4,
    paddingVertical: spacing.spacing0,
    borderRadius: cornerRadius.cornerRadiusLarge,
  },
  value: { ...typography.xSmallBoldCaps, color: common.colorWhite, alignSelf: 'flex-end' },
  darkValue: { color: text.colorTextHighContrast },
  default: { backgroundColor: feedback.colorFeedbackInfo },
  secondary: { backgroundColor: colors.gray[500] },
  inverse: { backgroundColor: common.colorWhite },
  important: { backgroundColor: feedback.colorFeedbackError },
  added: {
    backgroundColor: feedback.colorFeedbackSuccessBackground,
    ...thinBorder(feedback.colorFeedbackSuccess),
  },
  removed: {
    backgroundColor: feedback.colorFeedbackErrorBackground,
    ...thinBorder(feedback.colorFeedbackError),
  },
  disabled: { backgroundColor: interaction.colorInteractionDisabled, borderWidth: 0 },
});
