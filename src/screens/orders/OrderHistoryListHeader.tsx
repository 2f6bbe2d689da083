import { StyleSheet, View } from 'react-native';
import { SectionHeader } from '#/components/display/SectionHeader';
import { WavyBorder } from '#/components/display/WavyBorder';
import { FilterSelector } from '#/components/filters/FilterSelector';
import { ProductDisplayCountCard } from '#/components/lists/ProductDisplayCountCard';
import { spacedRow, widthPercent } from '#/utils/viewport';
import { SixWeekChart } from './SixWeekChart';
import type { OrderHistory } from './use-order-history';

/** Header of the order history, which scrolls with the orders. */
export function OrderHistoryListHeader({ history }: { history: OrderHistory }) {
  const { settings, isCEStoreType, ordersData, filters, isLoading, hasFailed } = history;
  const { Translate, flags, isNewDesignEnabled } = settings;
  const isEmpty = ordersData.length === 0 && !isLoading;
  const hasFilter = isNewDesignEnabled || !isEmpty || filters.badgeCount > 0;
  return (
    <>
      {flags.isMexico && !hasFailed && !(isNewDesignEnabled && isEmpty) && (
        <SixWeekChart settings={settings} />
      )}
      <SectionHeader
        headerText={
          isCEStoreType
            ? Translate.OrderHistory_invoice_section_header_title
            : Translate.OrderHistory_section_header_title
        }
        subHeaderText={Translate.OrderHistory_section_header_subtitle}
      />
      {hasFilter && (
        <>
          <OrderFilterBar history={history} isEmpty={isEmpty} />
          <View testID="vw_wavy_border_container" style={styles.border}>
            <WavyBorder />
          </View>
        </>
      )}
    </>
  );
}

/** The number of orders, and the button that opens their filters. */
function OrderFilterBar({ history, isEmpty }: { history: OrderHistory; isEmpty: boolean }) {
  const { settings, isCEStoreType, isLoading, hasFailed, orderCount } = history;
  const { badgeCount, onShowFilterModal } = history.filters;
  const { Translate, isNewDesignEnabled } = settings;
  return (
    <View style={styles.bar} testID="vw_filterContainer">
      <ProductDisplayCountCard
        productsCount={isLoading || hasFailed ? undefined : orderCount}
        resultText={
          isNewDesignEnabled && isCEStoreType
            ? Translate.OrderHistory_invoice_label
            : Translate.OrderHistory_order_count_label
        }
        testID="organisms_product_display_count_card_component"
      />
      <View testID="vw_orderFilterSort_container">
        <FilterSelector
          title={Translate.OrderHistory_Filter_button}
          badgeCount={badgeCount}
          selected={badgeCount > 0}
          disabled={isNewDesignEnabled && badgeCount === 0 && isEmpty}
          onShowFilterContainer={onShowFilterModal}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...spacedRow,
    gap: widthPercent(3),
    paddingTop: widthPercent(4),
    paddingHorizontal: widthPercent(4),
  },
  border: { paddingHorizontal: widthPercent(4) },
});
