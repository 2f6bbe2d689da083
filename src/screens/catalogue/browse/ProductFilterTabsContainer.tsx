import { StyleSheet } from 'react-native';
import { FilterSelector } from '#/components/filters/FilterSelector';
import { ScrollView } from '#/components/layout/ScrollView';
import { Icon } from '#/components/new-design/Icon';
import { color } from '#/components/theme/colors';
import { ICON } from '#/components/theme/ui-constants';
import { PRODUCT_TAB_TYPE } from '#/constants';
import { widthPercent } from '#/utils/viewport';
import { type FilterTab, useProductFilterTabs } from './use-product-filter-tabs';

type ProductFilterTabsContainerProps = Parameters<typeof useProductFilterTabs>[0] & {
  handleClickOnFilterTab: (tab: FilterTab) => void;
};

/** The row of tabs above the products, which filter them, sort them, or show another list. */
export function ProductFilterTabsContainer({
  handleClickOnFilterTab,
  ...input
}: ProductFilterTabsContainerProps) {
  const tabs = useProductFilterTabs(input);
  return (
    <ScrollView
      horizontal
      style={styles.row}
      contentContainerStyle={styles.tabs}
      testID="product_filter_tabs"
    >
      {tabs.map(({ key, title, badgeCount, hasChevron = false }) => (
        <FilterSelector
          key={key}
          title={title}
          badgeCount={badgeCount}
          selected={key === input.selectedTab}
          showIcon={hasChevron || key === PRODUCT_TAB_TYPE.FILTER}
          filterIcon={hasChevron ? chevron : undefined}
          onShowFilterContainer={() => handleClickOnFilterTab(key)}
        />
      ))}
    </ScrollView>
  );
}

const chevron = (
  <Icon name={ICON.NAME.CHEVRON_DOWN_MOBILE} size={ICON.SIZE.SMALL} color={color._0073DA} />
);

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: color._E6E8EA, backgroundColor: color._WHITE },
  tabs: { gap: widthPercent(2), paddingHorizontal: widthPercent(4), paddingVertical: 10 },
});
