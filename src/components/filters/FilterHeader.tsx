import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { BasketBadge } from '#/components/display/BasketBadge';
import { WavyBorder } from '#/components/display/WavyBorder';
import { ProductDisplayCountCard } from '#/components/lists/ProductDisplayCountCard';
import { Chip } from '#/components/new-design/Chip';
import { COLOR, color, theme } from '#/components/theme/colors';
import { NotoSansBold, NotoSansRegular } from '#/components/theme/fonts';
import { ICON } from '#/components/theme/ui-constants';
import { readText, type Texts } from '#/constants';
import { centeredRow, spacedRow, surface, widthPercent } from '#/utils/viewport';
import { FilterSelector } from './FilterSelector';

interface FilterHeaderProps {
  /** Number of entries in the list; undefined while it loads. */
  resultCounts?: number;
  /** Shown after the count. */
  resultText?: string;
  countTextStyle?: StyleProp<TextStyle>;
  resultTextStyle?: StyleProp<TextStyle>;
  translate: Texts;
  onFilterButtonClick: (isOpen: true) => void;
  /** Number of applied filters. */
  badgeCount?: number;
  /** True hides the count and the button. */
  showFilterOption?: boolean;
  showWavyBorder?: boolean;
  /** Style of the space around the wavy line. */
  wavyBorder?: StyleProp<ViewStyle>;
  isNewDesignEnabled?: boolean;
  /** Turns off the filter button of the new design. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The row above a list, with the number of entries and the button that opens the filters. */
export function FilterHeader({
  resultCounts,
  resultText,
  countTextStyle,
  resultTextStyle,
  translate,
  onFilterButtonClick,
  badgeCount = 0,
  showFilterOption = false,
  showWavyBorder = true,
  wavyBorder,
  isNewDesignEnabled = false,
  disabled = false,
  style,
}: FilterHeaderProps) {
  const title = readText(translate, 'OrderHistory_Filter_button');
  const open = () => onFilterButtonClick(true);
  return (
    <View style={style} testID="vw_filter_header">
      {!showFilterOption && (
        <View style={styles.row}>
          <ProductDisplayCountCard
            productsCount={resultCounts}
            resultText={resultText}
            countTextStyle={[isNewDesignEnabled && styles.newCount, countTextStyle]}
            resultTextStyle={[isNewDesignEnabled && styles.newText, resultTextStyle]}
          />
          {isNewDesignEnabled ? (
            <Chip
              chipLabel={title}
              badgeCount={badgeCount}
              icon={{ name: ICON.NAME.FILTER_LIST, size: ICON.SIZE.SMALL }}
              disabled={disabled}
              onPress={open}
              style={[styles.chip, badgeCount > 0 && styles.usedChip, disabled && styles.chipOff]}
            />
          ) : (
            <View style={centeredRow}>
              <FilterSelector title={title} onShowFilterContainer={open} />
              {badgeCount > 0 && (
                <BasketBadge value={String(badgeCount)} badgeStyle={styles.badge} />
              )}
            </View>
          )}
        </View>
      )}
      {showWavyBorder && (
        <View style={wavyBorder}>
          <WavyBorder />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...spacedRow, gap: widthPercent(3) },
  newCount: { fontFamily: NotoSansBold },
  newText: { fontFamily: NotoSansRegular },
  badge: { backgroundColor: theme.PRIMARY_COLOR },
  chip: {
    ...centeredRow,
    minHeight: 36,
    paddingHorizontal: widthPercent(3),
    ...surface(COLOR.WHITE, 2, COLOR.MIST_GRAY),
  },
  usedChip: { borderColor: COLOR.PRIMARY_BLUE, backgroundColor: COLOR.PATTENS_BLUE },
  chipOff: { borderColor: COLOR.MIST_GRAY, backgroundColor: color._E6E8EA },
});
