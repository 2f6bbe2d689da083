import { StyleSheet, View } from 'react-native';
import {
  ImageVideoCarousel,
  type ImageVideoCarouselProps,
  type MediaRecord,
} from '#/components/media/ImageVideoCarousel';
import { TouchableImage } from '#/components/media/TouchableImage';
import { widthPercent } from '#/utils/viewport';

interface ImageComponentProps
  extends Pick<ImageVideoCarouselProps, 'navigation' | 'onChangeOrientation' | 'currentIndex'> {
  imageData: readonly MediaRecord[];
  /** Shown if there aren't several pictures to swipe through. */
  defaultImage?: string;
  title: string;
  handleItemSelect: (address: string) => void;
}

/** The media of a product. The carousel is not used by the app, whose products have one picture. */
export function ImageComponent({
  imageData,
  defaultImage,
  title,
  handleItemSelect,
  ...carousel
}: ImageComponentProps) {
  return (
    <View style={styles.media}>
      {imageData.length > 1 ? (
        <ImageVideoCarousel {...carousel} data={imageData} handleItemSelect={handleItemSelect} />
      ) : (
        <TouchableImage
          imagePath={defaultImage}
          resizeMode="contain"
          accessibilityLabel={title}
          onPress={defaultImage ? () => handleItemSelect(defaultImage) : undefined}
          style={styles.picture}
          testID="product"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  media: { width: '100%', marginVertical: widthPercent(6) },
  picture: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
});
