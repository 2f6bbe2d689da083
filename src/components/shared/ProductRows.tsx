import { type ReactNode, useState } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '#/components/kit/Text';
import { COLOR, color } from '#/components/kit/theme/colors';
import {
  font,
  NotoSansBold,
  SourceSansProBold,
  SourceSansProRegular,
  SourceSansProSemiBold,
} from '#/components/kit/theme/fonts';
import { endEdge } from '#/design-system/text-edges';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';

interface WrapperProps {
  /** May hold animated values. */
  wrapperStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  children?: ReactNode;
}

/** Frames one product line; without content it is the line between two. */
export function ProductCardWrapper({ wrapperStyle, children }: WrapperProps) {
  return <Animated.View style={[styles.card, wrapperStyle]}>{children}</Animated.View>;
}

export function ProductCardContentWrapper({ wrapperStyle, children }: WrapperProps) {
  return <Animated.View style={[styles.cardContent, wrapperStyle]}>{children}</Animated.View>;
}

interface QuantityFrameProps {
  quantity?: number | string;
  isNewDesignEnabled?: boolean;
  /** Ending of the ids. */
  testID?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function QuantityFrame({
  quantity,
  isNewDesignEnabled = false,
  testID = '',
  style,
  textStyle,
}: QuantityFrameProps) {
  const { Translate } = useTranslate();
  const label = isNewDesignEnabled ? '' : `${Translate.Product_Quantity}:`;
  return (
    <View testID={`vw_qty_frame_wrapper${testID}`} style={[styles.quantityBox, style]}>
      <Text testID={`txt_qty${testID}`} style={[styles.quantity, textStyle]}>
        {`${label} ${quantity}`}
      </Text>
    </View>
  );
}

interface ProductDisplayCountCardProps {
  productsCount: number;
  /** Singular or plural, as the caller has it. */
  resultText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  countTextStyle?: StyleProp<TextStyle>;
  resultTextStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** "24 products" above a list. */
export function ProductDisplayCountCard({
  productsCount,
  resultText,
  containerStyle,
  countTextStyle,
  resultTextStyle,
  testID = '',
}: ProductDisplayCountCardProps) {
  return (
    <View testID={`product_display_count_card${testID}`} style={[styles.countRow, containerStyle]}>
      <Text
        testID={`product_display_count_price${testID}`}
        style={[styles.countText, styles.count, countTextStyle]}
      >
        {productsCount}
      </Text>
      <Text
        testID={`product_display_count_text${testID}`}
        style={[styles.countText, resultTextStyle]}
      >
        {resultText}
      </Text>
    </View>
  );
}

interface RowStyles {
  rowContainerStyle?: StyleProp<ViewStyle>;
  /** Of the title. */
  textContainerStyle?: StyleProp<TextStyle>;
  /** Of the value. */
  valueContainerStyle?: StyleProp<TextStyle>;
}

interface ProductSummaryProps extends RowStyles {
  title?: string;
  value?: string | number;
  hideColon?: boolean;
  /** False leaves the row empty. */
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

export interface SummaryRow {
  title: string;
  /** Finished: with its currency, sign or unit. */
  value: string | number;
  /** Drawn as a pill. */
  isSavings?: boolean;
  /** Gives the pill the colour of the loyalty programme. */
  isPointsEarned?: boolean;
}

interface ProductPriceSummaryProps extends RowStyles {
  data?: readonly SummaryRow[];
  hideColon?: boolean;
  /** Pills stand as close as the other values. */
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
        // biome-ignore lint/suspicious/noArrayIndexKey: titles repeat, and a row has no state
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
                setWidths((held) => Object.assign([...held], { [index]: layout.width }))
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

interface ProductReplacementProps {
  title?: string;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A notice in a dashed box. */
export function ProductReplacement({ title, icon, style }: ProductReplacementProps) {
  return (
    <View testID="product_replacement" style={[styles.replacement, style]}>
      {icon && <View>{icon}</View>}
      <Text testID="product_replacement_title" style={styles.replacementText}>
        {title}
      </Text>
    </View>
  );
}

const row = { flexDirection: 'row', alignItems: 'center' } as const;

const styles = StyleSheet.create({
  card: { borderBottomWidth: widthPercent(0.25), borderBottomColor: color._E0E4E8 },
  cardContent: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  quantityBox: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: widthPercent(2),
    borderRadius: widthPercent(2),
    backgroundColor: color._F3F5F6,
  },
  quantity: {
    fontFamily: SourceSansProSemiBold,
    fontSize: widthPercent(3),
    lineHeight: widthPercent(4),
    color: color._BLACK,
  },
  countRow: { flexDirection: 'row', flexWrap: 'wrap' },
  countText: {
    flexShrink: 1,
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(font.PRIMARY_TEXT),
    lineHeight: widthPercent(5),
    letterSpacing: 0.3,
    color: color._171717,
  },
  count: { fontFamily: SourceSansProBold, marginEnd: widthPercent(1) },
  summaryRow: { ...row, justifyContent: 'flex-end' },
  priceRow: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    marginBottom: widthPercent(3),
  },
  columnGap: { marginEnd: widthPercent(8) },
  valueColumn: { alignItems: 'flex-end' },
  summaryTitle: {
    flexShrink: 1,
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(4),
    lineHeight: widthPercent(7),
    color: color._6C767F,
  },
  shortGap: { marginEnd: widthPercent(2) },
  summaryValue: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(5),
    lineHeight: widthPercent(7),
    color: color._171717,
  },
  savingsTitle: { lineHeight: widthPercent(7) },
  // As high as a line of the others, with large letters too.
  pill: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: widthPercent(2),
    borderRadius: widthPercent(2),
    backgroundColor: color._success,
  },
  pointsPill: { backgroundColor: COLOR.BLUE_VIOLET },
  loosePill: { marginTop: widthPercent(3) },
  pillText: {
    marginTop: 0,
    fontFamily: NotoSansBold,
    fontSize: widthPercent(3),
    lineHeight: widthPercent(7),
    color: color._WHITE,
  },
  replacement: {
    ...row,
    gap: widthPercent(2),
    padding: widthPercent(3),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: color._7FB9EC,
    borderRadius: widthPercent(3),
    backgroundColor: color._f2f8fd,
  },
  replacementText: {
    flex: 1,
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(3.5),
    color: color._171717,
  },
});
