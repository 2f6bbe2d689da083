import { StyleSheet, View } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { ProductTextContainer } from '#/components/products/cards/ProductTextContainer';
import { AddToBasketWithCount } from '#/components/products/quantity/AddToBasketWithCount';
import { color } from '#/components/theme/colors';
import type { DepositRow } from '#/domain/pricing/deposit-row';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useTranslate } from '#/i18n/use-translate';
import { fill, square, surface, widthPercent } from '#/utils/viewport';

/** One kind of container, with the number that the store returns. */
export function DepositInfoCard({ data, config }: { data: DepositRow; config: ProductSettings }) {
  const { Translate } = useTranslate();
  return (
    <View style={styles.card} testID={`vw_deposit_${data.id}`}>
      <View style={styles.row}>
        <FastImage
          imagePath={data.imageUrl}
          imageWrapperStyle={styles.picture}
          testID={`deposit_${data.id}`}
        />
        <ProductTextContainer
          data={data}
          depositPrice={data.basePrice}
          translate={Translate}
          config={config}
          style={fill}
        />
      </View>
      <AddToBasketWithCount
        product={data}
        permission={config.selectors.permission}
        isDepositRack
        showGapBetweenAdjustmentButtons
      />
    </View>
  );
}

const side = widthPercent(28);

const styles = StyleSheet.create({
  card: {
    gap: widthPercent(3),
    marginHorizontal: widthPercent(4),
    marginTop: widthPercent(3),
    padding: widthPercent(4),
    ...surface(color._WHITE, 4, color._E0E4E8),
  },
  row: { flexDirection: 'row', gap: widthPercent(3) },
  picture: square(side),
});
