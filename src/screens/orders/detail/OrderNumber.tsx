import { StyleSheet } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProSemiBold, typography } from '#/components/theme/fonts';
import type { OrderHistoryRecord } from '#/types/orders';
import type { OrderSettings } from '../use-order-settings';

interface OrderNumberProps {
  order: OrderHistoryRecord;
  settings: OrderSettings;
}

/** The order's number, for which the helpline asks. */
export function OrderNumber({ order, settings: { Translate } }: OrderNumberProps) {
  const label = order.isReturnOrder
    ? Translate.Order_Content_Credit_Note_Id
    : Translate.Order_Content_Order_Id;
  return (
    <Text style={styles.fact} testID="txt_order_number">
      {`${label}: `}
      <Text style={styles.number}>{String(order.sourceOrderId ?? '').toUpperCase()}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  fact: typography('SourceSansProRegular', 'bodySmall', color._565E66),
  number: { fontFamily: SourceSansProSemiBold, color: color._171717 },
});
