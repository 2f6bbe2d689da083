import { StyleSheet, View } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { BinImage } from '#/components/products/BinImage';
import type { Picture } from '#/platform/image-picker/types';
import { shareOfRow, square, widthPercent } from '#/utils/viewport';

interface RackPhotosProps {
  photos: readonly Picture[];
  onRemove: (photo: Picture) => void;
}

export function RackPhotos({ photos, onRemove }: RackPhotosProps) {
  if (photos.length === 0) return null;
  return (
    <View style={styles.grid}>
      {photos.map((photo, index) => (
        <View key={photo.uri} testID={`photo-item-${index}`}>
          <FastImage
            imagePath={photo.uri}
            resizeMode="cover"
            imageWrapperStyle={styles.photo}
            fsClass="fs-mask"
          />
          <View style={styles.bin}>
            <BinImage onClick={() => onRemove(photo)} viewTestID={`remove-photo-${index}`} />
          </View>
        </View>
      ))}
    </View>
  );
}

// Percent of the screen's width: three photos in a row, inside a padding of 4 on each side.
const gap = 3;
const side = widthPercent(shareOfRow(3, 92 - 2 * gap));

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: widthPercent(gap) },
  photo: { ...square(side), borderRadius: widthPercent(2), overflow: 'hidden' },
  bin: { position: 'absolute', top: widthPercent(1.5), end: widthPercent(1.5) },
});
