import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Accordion } from '#/components/layout/Accordion';
import { ScrollView } from '#/components/layout/ScrollView';
import { color, theme } from '#/components/theme/colors';
import { SourceSansProRegular, SourceSansProSemiBold, typography } from '#/components/theme/fonts';
import { productFilterType } from '#/domain/pricing/category-order';
import { thinBorder, useViewportSize, widthPercent } from '#/utils/viewport';
import { FilterItemRows, type FilterRowItem, type FilterRowLook } from './FilterItemRow';
import { type AppliedFilter, FilterTag } from './FilterTag';
import { useGrowingCount } from './use-growing-count';

export interface FilterGroup<Item extends FilterRowItem> {
  filterTypeId: number;
  items: readonly Item[];
}

/** The title of filter type n is at index n − 1. */
export type FilterTitles = readonly ({ filterTypeTitle?: string } | undefined)[];

interface SectionLook extends FilterRowLook {
  filterContentStyle?: StyleProp<ViewStyle>;
  filterTitleStyle?: StyleProp<TextStyle>;
  seperatorStyle?: StyleProp<ViewStyle>;
}

interface SectionProps<Item extends FilterRowItem> extends SectionLook {
  item: FilterGroup<Item>;
  filterTitles?: FilterTitles;
  currentLanguageCode?: string;
  isCapitalize?: boolean;
  lastChild?: boolean;
  handleCheckBoxClick: (parentId: Item['parentId'], item: Item) => void;
}

function ItemContent<Item extends FilterRowItem>({
  item: { filterTypeId, items },
  filterTitles = [],
  isCapitalize = false,
  lastChild = false,
  filterContentStyle,
  filterTitleStyle,
  seperatorStyle,
  ...row
}: SectionProps<Item>) {
  return (
    <Accordion
      showList
      title={filterTitles[filterTypeId - 1]?.filterTypeTitle ?? ''}
      lastChild={lastChild}
      titleStyle={[sectionLook.title, filterTitleStyle]}
      questionRow={sectionLook.header}
      containerStyle={filterContentStyle}
      seperatorStyle={[sectionLook.separator, seperatorStyle]}
      Children={
        <View style={[styles.rows, lastChild && styles.lastRows]}>
          <FilterItemRows
            {...row}
            items={items}
            // Sizes keep the spelling of their units.
            isCapitalize={isCapitalize && filterTypeId !== productFilterType.SIZE.Id}
          />
        </View>
      }
      testID={`vw_filter_section_${filterTypeId}`}
    />
  );
}

interface FilterItemProps<Item extends FilterRowItem> extends SectionLook {
  filtersList: readonly FilterGroup<Item>[];
  filterTitles?: FilterTitles;
  currentLanguageCode?: string;
  appliedFilters?: readonly AppliedFilter<Item>[];
  handleCheckBoxClick: (parentId: Item['parentId'], item: Item) => void;
  handleFilterTagRemove: (parentId: Item['parentId'], entry: AppliedFilter<Item>) => void;
  isCapitalize?: boolean;
  listContainerStyle?: StyleProp<ViewStyle>;
  filterContainerStyle?: StyleProp<ViewStyle>;
  /** Rendered above the first section. */
  children?: ReactNode;
}

/** The body of a filter sheet. What is applied stays at the top while the sections scroll. */
export function FilterItem<Item extends FilterRowItem>({
  filtersList,
  appliedFilters,
  handleFilterTagRemove,
  listContainerStyle,
  filterContainerStyle,
  children,
  ...section
}: FilterItemProps<Item>) {
  const { height } = useViewportSize();
  // For each section, the number of rows up to its end.
  const rowCounts = filtersList.map((_, index) =>
    filtersList.slice(0, index + 1).reduce((sum, { items }) => sum + items.length, 0),
  );
  const renderedCount = useGrowingCount(rowCounts.at(-1) ?? 0);
  return (
    <View style={[styles.list, listContainerStyle]}>
      <ScrollView
        stickyHeaderIndices={[0]}
        bounces={false}
        style={[styles.area, { maxHeight: height * 0.6 }, filterContainerStyle]}
      >
        <View style={styles.tags}>
          <FilterTag
            appliedFilters={appliedFilters}
            currentLanguageCode={section.currentLanguageCode}
            handleFilterRemove={handleFilterTagRemove}
            filterTagStyle={styles.tagRow}
            filterTagChipStyle={styles.chip}
            filterTitleChipStyle={styles.chipTitle}
            filterValueChipStyle={styles.chipValue}
          />
        </View>
        {children}
        {filtersList.map(({ filterTypeId, items }, index) => {
          const renderedItems = items.slice(
            0,
            Math.max(0, renderedCount - (rowCounts[index - 1] ?? 0)),
          );
          return (
            renderedItems.length > 0 && (
              <ItemContent
                key={filterTypeId}
                {...section}
                item={{ filterTypeId, items: renderedItems }}
                lastChild={index === filtersList.length - 1}
              />
            )
          );
        })}
        <View style={styles.end} />
      </ScrollView>
    </View>
  );
}

/** Also used by sheets that render sections of their own above this list. */
export const sectionLook = StyleSheet.create({
  header: { paddingHorizontal: widthPercent(6) },
  title: { ...typography('SourceSansProSemiBold', 4.5, theme.PRIMARY_COLOR), letterSpacing: -0.25 },
  // Below the rows of an open section, where it divides the section from the next one.
  separator: {
    borderBottomWidth: 2,
    borderBottomColor: theme.LANGUAGE_SELECTOR_SEPARATOR_COLOR,
  },
});

const chipText = { maxWidth: widthPercent(55), color: theme.PRIMARY_COLOR };

const styles = StyleSheet.create({
  list: { flexShrink: 1, backgroundColor: theme.SECONDARY_COLOR },
  area: { flexGrow: 0 },
  tags: { backgroundColor: theme.SECONDARY_COLOR },
  tagRow: {
    paddingVertical: widthPercent(3),
    paddingHorizontal: widthPercent(6),
    borderBottomWidth: 2,
    borderBottomColor: theme.LANGUAGE_SELECTOR_SEPARATOR_COLOR,
  },
  chip: { ...thinBorder(color._0073da), backgroundColor: color._f2f8fd },
  chipTitle: { ...chipText, fontFamily: SourceSansProRegular },
  chipValue: { ...chipText, fontFamily: SourceSansProSemiBold },
  rows: { paddingHorizontal: widthPercent(6) },
  lastRows: { paddingBottom: widthPercent(6) },
  end: { height: widthPercent(2) },
});
