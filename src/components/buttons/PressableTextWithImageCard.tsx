import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { BadgeWithIcon } from '#/components/display/BadgeWithIcon';
import {
  type GradientImageProps,
  LinearGradientImageWrapper,
  shadeHeight,
  textShade,
} from '#/components/display/LinearGradientImageWrapper';
import { Text } from '#/components/display/Text';
import { Icon } from '#/components/new-design/Icon';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ICON } from '#/components/theme/ui-constants';
import { surface, viewportWidth, widthPercent } from '#/utils/viewport';
import { TouchableWrapper } from './Touchable';

export interface BadgeDesign {
  /** Renders the badge with dark letters on a light background. */
  updateVariantColor?: boolean;
  showTriangle?: boolean;
  badgeIconTagStyle?: StyleProp<ViewStyle>;
  badgeTextColor?: string;
}

interface PressableTextWithImageCardProps extends GradientImageProps {
  /** Index among the `size` cards of a carousel. */
  index?: number;
  size?: number;
  isCarousel?: boolean;
  title?: string;
  description?: string;
  /** Replaces `title`, for a promotion. */
  tagTitle?: string;
  /** Replaces `description`, for a promotion. */
  content?: string;
  /** Says how many times the user can still take part. */
  displayLimitText?: string;
  badgeText?: string;
  isShowBadgeIcon?: boolean;
  badgeIconDesignChanges?: BadgeDesign;
  showPlayIcon?: boolean;
  onPress?: () => void;
  /** The card can't be opened now. */
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/** Returns the width and margins of a card in its carousel or list. */
function getCardLayout(index: number, size: number, isCarousel: boolean): ViewStyle {
  if (!isCarousel) return styles.row;
  const gap = widthPercent(4);
  return {
    width: viewportWidth() * (size === 1 ? 0.915 : 0.86),
    marginStart: index === 0 ? gap : 0,
    marginEnd: gap,
  };
}

/** A large picture with a title on it: a game, a video, a promotion. */
export function PressableTextWithImageCard({
  index = 0,
  size = 1,
  isCarousel = false,
  title,
  description,
  tagTitle = title,
  content = description,
  displayLimitText,
  badgeText,
  isShowBadgeIcon = true,
  badgeIconDesignChanges: badge = {},
  showPlayIcon = true,
  onPress,
  disabled = false,
  containerStyle,
  imageStyle,
  gradientColors = textShade,
  gradientStyle,
  accessibilityLabel,
  testID,
  ...picture
}: PressableTextWithImageCardProps) {
  const badgeTextStyle: TextStyle[] = [styles.badgeText];
  if (badge.badgeTextColor) badgeTextStyle.push({ color: badge.badgeTextColor });
  return (
    <TouchableWrapper
      onPress={() => onPress?.()}
      disabled={disabled}
      aria-label={accessibilityLabel}
      testID={testID}
      style={[styles.card, getCardLayout(index, size, isCarousel), containerStyle]}
    >
      <View style={disabled && styles.off}>
        <LinearGradientImageWrapper
          {...picture}
          imageStyle={[styles.picture, imageStyle]}
          gradientColors={gradientColors}
          gradientStyle={[styles.layer, gradientStyle]}
          testID={testID}
        />
        <View style={styles.texts}>
          {Boolean(tagTitle) && <Text style={styles.title}>{tagTitle}</Text>}
          <View style={styles.footer}>
            <View style={styles.descriptionContainer}>
              {Boolean(content) && <Text style={styles.description}>{content}</Text>}
              {Boolean(displayLimitText) && (
                <View style={styles.limit}>
                  <Text style={styles.limitText}>{displayLimitText}</Text>
                </View>
              )}
            </View>
            {showPlayIcon && (
              <Icon
                name={ICON.NAME.PLAY_ARROW_MOBILE}
                color={COLOR.WHITE}
                style={{ fontSize: widthPercent(8) }}
              />
            )}
          </View>
        </View>
      </View>
      {Boolean(badgeText) && (
        <BadgeWithIcon
          text={badgeText}
          isTargetCheck={badge.updateVariantColor}
          showTriangle={badge.showTriangle ?? false}
          trailingIcon={isShowBadgeIcon ? undefined : null}
          containerStyle={[styles.badge, !badge.showTriangle && styles.flushBadge]}
          tagStyle={badge.badgeIconTagStyle}
          badgeTextStyle={badgeTextStyle}
        />
      )}
    </TouchableWrapper>
  );
}

const corner = widthPercent(3);

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    marginTop: widthPercent(1.4),
    borderRadius: corner,
    backgroundColor: COLOR.WHITE,
    shadowColor: COLOR.DENIM,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.12,
    shadowRadius: 3,
    elevation: 5,
  },
  row: { alignSelf: 'center', width: '90%', marginBottom: widthPercent(4) },
  off: { opacity: 0.5 },
  picture: {
    width: '100%',
    height: widthPercent(91),
    overflow: 'hidden',
    borderRadius: corner,
  },
  layer: {
    position: 'absolute',
    start: 0,
    bottom: 0,
    width: '100%',
    height: shadeHeight,
    borderRadius: corner,
  },
  texts: { position: 'absolute', bottom: 0, width: '100%', padding: widthPercent(4) },
  title: { marginBottom: widthPercent(2), ...typography('NotoSansBold', 'h5', COLOR.WHITE) },
  footer: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  descriptionContainer: { flex: 1, alignItems: 'flex-start', marginEnd: widthPercent(2) },
  description: typography('NotoSansRegular', [3.5, 5.2], COLOR.WHITE),
  limit: {
    marginTop: widthPercent(4),
    paddingVertical: widthPercent(1),
    paddingHorizontal: widthPercent(2),
    ...surface(COLOR.WHITE, 1),
  },
  limitText: typography('NotoSansRegular', 'xSmall', COLOR.PRIMARY_TEXT),
  badge: { marginEnd: widthPercent(8) },
  flushBadge: { marginTop: 0 },
  badgeText: { fontSize: widthPercent(3.5), lineHeight: widthPercent(5) },
});
