import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Icon, type IconProps } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centered, widthPercent } from '#/utils/viewport';

interface VideoCardProps {
  imagePath?: string;
  title?: string;
  iconType?: IconProps['type'];
  iconName?: string;
  onSelection: () => void;
  titleStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** A video in a list. Only the play button can be pressed. */
export function VideoCard({
  imagePath,
  title,
  iconType,
  iconName,
  onSelection,
  titleStyle,
  iconStyle,
  testID = '',
}: VideoCardProps) {
  const play = useAccessibilityLabel('play');
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        {!!imagePath && (
          <FastImage
            imagePath={imagePath}
            resizeMode="stretch"
            imageWrapperStyle={StyleSheet.absoluteFill}
            testID={testID}
          />
        )}
        <View style={styles.layer}>
          <TouchableWrapper
            aria-label={title ? `${play}: ${title}` : play}
            onPress={() => onSelection()}
            testID={`vw_videos_wrapper_icon_${testID}`}
          >
            <Icon type={iconType} name={iconName} style={[styles.icon, iconStyle]} />
          </TouchableWrapper>
        </View>
      </View>
      {!!title && (
        <Text style={[styles.title, titleStyle]} testID={`vw_videos_title_${testID}`}>
          {title}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: widthPercent(6) },
  picture: { height: widthPercent(50), borderRadius: widthPercent(5), overflow: 'hidden' },
  layer: { ...StyleSheet.absoluteFill, ...centered, backgroundColor: color._LIGHT_COLOR1 },
  icon: { fontSize: widthPercent(15), color: color._WHITE },
  title: {
    paddingVertical: widthPercent(2),
    ...typography('SourceSansProRegular', 'body', color._171717),
  },
});
