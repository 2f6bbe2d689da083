import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import type { ProductGroup } from '#/types/activities';
import { getMessageFromTemplate } from '#/utils/texts';
import { centeredRow, square, thinBorder, widthPercent } from '#/utils/viewport';

interface ProductGroupCardProps {
  group: ProductGroup;
  /** True if the store has ordered a product of the group. */
  isCompleted?: boolean;
  onPress: () => void;
}

/** A group of products, of which a must-have target requires any one. */
export function ProductGroupCard({
  group: { productGroupImage, productGroupName, productList },
  isCompleted = false,
  onPress,
}: ProductGroupCardProps) {
  const { Translate } = useTranslate();
  return (
    <TouchableWrapper onPress={() => onPress()} style={styles.card}>
      <FastImage
        imagePath={productGroupImage}
        placeholder={appImages.racksSnacksImg}
        imageWrapperStyle={styles.picture}
        testID={productGroupImage ? 'product-group-image' : 'default-image'}
      />
      <View style={styles.texts}>
        <Text style={styles.name}>{productGroupName}</Text>
        <Text style={styles.text}>
          {getMessageFromTemplate(Translate.Opportunities_group_product_description, {
            products: productList?.length ?? 0,
          })}
        </Text>
      </View>
      {isCompleted && (
        <View testID="green-tick-icon">
          <appImages.CheckIcon width={tick} height={tick} />
        </View>
      )}
    </TouchableWrapper>
  );
}

const tick = widthPercent(6.6675);

const styles = StyleSheet.create({
  card: {
    ...centeredRow,
    gap: widthPercent(3),
    padding: widthPercent(3),
    ...thinBorder(COLOR.LIGHT_GRAY),
    borderRadius: widthPercent(3),
  },
  picture: square(widthPercent(25)),
  texts: { flex: 1, gap: widthPercent(1) },
  name: typography('NotoSansBold', [4, 6], COLOR.PRIMARY_TEXT),
  text: typography('NotoSansRegular', [3.5, 5.2], COLOR.SECONDARY_TEXT),
});
