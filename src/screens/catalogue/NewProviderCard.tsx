import { StyleSheet } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { square, widthPercent } from '#/utils/viewport';

interface NewProviderCardProps<Id extends string | number> {
  /** A route type: users know the delivery routes by their providers. */
  providerId: Id;
  title?: string;
  image?: string | null;
  isSelected?: boolean;
  setProvider: (providerId: Id) => void;
}

export function NewProviderCard<Id extends string | number>({
  providerId,
  title,
  image,
  isSelected = false,
  setProvider,
}: NewProviderCardProps<Id>) {
  return (
    <TouchableWrapper
      onPress={() => setProvider(providerId)}
      aria-label={title}
      role="radio"
      aria-checked={isSelected}
      testID={`provider_btn_${providerId}`}
      style={[styles.tile, isSelected && styles.selected]}
    >
      <FastImage
        imagePath={image}
        imageWrapperStyle={styles.picture}
        testID={`provider_image_${providerId}`}
      />
      <Text testID={`provider_text_${providerId}`} style={styles.title}>
        {title}
      </Text>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: widthPercent(2),
    width: widthPercent(26.5),
    minHeight: widthPercent(32),
    // Keeps the content in place when the selected card gets a thicker border.
    padding: widthPercent(2) + 1,
    borderWidth: 1,
    borderColor: color._D9DCDE,
    borderRadius: widthPercent(3),
    backgroundColor: color._WHITE,
  },
  selected: { padding: widthPercent(2), borderWidth: 2, borderColor: color._0073DA },
  picture: square(widthPercent(16)),
  title: { textAlign: 'center', ...typography('NotoSansSemiBold', 'small', color._171717) },
});
