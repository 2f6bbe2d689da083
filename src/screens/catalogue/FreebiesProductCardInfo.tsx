import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { getProductTitle } from '#/components/products/product-title';
import { IncrementCounter } from '#/components/products/quantity/IncrementCounter';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useLanguage } from '#/hooks/language/use-language';
import type { CatalogueProductRecord } from '#/types/products';
import { square, surface, widthPercent } from '#/utils/viewport';

interface FreebiesProductCardInfoProps {
  item: CatalogueProductRecord;
  quantity: number;
  addBtnTitle: string;
  onQuantityChange: (units: number) => void;
  /** True if all gifts are chosen, so that the user can only remove units. */
  isMaxLimitConsumed: boolean;
}

/** One of the products that a promotion lets the user choose from. */
export function FreebiesProductCardInfo({
  item,
  quantity,
  addBtnTitle,
  onQuantityChange,
  isMaxLimitConsumed,
}: FreebiesProductCardInfoProps) {
  const { getLocaleValue } = useLanguage();
  const testID = String(item.id);
  return (
    <View style={styles.card} testID={`vw_freebie_${testID}`}>
      <FastImage
        imagePath={item.details?.imageUrl}
        imageWrapperStyle={styles.picture}
        outStock={item.outStock}
        testID={`freebie_${testID}`}
      />
      <View style={styles.content}>
        <Text numberOfLines={2} style={styles.name}>
          {getProductTitle(item, getLocaleValue)}
        </Text>
        {quantity > 0 ? (
          <IncrementCounter
            value={quantity}
            changeCounter={onQuantityChange}
            multiplier={1}
            isInputEditable={false}
            disableAdd={isMaxLimitConsumed}
            mainContainerStyle={styles.control}
            testID={testID}
          />
        ) : (
          <Button
            title={addBtnTitle}
            disabled={isMaxLimitConsumed}
            onPress={() => onQuantityChange(1)}
            mainContainer={styles.control}
            style={styles.button}
            testID={`btn_freebie_add_${testID}`}
          />
        )}
      </View>
    </View>
  );
}

const side = widthPercent(20);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: widthPercent(3),
    padding: widthPercent(3),
    ...surface(color._WHITE, 3),
    boxShadow: `0 2px 8px ${color._E5F1FB}`,
  },
  picture: square(side),
  content: { flex: 1, justifyContent: 'space-between', gap: widthPercent(2) },
  name: typography('SourceSansProSemiBold', [4, 5.6], color._171717),
  control: { width: 'auto', alignSelf: 'flex-end' },
  button: { minHeight: 44 },
});
