import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/design-system/components/Button';
import { Icon } from '#/design-system/components/Icon';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow, shrink, spacedRow, thinBorder } from '#/utils/viewport';
import { type InnerButtonProps, Notification, type NotificationProps } from '../Notification';

const { colorTokens, cornerRadius, elevation, spacing, typography } = trevaloTheme;

export interface CardProps {
  showHeader?: boolean;
  title?: string;
  showLeading?: boolean;
  leadingIcon?: string;
  showTrailing?: boolean;
  trailingIcon?: string;
  showNotification?: boolean;
  notification?: Omit<Partial<NotificationProps>, 'style'>;
  children?: ReactNode;
  showFooter?: boolean;
  firstButton?: InnerButtonProps;
  secondButton?: InnerButtonProps;
}

/** A framed part of a page: a header, a notice, any content, and two buttons. */
export function Card({
  showHeader,
  title,
  showLeading,
  leadingIcon = 'drag-indicator',
  showTrailing,
  trailingIcon = 'more-horiz',
  showNotification,
  notification,
  children,
  showFooter,
  firstButton,
  secondButton,
}: CardProps) {
  return (
    <View style={styles.card}>
      {showHeader && (
        <View style={styles.ends}>
          <View style={styles.heading}>
            {showLeading && <Icon name={leadingIcon} size="medium" />}
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
          </View>
          {showTrailing && <Icon name={trailingIcon} size="medium" />}
        </View>
      )}
      {showNotification && (
        <Notification {...notification} severity={notification?.severity ?? 'info'} />
      )}
      {children}
      {showFooter && (
        <View style={styles.ends}>
          <Button {...firstButton} style={shrink} />
          <Button {...secondButton} style={shrink} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 295,
    maxWidth: '100%',
    gap: spacing.spacing16,
    padding: spacing.spacing24,
    ...thinBorder(colorTokens.border.colorBorderDefault),
    borderRadius: cornerRadius.cornerRadiusSmall,
    backgroundColor: colorTokens.background.colorBackgroundLayer01,
    ...elevation.elevation01,
  },
  ends: { ...spacedRow, gap: spacing.spacing12 },
  heading: { ...centeredRow, flexShrink: 1, gap: spacing.spacing12 },
  title: {
    ...typography.headingH5Bold,
    flexShrink: 1,
    color: colorTokens.text.colorTextPrimary,
  },
});
