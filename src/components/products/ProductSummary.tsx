import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { endEdge } from '#/design-system/text-edges';
import { centeredRow, widthPercent } from '#/utils/viewport';

export interface RowStyles {
  rowContainerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<TextStyle>;
  valueContainerStyle?: StyleProp<TextStyle>;
}

interface ProductSummaryProps extends RowStyles {
  title?: string;
  value?: string | number;
  hideColon?: boolean;
  /** False renders an empty row. */
  showDetail?: boolean;
}

/** A title with its value at the end of the line. */
export function ProductSummary({
  title,
  value,
  hideColon = false,
  showDetail = true,
  rowContainerStyle,
  textContainerStyle,
  valueContainerStyle,
}: ProductSummaryProps) {
  const end = { textAlign: endEdge() } as const;
  return (
    <View testID="product_summary_row" style={[styles.summaryRow, rowContainerStyle]}>
      {showDetail && (
        <>
          <Text
            testID="product_summary_title"
            style={[styles.summaryTitle, styles.shortGap, end, textContainerStyle]}
          >
            {`${title}${hideColon ? '' : ':'}`}
          </Text>
          <Text
            testID="product_summary_value"
            style={[styles.summaryValue, end, valueContainerStyle]}
          >
            {value}
          </Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  summaryRow: { ...centeredRow, justifyContent: 'flex-end' },
  summaryTitle: { flexShrink: 1, ...typography('SourceSansProRegular', [4, 7], color._6C767F) },
  shortGap: { marginEnd: widthPercent(2) },
  summaryValue: typography('SourceSansProRegular', 'h5', color._171717),
});
