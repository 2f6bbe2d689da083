import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button, type ButtonProps } from '#/design-system/components/Button';
import { Icon } from '#/design-system/components/Icon';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow } from '#/utils/viewport';

const { colorTokens, spacing, typography } = trevaloTheme;

export interface PageHeaderProps {
  title?: string;
  icon?: string;
  toolbar?: ReactNode;
  primaryButton?: ButtonProps;
  secondaryButton?: ButtonProps;
  children?: ReactNode;
}

/** The title area of a page. */
export function PageHeader({
  title,
  icon,
  toolbar,
  primaryButton,
  secondaryButton,
  children,
}: PageHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.titleRow}>
        {!!icon && <Icon name={icon} size="medium" />}
        {!!title && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
      </View>
      {!!toolbar && <View style={styles.toolbar}>{toolbar}</View>}
      {(primaryButton || secondaryButton) && (
        <View style={styles.buttons}>
          {primaryButton && (
            <Button {...primaryButton} style={[styles.wide, primaryButton.style]} />
          )}
          {secondaryButton && (
            <Button {...secondaryButton} style={[styles.wide, secondaryButton.style]} />
          )}
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    width: '100%',
    minHeight: spacing.spacing64,
    justifyContent: 'space-between',
    gap: spacing.spacing16,
    paddingHorizontal: spacing.spacing16,
  },
  titleRow: { ...centeredRow, gap: spacing.spacing8 },
  title: {
    ...typography.headingH3Bold,
    flexShrink: 1,
    color: colorTokens.text.colorTextPrimary,
  },
  toolbar: { alignItems: 'center' },
  buttons: { gap: spacing.spacing12 },
  wide: { width: '100%' },
});
