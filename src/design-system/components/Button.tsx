import { useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { layoutDirection } from '#/platform/layout-direction';
import { HitArea } from '../HitArea';
import { pressTiming } from '../press-timing';
import { trevaloTheme } from '../theme/themes';
import { Icon } from './Icon';
import { Shimmer } from './skeleton/Shimmer';

const { colorTokens, cornerRadius, spacing, typography } = trevaloTheme;
const { background, button, feedback, interaction } = colorTokens;
const white = '#fff';

export type ButtonVariant =
  | 'primary'
  | 'secondary'
  | 'tertiary'
  | 'primaryInverse'
  | 'secondaryInverse'
  | 'tertiaryInverse'
  | 'auxiliary'
  | 'danger';
export type ButtonSize = 'large' | 'medium' | 'small';

export interface ButtonProps extends Omit<PressableProps, 'style' | 'children' | 'testID'> {
  variant?: ButtonVariant;
  size?: ButtonSize;
  state?: 'none' | 'loading' | 'skeleton';
  showText?: boolean;
  text?: string;
  showLeading?: boolean;
  /** False hides the icon. */
  leadingIcon?: string | false;
  showTrailing?: boolean;
  /** False hides the icon. */
  trailingIcon?: string | false;
  style?: StyleProp<ViewStyle>;
}

const sizes = {
  large: {
    height: spacing.spacing48,
    paddingHorizontal: spacing.spacing24,
    paddingVertical: spacing.spacing8,
    gap: spacing.spacing8,
    label: typography.bodyBold,
    icon: 'medium',
    spinner: 24,
    pill: 158,
    textPill: 110,
  },
  medium: {
    height: spacing.spacing40,
    paddingHorizontal: spacing.spacing16,
    paddingVertical: spacing.spacing4,
    gap: spacing.spacing4,
    label: typography.smallBold,
    icon: 'small',
    spinner: 20,
    pill: 124,
    textPill: 96,
  },
  small: {
    height: spacing.spacing32,
    paddingHorizontal: spacing.spacing16,
    paddingVertical: spacing.spacing4,
    gap: spacing.spacing4,
    label: typography.smallBold,
    icon: 'xSmall',
    spinner: 16,
    pill: 124,
    textPill: 96,
  },
} as const;

interface Look {
  frame: ViewStyle;
  content: string;
}

function filled(color: string, content: string): Look {
  return { frame: { backgroundColor: color }, content };
}

function outlined(borderColor: string, content: string, backgroundColor?: string): Look {
  return { frame: { borderWidth: 1, borderColor, backgroundColor }, content };
}

const layer = background.colorBackgroundLayer01;
const off = interaction.colorInteractionDisabledBackground;
const offContent = interaction.colorInteractionDisabled;
const offInverse = interaction.colorInteractionFormBorderHover;
const rest = button.colorButtonPrimary;
const pressed = button.colorButtonOutlinedHover;

/** Frame and content of each variant: at rest, pressed, and while disabled or loading. */
const looks: Record<ButtonVariant, readonly [Look, Look, Look]> = {
  primary: [
    filled(button.colorButtonPrimary, white),
    filled(button.colorButtonPrimaryHover, white),
    filled(off, offContent),
  ],
  secondary: [
    outlined(button.colorButtonOutlined, rest, layer),
    outlined(button.colorButtonOutlinedHover, pressed, layer),
    outlined(off, offContent, layer),
  ],
  tertiary: [
    filled('transparent', rest),
    filled('transparent', pressed),
    filled('transparent', offContent),
  ],
  primaryInverse: [filled(white, rest), filled(white, pressed), filled(off, offContent)],
  secondaryInverse: [outlined(white, white), outlined(off, off), outlined(offInverse, offInverse)],
  tertiaryInverse: [
    filled('transparent', white),
    filled('transparent', off),
    filled('transparent', offInverse),
  ],
  auxiliary: [
    filled(button.colorButtonSecondary, white),
    filled(button.colorButtonSecondaryHover, white),
    filled(off, offContent),
  ],
  danger: [
    filled(feedback.colorFeedbackError, white),
    filled(button.colorButtonDangerPressed, white),
    filled(off, offContent),
  ],
};

/** What points forwards must do so where texts run from right to left too. */
function directed(icon: string) {
  const isTurned = layoutDirection.isRightToLeft() && /^(arrow|chevron)-/.test(icon);
  return isTurned && { transform: [{ scaleX: -1 }] };
}

export function Button({
  variant = 'primary',
  size = 'large',
  state = 'none',
  showText = true,
  text = 'Button',
  showLeading = true,
  leadingIcon = 'arrow-back',
  showTrailing = true,
  trailingIcon = 'arrow-forward',
  onPress,
  disabled = false,
  style,
  ...others
}: ButtonProps) {
  const [isPressed, setPressed] = useState(false);
  const isText = variant === 'tertiary' || variant === 'tertiaryInverse';
  const measures = sizes[size];
  if (state === 'skeleton') {
    const width = isText ? measures.textPill : measures.pill;
    return <Shimmer width={width} height={measures.height} radius={measures.height / 2} />;
  }

  const isLoading = state === 'loading';
  const isOff = disabled || isLoading;
  const [atRest, whilePressed, whileOff] = looks[variant];
  const enabledLook = isPressed ? whilePressed : atRest;
  const { frame, content } = isOff ? whileOff : enabledLook;
  const reach = (44 - Math.min(44, measures.height)) / 2;
  return (
    <Pressable
      role="button"
      aria-label={isLoading ? `${text}, Loading...` : text}
      aria-disabled={isOff === true}
      aria-busy={isLoading}
      {...pressTiming}
      {...others}
      testID="button"
      disabled={isOff}
      onPress={onPress}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      hitSlop={{ top: reach, bottom: reach }}
      style={[
        styles.frame,
        {
          minHeight: measures.height,
          paddingHorizontal: isText ? 0 : measures.paddingHorizontal,
          paddingVertical: measures.paddingVertical,
        },
        frame,
        style,
      ]}
    >
      <HitArea y={reach} />
      <View style={[styles.row, { gap: measures.gap }]}>
        {isLoading && (
          <ActivityIndicator
            aria-hidden
            size={measures.spinner}
            color={button.colorButtonPrimary}
          />
        )}
        {showLeading && leadingIcon && !isLoading && (
          <Icon
            name={leadingIcon}
            color={content}
            size={measures.icon}
            style={directed(leadingIcon)}
          />
        )}
        {showText && (
          <Text numberOfLines={2} style={[measures.label, styles.label, { color: content }]}>
            {/* A plain space would take a line of its own where the text has too little room. */}
            {`\u00A0${isLoading ? 'Loading...' : text}`}
          </Text>
        )}
        {showTrailing && trailingIcon && !isLoading && (
          <Icon
            name={trailingIcon}
            color={content}
            size={measures.icon}
            style={directed(trailingIcon)}
          />
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: cornerRadius.cornerRadiusLarge,
  },
  row: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
