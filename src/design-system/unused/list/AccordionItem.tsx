import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Avatar, type AvatarProps } from '#/design-system/components/Avatar';
import { Icon, type IconProps } from '#/design-system/components/Icon';
import { TouchableWrapper } from '#/design-system/Touchable';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow, fill, square, thinBorder } from '#/utils/viewport';
import { RowAccessory, type RowAccessoryContent } from './RowAccessory';

const { colorTokens, cornerRadius, elevation, spacing, typography } = trevaloTheme;
const { background, border, interaction, text } = colorTokens;

export type AccordionVariant = 'shadow' | 'border' | 'transparent';

export interface AccordionItemProps {
  title?: string;
  details?: string;
  variant?: AccordionVariant;
  state?: 'default' | 'pressed' | 'disabled' | 'loading';
  showLeadingIcon?: boolean;
  leadingIcon?: IconProps;
  showAvatar?: boolean;
  avatar?: AvatarProps;
  showImage?: boolean;
  image?: string;
  showRightAccessory?: boolean;
  rightAccessory?: RowAccessoryContent;
  /** Shown while the item is expanded. */
  children?: ReactNode;
  /** Called on a press, instead of expanding the item. */
  onToggle?: () => void;
}

const frames: Record<AccordionVariant, ViewStyle> = {
  shadow: { backgroundColor: background.colorBackgroundLayer01, ...elevation.elevation01 },
  border: thinBorder(border.colorBorderDefault),
  transparent: { backgroundColor: 'transparent' },
};

const disabledStyle = { opacity: 0.6, ...elevation.elevation01 };

/** Styles of each state: first for a transparent item, then for the others. */
const states: Record<string, readonly [ViewStyle, ViewStyle]> = {
  default: [{}, {}],
  pressed: [
    { opacity: 0.7 },
    { ...elevation.elevation03, ...thinBorder(interaction.colorInteractionHover) },
  ],
  disabled: [
    disabledStyle,
    { ...disabledStyle, backgroundColor: interaction.colorInteractionDisabledBackground },
  ],
  loading: [{ opacity: 0.7 }, { opacity: 0.7 }],
};

/** A row that expands to show more content. */
export function AccordionItem({
  title,
  details,
  variant = 'shadow',
  state = 'default',
  showLeadingIcon = false,
  leadingIcon,
  showAvatar = false,
  avatar,
  showImage = false,
  image,
  showRightAccessory = false,
  rightAccessory,
  children,
  onToggle,
}: AccordionItemProps) {
  const [isOpen, setOpen] = useState(false);
  const disabled = state === 'disabled' || state === 'loading';
  const toggle = () => (onToggle ? onToggle() : setOpen(!isOpen));
  const look = states[state]?.[variant === 'transparent' ? 0 : 1];
  return (
    <View style={[styles.frame, frames[variant], look]}>
      <View style={styles.row}>
        <TouchableWrapper
          aria-expanded={isOpen}
          aria-label={[title, details].filter(Boolean).join(', ')}
          disabled={disabled}
          onPress={toggle}
          style={[styles.row, fill]}
        >
          {showLeadingIcon && leadingIcon && <Icon size="medium" {...leadingIcon} />}
          {showAvatar && avatar && <Avatar {...avatar} />}
          {showImage && !!image && <Image source={{ uri: image }} style={styles.image} />}
          <View style={styles.texts}>
            <Text style={styles.title}>{title}</Text>
            {!!details && <Text style={styles.details}>{details}</Text>}
          </View>
        </TouchableWrapper>
        {showRightAccessory && rightAccessory && <RowAccessory content={rightAccessory} />}
        <TouchableWrapper
          aria-hidden
          tabIndex={-1}
          disabled={disabled}
          onPress={toggle}
          hitSlop={10}
        >
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size="medium" color="black" />
        </TouchableWrapper>
      </View>
      {isOpen && <View style={styles.body}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    padding: spacing.spacing16,
    borderRadius: cornerRadius.cornerRadiusSmall,
    backgroundColor: '#FFFFFF',
  },
  row: { ...centeredRow, gap: spacing.spacing8 },
  image: { ...square(64), borderRadius: 8 },
  texts: { flex: 1, alignItems: 'flex-start' },
  title: { ...typography.bodyMedium, color: text.colorTextPrimary },
  details: { ...typography.smallRegular, color: text.colorTextSecondary },
  body: {
    marginTop: spacing.spacing16,
    paddingTop: spacing.spacing16,
    borderTopWidth: 1,
    borderTopColor: border.colorBorderDefault,
  },
});
