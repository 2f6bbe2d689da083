import { StyleSheet, View } from 'react-native';
import { ProductPriceSummary } from '#/components/products/ProductPriceSummary';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { widthPercent } from '#/utils/viewport';
import { useBasketSummaryData } from './use-basket-summary-data';

export function BasketProductSummary() {
  const { summaryData, isShowTotalSave } = useBasketSummaryData();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <View testID="basket_product_summary">
      <View
        testID="vw_basket_product_summary_text_container"
        style={[styles.text, isShowTotalSave && styles.withSaving]}
      >
        <ProductPriceSummary
          data={summaryData}
          textContainerStyle={isNewDesignEnabled && styles.title}
          valueContainerStyle={isNewDesignEnabled && styles.value}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { marginHorizontal: widthPercent(4), paddingVertical: widthPercent(3) },
  withSaving: { paddingBottom: 0 },
  title: typography('NotoSansRegular', 3.5, COLOR.RAVEN),
  value: typography('NotoSansSemiBold', 4, COLOR.WOODSMOKE),
});
