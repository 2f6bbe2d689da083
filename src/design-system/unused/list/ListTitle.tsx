import { StyleSheet, Text, View } from 'react-native';
import type { ButtonSize } from '#/design-system/components/Button';
import { ButtonIcon, type ButtonIconProps } from '#/design-system/components/ButtonIcon';
import { trevaloTheme, useTheme } from '#/design-system/theme/themes';
import { centeredRow, spacedRow } from '#/utils/viewport';

const { colorTokens, spacing, typography } = trevaloTheme;

export interface ListTitleProps {
  listTitle?: string;
  /** Props of the button that adds an entry; they replace the default ones. */
  buttonIcon?: Partial<ButtonIconProps>;
  isDark?: boolean;
  infoOnPress?: { onPress?: () => void };
  color?: string;
  size?: ButtonSize;
}

/** A heading with an info button, and a button that adds an entry to its list. */
export function ListTitle({
  listTitle,
  buttonIcon,
  isDark = false,
  infoOnPress,
  color,
  size = 'large',
}: ListTitleProps) {
  const { colors } = useTheme(isDark);
  return (
    <View style={styles.row}>
      <View style={styles.heading}>
        <Text
          role="heading"
          style={[styles.title, { color: isDark ? colors.gray[50] : colors.gray[700] }]}
        >
          {listTitle}
        </Text>
        <ButtonIcon
          icon="info-outline"
          size="medium"
          type="naked"
          color={color || colorTokens.icon.colorIconDefault}
          onPress={infoOnPress?.onPress}
        />
      </View>
      <ButtonIcon icon="add" color={colors.primary[500]} type="naked" size={size} {...buttonIcon} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    ...spacedRow,
    gap: spacing.spacing24,
    marginBottom: spacing.spacing4,
  },
  heading: { ...centeredRow, flexShrink: 1, gap: spacing.spacing8 },
  title: { ...typography.headingH6Bold, flexShrink: 1 },
});
