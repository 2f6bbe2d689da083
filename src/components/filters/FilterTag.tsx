import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Chip } from '#/components/display/Chip';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { ProductText } from '#/types/products';
import { centeredRow, fill, widthPercent } from '#/utils/viewport';
import { getDisplayText } from './display-text';
import type { FilterRowItem } from './FilterItemRow';

/** The chip that shows the sort order. It is listed among the filters and can't be removed. */
export interface SortingEntry {
  isSorting: true;
  title: string;
  value?: ProductText | null;
  id?: undefined;
  parentId?: undefined;
}

export type AppliedFilter<Item extends FilterRowItem> = Item | SortingEntry;

interface FilterTagProps<Item extends FilterRowItem> {
  appliedFilters?: readonly AppliedFilter<Item>[];
  currentLanguageCode?: string;
  handleFilterRemove?: (parentId: Item['parentId'], entry: AppliedFilter<Item>) => void;
  handleClearAllOnSelectedFilter?: () => void;
  clearButtonTitle?: string;
  /** Renders the "Clear all" button beside the tags instead of above them. */
  isClearAllInline?: boolean;
  // The next five are for tags with the "Clear all" button above them.
  clearAllStyle?: StyleProp<ViewStyle>;
  filterTagStyle?: StyleProp<ViewStyle>;
  filterTagChipStyle?: StyleProp<ViewStyle>;
  filterTitleChipStyle?: StyleProp<TextStyle>;
  filterValueChipStyle?: StyleProp<TextStyle>;
  // These are for tags with the "Clear all" button beside them.
  filterTagsSectionStyle?: StyleProp<ViewStyle>;
  chipStyle?: StyleProp<ViewStyle>;
  chipTitleStyle?: StyleProp<TextStyle>;
}

function isSortingEntry(entry: object): entry is SortingEntry {
  return 'isSorting' in entry;
}

/** The applied filters of a list, each with an X that removes it. */
export function FilterTag<Item extends FilterRowItem>({
  appliedFilters = [],
  currentLanguageCode,
  handleFilterRemove,
  handleClearAllOnSelectedFilter,
  clearButtonTitle,
  isClearAllInline = false,
  clearAllStyle,
  filterTagStyle,
  filterTagChipStyle,
  filterTitleChipStyle,
  filterValueChipStyle,
  filterTagsSectionStyle,
  chipStyle,
  chipTitleStyle,
}: FilterTagProps<Item>) {
  if (appliedFilters.length === 0) return null;
  const read = (text: ProductText | null | undefined) => getDisplayText(text, currentLanguageCode);
  const clearAll = Boolean(clearButtonTitle) && (
    <Button
      isTextButton
      title={clearButtonTitle}
      onPress={() => handleClearAllOnSelectedFilter?.()}
      textStyle={styles.clearText}
      testID="btn_clear_all_tags"
    />
  );
  const tags = appliedFilters.map((entry) => {
    const isSorting = isSortingEntry(entry);
    const key = isSorting ? 'sorting' : `${entry.parentId} ${entry.id}`;
    const remove = () => handleFilterRemove?.(entry.parentId, entry);
    if (isClearAllInline) {
      return (
        <Chip
          key={key}
          isCapitalize
          title={read(entry.title)}
          onPress={remove}
          style={chipStyle}
          titleStyle={chipTitleStyle}
        />
      );
    }
    return (
      <Chip
        key={key}
        isCapitalize
        title={read(entry.title)}
        value={isSorting ? read(entry.value) : undefined}
        closeIcon={!isSorting}
        disabled={isSorting}
        onPress={remove}
        style={filterTagChipStyle}
        titleStyle={isSorting ? filterTitleChipStyle : filterValueChipStyle}
        valueStyle={filterValueChipStyle}
      />
    );
  });

  if (isClearAllInline) {
    return (
      <View style={[styles.section, filterTagsSectionStyle]} testID="vw_filter_tags_inline">
        <View style={[styles.tags, fill]}>{tags}</View>
        {clearAll}
      </View>
    );
  }
  return (
    <View testID="vw_filter_tags">
      {clearAll && <View style={[styles.clearAll, clearAllStyle]}>{clearAll}</View>}
      <View style={[styles.tags, filterTagStyle]}>{tags}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { ...centeredRow, gap: widthPercent(2) },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: widthPercent(2) },
  clearAll: { alignItems: 'flex-end' },
  clearText: typography('SourceSansProSemiBold', 3.5, theme.PRIMARY_COLOR),
});
