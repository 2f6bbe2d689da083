import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import type { TranslationResult } from '#/i18n/translation';
import type { CatalogueProductRecord } from '#/types/products';
import { widthPercent } from '#/utils/viewport';
import { LineDeposit } from '../lines/line-texts';
import { isCase, secondaryLabel, UnitPerCaseContainer } from './UnitPerCaseContainer';
import { useShownPrices } from './use-shown-prices';

export interface ProductPriceContainerProps {
  data: CatalogueProductRecord;
  translate: TranslationResult['Translate'];
  config: ProductSettings;
  /** True if the products are returned, so that the price is a credit. */
  isReturnable?: boolean;
  /** Formatted deposit; replaces the price. */
  depositPrice?: string;
}

/** The price of a product; for a case also the number of units and the price of one. */
export function ProductPriceContainer({
  data,
  translate,
  config,
  isReturnable = false,
  depositPrice,
}: ProductPriceContainerProps) {
  const { price, crossedPrice, ...prices } = useShownPrices(data, config, isReturnable);
  const testID = data.testID ?? '';
  // In spite of its name, the text is the word for one unit.
  const unitPrice =
    prices.unitPrice &&
    `${prices.unitPrice}/${translate.OrderView_product_catalogue_units_per_case}`;
  const isUnitPriceMain = config.featureFlags.isPoland && unitPrice !== undefined;

  const getMainPrice = () => {
    if (isUnitPriceMain) return unitPrice;
    if (depositPrice) return `-${depositPrice}`;
    return isReturnable ? `- ${price}` : price;
  };

  return (
    <View testID={`vw_price_container_${testID}`}>
      {isCase(data) && (
        <View style={styles.units} testID={`vw_unit_per_case_container_${testID}`}>
          <UnitPerCaseContainer data={data} translate={translate} />
          {!!unitPrice && (
            <Text style={secondaryLabel} testID={`price_per_unit_text_${testID}`}>
              {unitPrice}
            </Text>
          )}
        </View>
      )}
      <View
        style={styles.prices}
        testID={depositPrice ? `deposit_price_text_${testID}` : `vw_total_price_text_${testID}`}
      >
        <Text
          style={[styles.price, isReturnable && styles.credit]}
          testID={`total_price_text_${testID}`}
        >
          {getMainPrice()}
        </Text>
        {!!crossedPrice && !isUnitPriceMain && !depositPrice && (
          <Text style={[secondaryLabel, styles.crossed]} testID={`total_price_text_${testID}`}>
            {crossedPrice}
          </Text>
        )}
      </View>
      {isReturnable && <LineDeposit product={data} isReturn {...{ translate, config, testID }} />}
    </View>
  );
}

const styles = StyleSheet.create({
  units: { flexDirection: 'row', flexWrap: 'wrap', columnGap: widthPercent(2) },
  prices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: widthPercent(2),
    marginTop: widthPercent(1),
  },
  price: typography('NotoSansSemiBold', [4.4, 6.2], color._171717),
  credit: { color: color._DA291C },
  crossed: { fontSize: widthPercent(3.5), textDecorationLine: 'line-through' },
});
