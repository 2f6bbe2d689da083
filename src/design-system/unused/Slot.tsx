import { StyleSheet, Text, View } from 'react-native';
import { trevaloTheme } from '#/design-system/theme/themes';
import { thinBorder } from '#/utils/viewport';

const { colors, colorTokens, spacing, typography } = trevaloTheme;

export interface SlotProps {
  title?: string;
  detail?: string;
  disabled?: boolean;
}

/** A dashed box with a title and a line below it. */
export function Slot({ title, detail, disabled }: SlotProps) {
  if (!title) return null;
  const off = disabled && styles.disabledText;
  return (
    <View style={[styles.box, disabled && styles.disabled]}>
      <Text style={[styles.title, off]}>{title}</Text>
      {!!detail && <Text style={[styles.detail, off]}>{detail}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    maxWidth: 400,
    paddingHorizontal: spacing.spacing16,
    paddingVertical: spacing.spacing12,
    gap: spacing.spacing8,
    ...thinBorder(colors.blue[800]),
    borderStyle: 'dashed',
    backgroundColor: colorTokens.background.colorBackgroundLayer02,
  },
  disabled: { borderColor: colors.gray[300], backgroundColor: colors.blue[50] },
  title: { ...typography.headingH4Bold, color: colorTokens.common.colorPrimary },
  detail: { ...typography.bodyRegular, color: colorTokens.common.colorPrimary },
  disabledText: { color: colors.gray[300] },
});
