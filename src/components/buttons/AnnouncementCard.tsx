import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { Icon } from '#/components/new-design/Icon';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ICON } from '#/components/theme/ui-constants';
import { useLanguage } from '#/hooks/language/use-language';
import type { LocalisedText } from '#/types/common';
import { centered, thinBorder, widthPercent } from '#/utils/viewport';
import { TouchableWrapper } from './Touchable';

export interface AnnouncementCardProps {
  /** Index in the list, for the test ids. */
  index?: number;
  title?: LocalisedText;
  imageURL?: string | null;
  onPress?: () => void;
  disabled?: boolean;
  /** Marks cards that have a video. */
  isPlayIconVisible?: boolean;
  videos?: readonly unknown[] | null;
  style?: StyleProp<ViewStyle>;
}

/** An announcement: its image above its title. */
export function AnnouncementCard({
  index = -1,
  title,
  imageURL,
  onPress,
  disabled = false,
  isPlayIconVisible = false,
  videos,
  style,
}: AnnouncementCardProps) {
  const { getLocaleValue } = useLanguage();
  const hasVideo = isPlayIconVisible && Boolean(videos?.length);
  return (
    <TouchableWrapper
      onPress={() => onPress?.()}
      disabled={disabled}
      testID={`announcement-card-${index}`}
      style={[styles.card, style]}
    >
      <View testID={`announcement-card-image-container-${index}`} style={styles.pictureBox}>
        <FastImage
          imagePath={imageURL}
          resizeMode="cover"
          placeholderResizeMode="contain"
          imageWrapperStyle={styles.picture}
          testID={`announcement-card-image-${index}`}
        />
        {hasVideo && (
          <View testID="announcement_card_play_icon" style={styles.layer}>
            <Icon name={ICON.NAME.PLAY_ARROW_MOBILE} size={ICON.SIZE.LARGE} color={color._WHITE} />
          </View>
        )}
      </View>
      <View testID="announcement-card-text-wrapper" style={styles.texts}>
        <Text testID="announcement-card-title" numberOfLines={2} style={styles.title}>
          {getLocaleValue(title)}
        </Text>
      </View>
    </TouchableWrapper>
  );
}

const corner = widthPercent(3);

const styles = StyleSheet.create({
  card: {
    marginStart: widthPercent(4),
    ...thinBorder('rgba(36, 41, 46, 0.16)'),
    borderRadius: corner,
    backgroundColor: color._WHITE,
  },
  pictureBox: {
    overflow: 'hidden',
    borderTopLeftRadius: corner - 1,
    borderTopRightRadius: corner - 1,
  },
  picture: { width: '100%', height: widthPercent(30) },
  layer: { ...StyleSheet.absoluteFill, ...centered, backgroundColor: color._LIGHT_COLOR1 },
  texts: { padding: widthPercent(3) },
  title: typography('NotoSansBold', 'small', color._171717),
});
