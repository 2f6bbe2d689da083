import { StyleSheet, View } from 'react-native';
import { Capitals } from '#/components/display/Capitals';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { DepositProofView, getCountryFlags, OrderContentView } from '#/constants';
import type { OrderHistoryRecord } from '#/types/orders';
import { toNumber } from '#/utils/decimals';
import { excludeVAT } from '#/utils/sites';
import { widthPercent } from '#/utils/viewport';
import { getDeliveryPrice } from '../order-rules';
import type { OrderSettings } from '../use-order-settings';
import { OrderNumber } from './OrderNumber';
import { getOrderSums } from './order-summary';

interface OrderTotalProps {
  order: OrderHistoryRecord;
  settings: OrderSettings;
}

/** The total of the order and its parts: products, deposits, returns and discounts. */
export function OrderTotal({ order, settings }: OrderTotalProps) {
  const { API_SITE_ID: siteId, Translate, currencyFormat, flags } = settings;
  const sums = getOrderSums(
    order,
    siteId,
    settings.OrderHistory_EnableNetPrice,
    settings.Order_TotalPriceDecimalPlaces,
  );
  const parts = sums
    ? [
        { title: Translate.OrderView_headerTitle, amount: sums.products },
        { title: Translate.Basket_Deposits, amount: sums.deposits },
        { title: Translate.Order_Content_Returns, amount: sums.returns },
        { title: Translate.product_combined_discount, amount: sums.discount },
      ].filter(({ amount }) => amount !== 0)
    : [];
  return (
    <View style={styles.total} testID="vw_order_total">
      {/* A single part is the same as the total. */}
      {parts.length > 1 &&
        parts.map(({ title, amount }) => (
          <View key={title} style={styles.row}>
            <Capitals text={title} isTitle style={styles.label} />
            <Text style={styles.amount}>{currencyFormat(amount)}</Text>
          </View>
        ))}
      <View style={styles.row}>
        <Capitals
          text={Translate.Order_Content_Total}
          isTitle
          style={[styles.label, styles.strong]}
        />
        <Text style={[styles.amount, styles.strong]} testID="txt_order_total">
          {getDeliveryPrice(
            order,
            currencyFormat,
            // Same format as at the top of the page.
            settings.isNewDesignEnabled || flags.isShowNegativeOrderPrice,
          )}
        </Text>
      </View>
      <TaxNote order={order} settings={settings} />
      {settings.OrderHistory_YourOrders_Tabs && <OrderNumber order={order} settings={settings} />}
    </View>
  );
}

/** The tax that is part of the total, or is added to it. */
function TaxNote({ order, settings }: OrderTotalProps) {
  const { API_SITE_ID: siteId, currencyFormat, translateTo } = settings;
  const tax = toNumber(order.totalTax);
  if (tax === 0) return null;
  // Countries with a levy on sugar show the totals of orders with their taxes.
  const { includeSugarLevy: hasTotalsWithTax } = getCountryFlags(siteId);
  const isAddedToTotal = excludeVAT(siteId) && !hasTotalsWithTax;
  const text = translateTo(
    isAddedToTotal
      ? DepositProofView.deposit_proof_all_prices_without_vat
      : OrderContentView.order_content_price_disclaimer,
  );
  return <Text style={styles.note}>{`${text} (${currencyFormat(Math.abs(tax))})`}</Text>;
}

const styles = StyleSheet.create({
  total: { gap: widthPercent(2), padding: widthPercent(4), paddingBottom: widthPercent(24) },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: widthPercent(4) },
  label: { flexShrink: 1, ...typography('SourceSansProRegular', 'body', color._565E66) },
  amount: typography('SourceSansProSemiBold', 'body', color._171717),
  strong: typography('SourceSansProBold', 'h5', color._171717),
  note: typography('SourceSansProRegular', 'small', color._565E66),
});
