import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BlurView } from '#/components/display/BlurView';
import { FastImage } from '#/components/display/FastImage';
import { COLOR } from '#/components/theme/colors';
import { centered, heightPercent, widthPercent } from '#/utils/viewport';

interface ImageOverlayBlurProps {
  imageUrl?: string | null;
  /** Style of the blurred picture behind. */
  imageStyle?: StyleProp<ImageStyle>;
  foregroundImageContainerStyle?: StyleProp<ViewStyle>;
  foregroundImageStyle?: StyleProp<ViewStyle>;
  /** Prefix of the test ids. */
  testID?: string;
}

/** An image in front of a blurred copy of itself. It fills its parent component. */
export function ImageOverlayBlur({
  imageUrl,
  imageStyle,
  foregroundImageContainerStyle,
  foregroundImageStyle,
  testID = '',
}: ImageOverlayBlurProps) {
  return (
    <View style={styles.background} testID={`${testID}_detail_image_background_container`}>
      <FastImage
        imagePath={imageUrl}
        resizeMode="cover"
        imageWrapperStyle={styles.behind}
        imageStyle={imageStyle}
        testID={`${testID}_detail_image_background`}
      />
      <View style={styles.wash} />
      <BlurView blurType="light" blurAmount={3} style={StyleSheet.absoluteFill} />
      <View
        style={[styles.front, foregroundImageContainerStyle]}
        testID={`${testID}_foreground_image_container`}
      >
        <FastImage
          imagePath={imageUrl}
          imageWrapperStyle={[styles.picture, foregroundImageStyle]}
          testID={`${testID}_foreground_image`}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { flex: 1, overflow: 'hidden', ...centered, backgroundColor: COLOR.PALEYELLOW },
  behind: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  wash: { ...StyleSheet.absoluteFill, opacity: 0.2, backgroundColor: COLOR.PALEYELLOW },
  front: { ...centered, paddingTop: heightPercent(5) },
  picture: { width: widthPercent(50), height: heightPercent(30) },
});
