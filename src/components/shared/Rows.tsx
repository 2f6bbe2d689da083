import type { ComponentType, ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Icon } from '#/components/kit/Icon';
import { Text } from '#/components/kit/Text';
import { TouchableWrapper } from '#/components/kit/Touchable';
import { color } from '#/components/kit/theme/colors';
import { SourceSansProRegular, SourceSansProSemiBold } from '#/components/kit/theme/fonts';
import { widthPercent } from '#/utils/frame';
import { Capitalize } from '#/utils/texts';

interface RowSectionProps {
  name?: string;
  Image?: ReactNode;
  ArrowIcon?: ComponentType;
  onPress?: () => void;
  item_container?: StyleProp<ViewStyle>;
  menu_list?: StyleProp<TextStyle>;
  arrow_icon?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/**
 * Callers end a text with the blank that divides it from the next. It would be lost, or stand on the
 * wrong side of an amount where the layout runs from right to left.
 */
const beforeNext = (text = '') => text.endsWith(' ') && styles.beforeNext;

/** One row of a menu. */
export function RowSection({
  name,
  Image,
  ArrowIcon,
  onPress,
  item_container,
  menu_list,
  arrow_icon,
  testID = 'row_section',
  accessibilityLabel = name,
}: RowSectionProps) {
  return (
    <TouchableWrapper
      onPress={() => onPress?.()}
      aria-label={accessibilityLabel}
      style={[styles.menuRow, item_container]}
      testID={testID}
    >
      {Image && <View style={styles.centred}>{Image}</View>}
      <Text style={[styles.menuText, menu_list]}>{name}</Text>
      {ArrowIcon && (
        <View style={[styles.menuArrow, arrow_icon]}>
          <ArrowIcon />
        </View>
      )}
    </TouchableWrapper>
  );
}

interface AttributedTitleProps extends ViewProps {
  firstTitle?: string;
  secondTitle?: string;
  /** With it the second text is `targetProgressLabel` and this. */
  totalAmount?: string;
  targetProgressLabel?: string;
  /** Of the first text. */
  numberOfLines?: number;
  firstTextStyle?: StyleProp<TextStyle>;
  secondTextStyle?: StyleProp<TextStyle>;
  firstTitleTestID?: string;
  secondTitleTestID?: string;
}

/** A bold text and a plain one on one line: an amount and its target. */
export function AttributedTitle({
  firstTitle,
  secondTitle,
  totalAmount,
  targetProgressLabel,
  numberOfLines,
  style,
  firstTextStyle,
  secondTextStyle,
  firstTitleTestID,
  secondTitleTestID,
  ...rest
}: AttributedTitleProps) {
  return (
    <View {...rest} style={[styles.line, style]}>
      <Text
        testID={firstTitleTestID}
        numberOfLines={numberOfLines}
        style={[
          styles.attributed,
          { fontFamily: SourceSansProSemiBold },
          beforeNext(firstTitle),
          firstTextStyle,
        ]}
      >
        {firstTitle?.trimEnd()}
      </Text>
      <Text testID={secondTitleTestID} style={[styles.attributed, secondTextStyle]}>
        {totalAmount ? `${targetProgressLabel} ${totalAmount}` : secondTitle}
      </Text>
    </View>
  );
}

interface ChipProps {
  title?: string;
  value?: string;
  onPress?: () => void;
  disabled?: boolean;
  closeIcon?: boolean;
  isCapitalize?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  /** Of the cross. */
  chipStyle?: StyleProp<TextStyle>;
}

/** An applied filter or a choice; all of the pill is one press area. */
export function Chip({
  title = '',
  value,
  onPress,
  disabled,
  closeIcon = true,
  isCapitalize = false,
  style,
  titleStyle,
  valueStyle,
  chipStyle,
}: ChipProps) {
  return (
    <TouchableWrapper
      onPress={() => onPress?.()}
      disabled={disabled}
      reach={6}
      style={[styles.chip, style]}
      testID="chip"
    >
      <View style={styles.chipTexts}>
        <Text
          numberOfLines={1}
          style={[styles.chipText, beforeNext(title), titleStyle]}
          testID="chip_title"
        >
          {(isCapitalize ? Capitalize(title) : title).trimEnd()}
        </Text>
        {value && (
          <Text numberOfLines={1} style={[styles.chipText, valueStyle]} testID="chip_value">
            {value}
          </Text>
        )}
      </View>
      {closeIcon && (
        <Icon type={Icon.Types.AntDesign} name="close" style={[styles.chipCross, chipStyle]} />
      )}
    </TouchableWrapper>
  );
}

interface SelectionCardProps {
  /** Null leaves its line out. */
  titleText?: string | null;
  valueText?: string | null;
  placeholder?: string;
  onPress: () => void;
  showSelectIcon?: boolean;
  /** Ending of the ids. */
  testId?: string;
  containerStyle?: StyleProp<ViewStyle>;
  touchableContainerStyle?: StyleProp<ViewStyle>;
  innerContainerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

/** Shows what is chosen and opens the choice. */
export function SelectionCard({
  titleText,
  valueText,
  placeholder,
  onPress,
  showSelectIcon = true,
  testId = '',
  containerStyle,
  touchableContainerStyle,
  innerContainerStyle,
  textContainerStyle,
  titleStyle,
  valueStyle,
  placeholderStyle,
  iconStyle,
}: SelectionCardProps) {
  const hasValue = valueText !== null && valueText !== undefined;
  return (
    <View style={containerStyle} testID={`vw_selection_card_container_${testId}`}>
      <TouchableWrapper
        onPress={() => onPress()}
        aria-haspopup="listbox"
        style={[styles.selection, touchableContainerStyle]}
        testID={`touchable_selection_card_container${testId}`}
      >
        <View
          style={[styles.selectionRow, innerContainerStyle]}
          testID={`vw_selected_card_inner_container${testId}`}
        >
          <View
            style={[styles.selectionTexts, textContainerStyle]}
            testID={`vw_selected_card_text_container${testId}`}
          >
            {titleText && (
              <Text
                numberOfLines={2}
                style={[styles.selectionTitle, titleStyle]}
                testID={`txt_title${testId}`}
              >
                {titleText}
              </Text>
            )}
            {hasValue ? (
              <Text
                numberOfLines={2}
                style={[styles.selectionValue, valueStyle]}
                testID={`txt_value${testId}`}
              >
                {valueText}
              </Text>
            ) : (
              <Text
                style={[styles.selectionValue, styles.placeholder, placeholderStyle]}
                testID={`txt_value_placeholder${testId}`}
              >
                {placeholder}
              </Text>
            )}
          </View>
          {showSelectIcon && (
            <Icon
              type={Icon.Types.Entypo}
              name="select-arrows"
              size={15}
              style={iconStyle}
              testID={`icon_select_arrows${testId}`}
            />
          )}
        </View>
      </TouchableWrapper>
    </View>
  );
}

const row = { flexDirection: 'row', alignItems: 'center' } as const;

const styles = StyleSheet.create({
  centred: { justifyContent: 'center' },
  line: { ...row, flexWrap: 'wrap' },
  beforeNext: { marginEnd: widthPercent(1) },
  menuRow: { ...row, gap: widthPercent(3), minHeight: 48, paddingVertical: widthPercent(2) },
  menuText: { flex: 5, fontFamily: SourceSansProSemiBold, fontSize: widthPercent(4) },
  menuArrow: { flex: 1, alignItems: 'flex-end' },
  attributed: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(4),
    letterSpacing: 0.5,
  },
  chip: {
    ...row,
    flexShrink: 1,
    gap: widthPercent(1.5),
    minHeight: 32,
    paddingVertical: widthPercent(0.5),
    paddingHorizontal: widthPercent(3),
    borderRadius: widthPercent(6),
    backgroundColor: color._E0E4E8,
  },
  chipTexts: { ...row, flexShrink: 1 },
  chipText: {
    flexShrink: 1,
    fontFamily: SourceSansProSemiBold,
    fontSize: widthPercent(3.5),
    lineHeight: widthPercent(6),
    color: color._4d5256,
  },
  chipCross: { fontSize: widthPercent(4), color: color._0060b4 },
  selection: {
    minHeight: 48,
    justifyContent: 'center',
    padding: widthPercent(3),
    borderWidth: widthPercent(0.25),
    borderColor: color._C4CBD2,
    borderRadius: widthPercent(2),
    backgroundColor: color._WHITE,
    shadowColor: color._000,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.18,
    shadowRadius: 1,
    elevation: 2,
  },
  selectionRow: { ...row, width: '100%', gap: widthPercent(2) },
  selectionTexts: { flex: 1 },
  selectionTitle: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(3),
    lineHeight: widthPercent(4),
    color: color._6C767F,
  },
  selectionValue: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(4.4),
    lineHeight: widthPercent(5.5),
    color: color._171717,
  },
  placeholder: { color: color._6C767F },
});
