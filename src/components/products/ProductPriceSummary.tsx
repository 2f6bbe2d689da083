import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { COLOR, color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { endEdge } from '#/design-system/text-edges';
import { centered, surface, widthPercent } from '#/utils/viewport';
import type { RowStyles } from './ProductSummary';

export interface SummaryRow {
  title: string;
  /** Formatted text with its currency, sign or unit. */
  value: string | number;
  /** Renders the value as a pill. */
  isSavings?: boolean;
  /** Renders the pill in the colour of the loyalty programme. */
  isPointsEarned?: boolean;
}

interface ProductPriceSummaryProps extends RowStyles {
  data?: readonly SummaryRow[];
  hideColon?: boolean;
  /** Reduces the space around labels to that of the other values. */
  checkoutValueShow?: boolean;
  valueWrapperStyle?: StyleProp<ViewStyle>;
}

/** Titles in one column, values in another. Each pair is one row, however many lines a title takes. */
export function ProductPriceSummary({
  data = [],
  hideColon = false,
  checkoutValueShow = false,
  rowContainerStyle,
  textContainerStyle,
  valueContainerStyle,
  valueWrapperStyle,
}: ProductPriceSummaryProps) {
  const [widths, setWidths] = useState<readonly number[]>([]);
  const column = { minWidth: Math.max(0, ...widths.slice(0, data.length)) };
  const end = { textAlign: endEdge() } as const;
  return (
    <View testID="product_price_summary" style={rowContainerStyle}>
      {data.map(({ title, value, isSavings, isPointsEarned }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: titles can repeat, and rows have no state
        <View key={index} style={styles.priceRow}>
          <Text
            testID={`product_summary_title_${index}`}
            style={[
              styles.summaryTitle,
              styles.columnGap,
              end,
              textContainerStyle,
              isSavings && [styles.savingsTitle, !checkoutValueShow && styles.loosePill],
            ]}
          >
            {`${title}${hideColon ? '' : ':'}`}
          </Text>
          <View style={[styles.valueColumn, column]}>
            <View
              testID="product_summary_value"
              onLayout={({ nativeEvent: { layout } }) =>
                setWidths((current) => Object.assign([...current], { [index]: layout.width }))
              }
              style={
                isSavings
                  ? [
                      styles.pill,
                      isPointsEarned && styles.pointsPill,
                      !checkoutValueShow && styles.loosePill,
                      valueWrapperStyle,
                    ]
                  : valueWrapperStyle
              }
            >
              <Text
                testID={`product_summary_value_${index}`}
                style={[
                  styles.summaryValue,
                  end,
                  valueContainerStyle,
                  isSavings && styles.pillText,
                ]}
              >
                {value}
              </Text>
            </View>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  priceRow: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    marginBottom: widthPercent(3),
  },
  columnGap: { marginEnd: widthPercent(8) },
  valueColumn: { alignItems: 'flex-end' },
  summaryTitle: { flexShrink: 1, ...typography('SourceSansProRegular', [4, 7], color._6C767F) },
  summaryValue: typography('SourceSansProRegular', 'h5', color._171717),
  savingsTitle: { lineHeight: widthPercent(7) },
  // As high as a line of the other rows, with large letters too.
  pill: {
    alignSelf: 'center',
    ...centered,
    paddingHorizontal: widthPercent(2),
    ...surface(color._success, 2),
  },
  pointsPill: { backgroundColor: COLOR.BLUE_VIOLET },
  loosePill: { marginTop: widthPercent(3) },
  pillText: { marginTop: 0, ...typography('NotoSansBold', [3, 7], color._WHITE) },
});
