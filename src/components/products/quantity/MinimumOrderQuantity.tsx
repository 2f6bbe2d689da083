import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { theme } from '#/components/theme/colors';
import { font } from '#/components/theme/fonts';
import { ProductComponentName } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import type { RecordId } from '#/types/common';
import type { CatalogueProductRecord } from '#/types/products';
import { toPositiveNumber } from '#/utils/decimals';
import { widthPercent } from '#/utils/viewport';
import { getMaximumQuantity } from './quantity-rules';

/** The component that shows the product, as a `ProductComponentName`. */
export type ProductPlacement = (typeof ProductComponentName)[keyof typeof ProductComponentName];

interface LabelProps {
  item: CatalogueProductRecord;
  /** Suffix of the test ids. */
  id?: RecordId;
  componentName?: ProductPlacement;
}

const textSizes: Partial<Record<ProductPlacement, number>> = {
  [ProductComponentName.discoverProduct]: 4,
  [ProductComponentName.productDetails]: 3,
};

const getTextStyle = (placement: ProductPlacement | undefined): TextStyle => ({
  fontSize: widthPercent((placement && textSizes[placement]) || font.PRIMARY_LABEL),
});

/** "Sold in multiples of 6"; for returned containers the maximum that can be returned. */
export function SoldInMultipleUnitContainer({
  item,
  id,
  componentName,
  isDepositRack = false,
}: LabelProps & { isDepositRack?: boolean }) {
  const { DepositTranslation, Translate } = useTranslate();
  const step = toPositiveNumber(item.unitMultiplier);
  const count = isDepositRack ? getMaximumQuantity(item, { isDepositRack }) || step : step;
  if (count <= (isDepositRack ? 0 : 1)) return null;
  const words = isDepositRack
    ? DepositTranslation.depsoit_add_upto
    : Translate.OrderView_product_catalogue_sold_multiple_of;
  return (
    <Text
      testID={`sold_in_multiple_unit_text_${id ?? item.id}`}
      style={[styles.text, getTextStyle(componentName)]}
    >
      {`${words} ${count}`}
    </Text>
  );
}

/** The minimum quantity that can be ordered. */
function MinimumLabel({ item, id, componentName }: LabelProps) {
  const { Translate } = useTranslate();
  const minimum = toPositiveNumber(item.minimumOrderQuantity);
  return (
    minimum > 1 && (
      <Text
        testID={`minimum_order_quantity_${id ?? item.id}`}
        style={[styles.text, getTextStyle(componentName)]}
      >
        {`${Translate.OrderView_minimum_quntity} ${minimum}`}
      </Text>
    )
  );
}

const stacked: ViewStyle = { flexDirection: 'column', alignItems: 'center' };
const layouts: Partial<Record<ProductPlacement, ViewStyle>> = {
  [ProductComponentName.discoverProduct]: { ...stacked, marginTop: widthPercent(2) },
  [ProductComponentName.productDetails]: stacked,
};

/** Shows the quantities in which a product can be ordered. */
export function MinimumOrderQuantity({
  hideSoldMultipleLabel = false,
  ...label
}: LabelProps & { hideSoldMultipleLabel?: boolean }) {
  const { componentName } = label;
  return (
    <View style={[styles.labels, componentName && layouts[componentName]]}>
      <MinimumLabel {...label} />
      {!hideSoldMultipleLabel && <SoldInMultipleUnitContainer {...label} />}
    </View>
  );
}

const styles = StyleSheet.create({
  labels: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: widthPercent(3),
  },
  text: { color: theme.SECONDARY_TXT_COLOR },
});
