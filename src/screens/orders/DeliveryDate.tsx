import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProSemiBold, typography } from '#/components/theme/fonts';
import { growthBookFeatureFlags, ORDER_MODE, ORDER_STATUS } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { checkIsOrderOnTheWay } from '#/utils/orders/status-texts';
import { centeredRow, widthPercent } from '#/utils/viewport';
import type { OrderProductsProps } from './OrderProducts';

interface DateRowProps {
  label: string;
  value?: string;
  /** True if the date was changed after the order. */
  isChanged?: boolean;
  testID?: string;
}

/** A date with its label. Renders nothing without a date. */
export function DateRow({ label, value, isChanged = false, testID }: DateRowProps) {
  const { Translate } = useTranslate();
  if (!value) return null;
  return (
    <View style={styles.row} testID={testID}>
      {isChanged && (
        <>
          <Text style={[styles.text, styles.tag]} testID="txt_expected_delivery_updated_tag">
            {Translate.OrderHistory_delivery_date_update_tag}
          </Text>
          <View style={styles.bar} />
        </>
      )}
      <Text style={styles.text}>
        <Text testID="txt_expected_delivery_title">{label && `${label}: `}</Text>
        <Text style={styles.value} testID="txt_expected_delivery">
          {value}
        </Text>
      </Text>
    </View>
  );
}

const withoutDate: readonly string[] = [
  ORDER_STATUS.CANCELLED,
  ORDER_STATUS.BLOCKED,
  ORDER_STATUS.RETURN,
];

/** Returns true if this country only shows delivery dates in the future. */
export function useHidesPastDates(): boolean {
  const { isOn } = useGBFeatureFlagHook();
  return isOn(growthBookFeatureFlags.DISPLAY_ESTIMATED_DATE_AND_HIDE_DELIVERED_DELIVERY_DATE);
}

/**
 * Returns true if the order has a delivery date to show. The invoices of stores that only collect
 * points always have one; outside Poland, what a representative has sold in the store has none.
 */
function hasDeliveryDate(order: OrderProductsProps): boolean {
  const { isCEStoreType, isPoland, isReturnOrder, onlineOrderStatus, showDeliveredDate } = order;
  if (isCEStoreType) return true;
  const status = order.orderStatus?.toLowerCase() ?? '';
  const isByRepresentative = onlineOrderStatus?.toUpperCase() === ORDER_MODE.SALESREP;
  return (
    !withoutDate.includes(status) &&
    (!isByRepresentative || isPoland === true) &&
    !(isReturnOrder && status === ORDER_STATUS.INPROGRESS) &&
    !showDeliveredDate
  );
}

interface DeliveryDateRowProps extends Pick<DateRowProps, 'isChanged' | 'testID'> {
  orderStatus?: string;
  estimatedDeliveryDate?: string;
  deliveryDate?: string;
}

/** The date on which the order will be, or was, delivered. */
export function DeliveryDateRow({
  orderStatus,
  estimatedDeliveryDate,
  deliveryDate,
  ...row
}: DeliveryDateRowProps) {
  const { Translate } = useTranslate();
  return checkIsOrderOnTheWay(orderStatus) ? (
    <DateRow
      {...row}
      label={Translate.Order_Content_Expected_Delivery}
      value={estimatedDeliveryDate}
    />
  ) : (
    <DateRow {...row} label={Translate.Order_Content_Delivery_Date} value={deliveryDate} />
  );
}

/** The delivery date below an order in the classic design. */
export function DeliveryDate(order: OrderProductsProps) {
  const hidesPastDates = useHidesPastDates();
  const isOnTheWay = checkIsOrderOnTheWay(order.orderStatus);
  const isShown = hidesPastDates ? isOnTheWay && !order.isReturnOrder : hasDeliveryDate(order);
  return (
    isShown && (
      <DeliveryDateRow
        orderStatus={order.orderStatus}
        estimatedDeliveryDate={order.estimatedDeliveryDate}
        deliveryDate={order.deliveryDate}
        isChanged={order.deliveryDateChanged}
      />
    )
  );
}

const styles = StyleSheet.create({
  row: { ...centeredRow, flexWrap: 'wrap', gap: widthPercent(1.5) },
  text: typography('SourceSansProRegular', [3.6, 5], color._565E66),
  value: { fontFamily: SourceSansProSemiBold, color: color._171717 },
  tag: { fontFamily: SourceSansProSemiBold, color: color._0060b4 },
  bar: { width: 1, height: widthPercent(3.5), backgroundColor: color._C4CBD2 },
});
