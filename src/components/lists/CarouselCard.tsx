import type { ReactNode } from 'react';
import {
  type ImageResizeMode,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage, type ImageSource } from '#/components/display/FastImage';
import { RewardPointsLabel } from '#/components/display/RewardPointsLabel';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { RewardsType } from '#/constants';
import { appImages } from '#/resources/icons/app-images';
import { getThumbnailImageFromArray } from '#/utils/lists';
import { centered, square, widthPercent } from '#/utils/viewport';

export interface CarouselCardProps {
  /** An address, or several of which the first is shown. */
  imageUri?: string | readonly string[];
  /** Shown instead of `imageUri`. */
  source?: ImageSource;
  imageResizeMode?: ImageResizeMode;
  onImagePress?: () => void;
  tagTitle?: string;
  /** Renders the tag in violet, the colour of points. */
  isBxGyPoints?: boolean;
  /** Adds a badge to vouchers and bonus products. */
  rewardType?: string;
  cardStyle?: StyleProp<ViewStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Accessibility label of the image. */
  accessibilityLabel?: string;
  testID?: string;
  children?: ReactNode;
}

const badges: Partial<Record<string, ImageSource>> = {
  [RewardsType.PreOrderVoucher]: appImages.digitalCouponIcon,
  [RewardsType.BonusProducts.toLowerCase()]: appImages.bonusRewardIcon,
};

/** A card with an image that can be pressed. Its children are rendered below the image. */
export function CarouselCard({
  imageUri,
  source,
  imageResizeMode = 'contain',
  onImagePress,
  tagTitle,
  isBxGyPoints = false,
  rewardType = '',
  cardStyle,
  imageContainerStyle,
  imageStyle,
  accessibilityLabel = tagTitle,
  testID,
  children,
}: CarouselCardProps) {
  const badge = badges[rewardType.toLowerCase()];
  return (
    <View testID={testID} style={[styles.card, cardStyle]}>
      <TouchableWrapper
        onPress={onImagePress && (() => onImagePress())}
        activeOpacity={0.2}
        aria-label={accessibilityLabel}
        style={styles.pictureButton}
      >
        {!!badge && (
          <FastImage
            source={badge}
            isSourceVisible
            resizeMode={badge === appImages.bonusRewardIcon ? imageResizeMode : undefined}
            imageWrapperStyle={styles.badge}
            testID="digital_coupon_icon"
          />
        )}
        <View style={[styles.imageBox, imageContainerStyle]}>
          <FastImage
            source={source}
            isSourceVisible={source !== undefined}
            imagePath={getThumbnailImageFromArray(imageUri)}
            resizeMode={imageResizeMode}
            imageWrapperStyle={[styles.image, imageStyle as StyleProp<ViewStyle>]}
            testID="vw_carousel_card_image"
          />
        </View>
        {Boolean(tagTitle) && (
          <View style={styles.tagContainer} testID="image_tag_label_container">
            <RewardPointsLabel
              title={tagTitle}
              style={[styles.tag, isBxGyPoints && styles.pointsTag]}
              textStyle={[styles.tagText, isBxGyPoints && styles.pointsText]}
            />
          </View>
        )}
      </TouchableWrapper>
      {children}
    </View>
  );
}

const corner = widthPercent(4);

const styles = StyleSheet.create({
  card: {
    flex: 1,
    minHeight: widthPercent(72),
    borderRadius: corner,
    backgroundColor: color._WHITE,
    boxShadow: `0 2px 8px ${color._E5F1FB}`,
  },
  // The image's tag extends over the content below, and must be pressable there too.
  pictureButton: { zIndex: 1 },
  badge: {
    position: 'absolute',
    zIndex: 2,
    top: widthPercent(1),
    start: widthPercent(1),
    ...square(widthPercent(12)),
  },
  imageBox: {
    height: widthPercent(34),
    ...centered,
    borderRadius: corner,
    backgroundColor: color._WHITE,
  },
  // No `aspectRatio`: on phones it would override the width that a caller sets.
  image: {
    alignSelf: 'center',
    width: widthPercent(40),
    maxWidth: '100%',
    height: widthPercent(30),
  },
  tagContainer: {
    position: 'absolute',
    zIndex: 3,
    start: -widthPercent(1.5),
    maxWidth: '100%',
    bottom: -widthPercent(4.5),
  },
  tag: {
    minHeight: widthPercent(8),
    backgroundColor: color._Primary_Yellow,
    borderTopStartRadius: 0,
    borderBottomStartRadius: 0,
    borderTopEndRadius: widthPercent(4),
    borderBottomEndRadius: widthPercent(4),
  },
  pointsTag: { backgroundColor: color._French_Violet },
  tagText: typography('SourceSansProBold', [4.5, 5.5], color._Neutral_Black),
  pointsText: { color: color._WHITE },
});
