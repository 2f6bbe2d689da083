import { LinearGradient } from 'expo-linear-gradient';
import {
  type ImageResizeMode,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { centered } from '#/utils/viewport';
import { FastImage, type ImageSource } from './FastImage';

interface LinearGradientWrapperProps {
  /** A bundled image; use `uri` for an address. */
  path?: ImageSource;
  uri?: string;
  colors: readonly [string, string, ...string[]];
  containerStyles?: StyleProp<ViewStyle>;
  imageStyles?: StyleProp<ImageStyle>;
  resizeMode?: ImageResizeMode;
}

/** An image with a gradient as its border. */
export function LinearGradientWrapper({
  path,
  uri,
  colors,
  containerStyles,
  imageStyles,
  resizeMode,
}: LinearGradientWrapperProps) {
  return (
    <LinearGradient colors={colors} style={[styles.frame, containerStyles]}>
      <FastImage
        source={path}
        isSourceVisible
        imagePath={uri}
        resizeMode={resizeMode}
        imageWrapperStyle={styles.framed}
        imageStyle={imageStyles}
      />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  frame: { ...centered, overflow: 'hidden' },
  framed: { width: '100%', height: '100%' },
});
