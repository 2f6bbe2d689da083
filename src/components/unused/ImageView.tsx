import {
  type ImageSourcePropType,
  type ImageStyle,
  Image as PlainImage,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { centered, heightPercent, widthPercent } from '#/utils/viewport';

interface ImageViewProps {
  uri?: string;
  path?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A picture without a cache of its own, placeholder or loader. */
export function ImageView({ uri, path, imageStyle, containerStyle }: ImageViewProps) {
  return (
    <View style={[centered, containerStyle]} testID="vw_image_container">
      <PlainImage
        source={path ?? { uri }}
        resizeMode="contain"
        style={[styles.plain, imageStyle]}
        testID="img_image_element"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  plain: { width: widthPercent(22), height: heightPercent(11) },
});
