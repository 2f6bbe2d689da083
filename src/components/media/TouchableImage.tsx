import { type ImageResizeMode, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { color } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

interface TouchableImageProps {
  imagePath?: string;
  resizeMode?: ImageResizeMode;
  onPress?: () => void;
  accessibilityLabel?: string;
  fullscreen?: boolean;
  style?: StyleProp<ImageStyle>;
  testID?: string;
}

/** An image button with the full width of its parent component. */
export function TouchableImage({
  imagePath,
  resizeMode = 'cover',
  onPress,
  accessibilityLabel,
  fullscreen = false,
  style,
  testID = '',
}: TouchableImageProps) {
  return (
    <TouchableWrapper
      onPress={onPress && (() => onPress())}
      aria-label={accessibilityLabel}
      testID={`touchable-image-container-${testID}`}
    >
      <FastImage
        imagePath={imagePath}
        resizeMode={resizeMode}
        imageStyle={[styles.image, fullscreen ? styles.full : styles.inline, style]}
        testID={`image-${testID}`}
      />
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  image: {
    width: '100%',
    borderTopLeftRadius: widthPercent(4),
    borderTopRightRadius: widthPercent(4),
    backgroundColor: color._WHITE,
  },
  full: { height: '100%' },
  inline: { height: widthPercent(70) },
});
