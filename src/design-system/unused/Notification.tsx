import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '#/design-system/components/Button';
import { Icon } from '#/design-system/components/Icon';
import { trevaloTheme } from '#/design-system/theme/themes';
import { fill } from '#/utils/viewport';

const { colors, colorTokens, cornerRadius, spacing, typography } = trevaloTheme;
const { feedback, text: textColors } = colorTokens;

/** Props for a button inside a notification or card. It can't be disabled or styled. */
export type InnerButtonProps = Pick<
  ButtonProps,
  | 'variant'
  | 'size'
  | 'state'
  | 'showText'
  | 'text'
  | 'showLeading'
  | 'leadingIcon'
  | 'showTrailing'
  | 'trailingIcon'
  | 'onPress'
>;

export interface NotificationProps {
  severity: 'info' | 'success' | 'warning' | 'error';
  showIcon?: boolean;
  showTitle?: boolean;
  title?: string;
  showText?: boolean;
  text?: string;
  showActions?: boolean;
  primaryCTA?: InnerButtonProps;
  secondaryCTA?: InnerButtonProps;
  style?: StyleProp<ViewStyle>;
}

const looks = {
  info: {
    frame: {
      backgroundColor: feedback.colorFeedbackInfoBackground,
      borderColor: feedback.colorFeedbackInfo,
    },
    icon: 'info-outline',
    color: colors.auxiliary[600],
  },
  success: {
    frame: {
      backgroundColor: feedback.colorFeedbackSuccessBackground,
      borderColor: feedback.colorFeedbackSuccess,
    },
    icon: 'check-circle-outline',
    color: colors.green[600],
  },
  warning: {
    frame: {
      backgroundColor: feedback.colorFeedbackWarningBackground,
      borderColor: feedback.colorFeedbackWarning,
    },
    icon: 'warning-amber',
    color: colors.orange[400],
  },
  error: {
    frame: {
      backgroundColor: feedback.colorFeedbackErrorBackground,
      borderColor: feedback.colorFeedbackError,
    },
    icon: 'info-outline',
    color: colors.red[600],
  },
} as const;

/** If the buttons are wider than this together, they are below the text instead of beside it. */
const maxActionsWidth = 187.7;

/** A message in a page. It stays until the parent component removes it. */
export function Notification({
  severity,
  showIcon,
  showTitle,
  title,
  showText,
  text,
  showActions,
  primaryCTA,
  secondaryCTA,
  style,
}: NotificationProps) {
  const [actionsWidth, setActionsWidth] = useState(0);
  const { frame, icon, color } = looks[severity];
  const isNarrow = actionsWidth > maxActionsWidth;
  return (
    <View
      role={severity === 'error' ? 'alert' : undefined}
      style={[styles.box, frame, isNarrow && styles.narrow, style]}
    >
      {showIcon && <Icon name={icon} color={color} size="medium" />}
      <View style={[styles.content, !isNarrow && fill]}>
        <View style={styles.texts}>
          {showTitle && <Text style={styles.title}>{title}</Text>}
          {showText && <Text style={styles.text}>{text}</Text>}
        </View>
        {showActions && (
          <View
            onLayout={({ nativeEvent }) => setActionsWidth(nativeEvent.layout.width)}
            style={styles.actions}
          >
            {primaryCTA && <Button {...primaryCTA} variant={primaryCTA.variant ?? 'tertiary'} />}
            {secondaryCTA && (
              <Button {...secondaryCTA} variant={secondaryCTA.variant ?? 'primary'} />
            )}
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.spacing8,
    width: 354,
    maxWidth: '100%',
    paddingVertical: spacing.spacing12,
    paddingHorizontal: spacing.spacing16,
    borderWidth: 1,
    borderRadius: cornerRadius.cornerRadiusXSmall,
  },
  narrow: { flexDirection: 'column', width: 295 },
  content: {
    alignSelf: 'stretch',
    alignItems: 'flex-end',
    gap: spacing.spacing8,
    paddingTop: 1,
  },
  texts: { alignSelf: 'stretch', minWidth: 100, minHeight: 22, paddingEnd: 16, gap: 2 },
  title: { ...typography.bodyBold, color: textColors.colorTextPrimary },
  text: { ...typography.smallRegular, color: textColors.colorTextPrimary },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12 },
});
