import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { centered, centeredRow, circle, square, thinBorder } from '#/utils/viewport';
import { TouchableWrapper } from '../Touchable';
import { trevaloTheme } from '../theme/themes';
import { ButtonIcon } from './ButtonIcon';
import { Icon } from './Icon';
import { AvatarSkeleton } from './skeleton/Skeletons';

const { colorTokens, cornerRadius, spacing, typography } = trevaloTheme;
const { background, buttonGroup, common, feedback, icon } = colorTokens;

export interface AvatarStyle {
  // These three replace the look of their part.
  container?: ViewStyle;
  image?: ImageStyle;
  initials?: TextStyle;
  /** Merged over the default style of the avatar. */
  avatarContainer?: ViewStyle;
  backgroundColor?: string;
  /** Colour of the initials or the glyph. */
  color?: string;
}

export interface AvatarProps {
  /** Name of a person or a business, from which the initials are taken. */
  name?: string;
  imageUri?: string;
  size?: 'small' | 'medium' | 'large' | 'xLarge';
  shape?: 'circle' | 'square';
  /** Presence of the person. The largest size doesn't show it. */
  status?: 'online' | 'offline' | 'busy';
  disabled?: boolean;
  onPress?: () => void;
  /** Renders an arrow after the avatar, as for a menu. */
  isMore?: boolean;
  style?: AvatarStyle;
  /** Called on a press of the pencil, which only the largest size has. */
  onEditPress?: () => void;
  showSkeleton?: boolean;
  variant?: 'image' | 'initials' | 'icon';
}

const sizes = {
  small: { side: 32, glyph: 'small', text: typography.xSmallBoldCaps, dot: 10 },
  medium: { side: 40, glyph: 'medium', text: typography.smallBoldCaps, dot: 14 },
  large: { side: 56, glyph: 'medium', text: typography.bodyBold, dot: 14 },
  xLarge: { side: 96, glyph: 'large', text: typography.headingH2Bold, dot: 0 },
} as const;

const statusColors = {
  online: feedback.colorFeedbackSuccess,
  offline: feedback.colorFeedbackError,
  busy: background.colorBackgroundUtilityHighContrast,
};

function getInitials(name: string): string {
  const initials = name.split(' ', 2).map((word) => word.charAt(0).toUpperCase());
  return initials.join('');
}

export function Avatar(props: AvatarProps) {
  return <AvatarContent {...props} initials={getInitials(props.name || '#')} />;
}

/** An avatar with this text as initials. */
function AvatarContent({
  name,
  imageUri,
  size = 'medium',
  shape = 'circle',
  status,
  disabled,
  onPress,
  isMore,
  style = {},
  onEditPress,
  showSkeleton,
  variant = 'icon',
  initials,
}: AvatarProps & { initials: string }) {
  const { side, glyph, text: textStyle, dot } = sizes[size];
  const isCircle = shape === 'circle';
  if (showSkeleton) return <AvatarSkeleton size={side} radius={isCircle ? side : 4} />;

  const radius = isCircle ? side / 2 : cornerRadius.cornerRadiusXSmall;
  const shapeStyle = { ...square(side), borderRadius: radius };
  const color = style.color ?? common.colorWhite;
  const accessibleName = [name, status].filter(Boolean).join(', ') || undefined;
  const content = {
    image: () => (
      <Image source={{ uri: imageUri }} resizeMode="cover" style={style.image ?? shapeStyle} />
    ),
    initials: () => (
      <Text style={[textStyle, { color }, style.initials]} maxFontSizeMultiplier={1}>
        {initials}
      </Text>
    ),
    icon: () => <Icon name={isCircle ? 'person' : 'business'} size={glyph} color={color} />,
  }[variant]();

  return (
    <View testID="avatar-container" style={centeredRow}>
      <TouchableWrapper
        testID="avatar-touchable"
        role={onPress ? 'button' : accessibleName ? 'img' : undefined}
        aria-label={accessibleName}
        disabled={disabled}
        onPress={onPress}
        hitSlop={Math.max(0, (44 - side) / 2)}
        style={centeredRow}
      >
        <View
          style={[
            style.container ?? styles.disc,
            shapeStyle,
            style.avatarContainer,
            style.backgroundColor !== undefined && { backgroundColor: style.backgroundColor },
          ]}
        >
          {content}
          {status && isCircle && dot > 0 && (
            <View
              testID="avatar-status"
              style={[styles.status, { ...circle(dot), backgroundColor: statusColors[status] }]}
            />
          )}
        </View>
        {isMore && <Icon name="arrow-drop-down" size="medium" color={icon.colorIconDefault} />}
      </TouchableWrapper>
      {size === 'xLarge' && onEditPress && (
        <View style={[styles.pencil, { left: side - pencil }]}>
          <ButtonIcon
            icon="mode-edit-outline"
            label={`Edit ${name ?? ''}`.trim()}
            size="small"
            type="naked"
            onPress={onEditPress}
          />
        </View>
      )}
    </View>
  );
}

export interface AvatarGroupProps {
  avatars?: AvatarProps[];
  /** Maximum number of avatars; the others are shown as a count. */
  max?: number;
  size?: AvatarProps['size'];
  style?: StyleProp<ViewStyle> & AvatarStyle;
}

const ring = { borderWidth: 2, borderColor: background.colorBackgroundLayer01 };

/** A row of overlapping avatars. */
export function AvatarGroup({ avatars = [], max = 3, size, style }: AvatarGroupProps) {
  const hiddenCount = avatars.length - max;
  const look = {
    avatarContainer: { marginStart: -spacing.spacing16, ...ring },
    ...style,
  };
  return (
    <View testID="avatar-group" style={[centeredRow, style]}>
      {avatars.slice(0, max).map((avatar, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: names can repeat
        <Avatar key={index} {...avatar} size={size} style={look} />
      ))}
      {hiddenCount > 0 && (
        <AvatarContent variant="initials" initials={`+${hiddenCount}`} size={size} style={look} />
      )}
    </View>
  );
}

const pencil = 28;

const styles = StyleSheet.create({
  disc: { ...centered, backgroundColor: background.colorBackgroundUtilityHighContrast },
  status: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    ...thinBorder(background.colorBackgroundLayer01),
  },
  pencil: {
    position: 'absolute',
    bottom: 0,
    ...square(pencil),
    ...centered,
    padding: spacing.spacing4,
    borderRadius: 999,
    ...thinBorder(buttonGroup.colorButtonGroupBorder),
    backgroundColor: buttonGroup.colorButtonGroupDefault,
  },
});
