import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { font, SourceSansProBold, typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';

interface ProductDisplayCountCardProps {
  /** Number of products in the list; while it is undefined, the space is reserved. */
  productsCount?: number;
  /** Word after the count, in the singular or plural that fits. Without it, the one for products. */
  resultText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  countTextStyle?: StyleProp<TextStyle>;
  resultTextStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** "24 products" above a list. */
export function ProductDisplayCountCard({
  productsCount,
  resultText,
  containerStyle,
  countTextStyle,
  resultTextStyle,
  testID = '',
}: ProductDisplayCountCardProps) {
  const { pluralize, Translate } = useTranslate();
  if (productsCount === undefined) return <View style={styles.unknown} />;
  const word = pluralize(
    productsCount,
    Translate.Basket_product_label,
    Translate.OrderView_product_catalogue_products,
  );
  return (
    <View testID={`product_display_count_card${testID}`} style={[styles.countRow, containerStyle]}>
      <Text
        testID={`product_display_count_price${testID}`}
        style={[styles.countText, styles.count, countTextStyle]}
      >
        {productsCount}
      </Text>
      <Text
        testID={`product_display_count_text${testID}`}
        style={[styles.countText, resultTextStyle]}
      >
        {resultText ?? word}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  countRow: { flexDirection: 'row', flexWrap: 'wrap' },
  unknown: { height: widthPercent(5) },
  countText: {
    flexShrink: 1,
    ...typography('SourceSansProRegular', [font.PRIMARY_TEXT, 5], color._171717),
    letterSpacing: 0.3,
  },
  count: { fontFamily: SourceSansProBold, marginEnd: widthPercent(1) },
});
