import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Accordion } from '#/components/layout/Accordion';
import { FilterWrapper } from '#/components/popups/FilterWrapper';
import { readText } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import type { ProductFilterItem } from '#/types/products';
import { FilterFooter } from './FilterFooter';
import { FilterItem, type FilterTitles, sectionLook } from './FilterItem';
import { FilterSelector } from './FilterSelector';
import type { AppliedFilter } from './FilterTag';
import { FilterTitle } from './FilterTitle';
import { SortingItem } from './SortingItem';
import { type ProductFilterInputs, useProductFilter } from './use-product-filter';

interface ContentProps extends ProductFilterInputs {
  filterTypIdTitleMap?: FilterTitles;
  currentLanguageCode?: string;
  /** Sort order until the user chooses another. */
  defaultSortOptionValue?: string;
  handleShowProducts: (sortType?: string) => void;
  onFilterPopupClose: () => void;
  // Styles of the sort section.
  filterContentStyle?: StyleProp<ViewStyle>;
  filterTitleStyle?: StyleProp<TextStyle>;
  seperatorStyle?: StyleProp<ViewStyle>;
}

export interface ProductFilterProps extends ContentProps {
  /** How many filters are applied. */
  badgeCount?: number;
  /** True while the sheet is open. */
  showFilter?: boolean;
  onFilterButtonClick: () => void;
}

/** Filters and sorts a list of products. The screen opens and closes the sheet. */
export function ProductFilter({
  badgeCount,
  showFilter = false,
  onFilterButtonClick,
  ...content
}: ProductFilterProps) {
  return (
    <>
      <FilterSelector
        title={readText(content.translate, 'ProductFilter_filterbtn')}
        badgeCount={badgeCount}
        onShowFilterContainer={() => onFilterButtonClick()}
      />
      {showFilter && <FilterContent {...content} />}
    </>
  );
}

function FilterContent({
  filterTypIdTitleMap,
  currentLanguageCode,
  defaultSortOptionValue,
  handleShowProducts,
  onFilterPopupClose,
  filterContentStyle,
  filterTitleStyle,
  seperatorStyle,
  ...inputs
}: ContentProps) {
  const { pluralize } = useTranslate();
  const { translate, selectedProductFilters = [] } = inputs;
  const {
    sortOptionArr,
    appliedFilters,
    appliedSortOptionValue,
    productsCount,
    didAnyChange,
    handleSortOption,
    handleProductFilterCheckboxInternal,
    handleClearAllOnSelectedFilterInternal,
    getAppliedFiltersCountInternal,
  } = useProductFilter(inputs);
  const sortType = appliedSortOptionValue?.sortType;
  const close = () => onFilterPopupClose();
  const toggle = (_parentId: number | undefined, entry: AppliedFilter<ProductFilterItem>) => {
    if ('isSorting' in entry) return;
    handleProductFilterCheckboxInternal(entry.parentId, entry);
  };
  const products = pluralize(
    // Zero takes the singular.
    productsCount || 1,
    readText(translate, 'ProductFilter_productBtnText'),
    readText(translate, 'ProductFilter_productsBtnText'),
  );
  const isUnfiltered =
    getAppliedFiltersCountInternal(selectedProductFilters) === 0 &&
    sortType === defaultSortOptionValue;

  return (
    <FilterWrapper visible onCloseFilterContainer={close}>
      <FilterTitle
        title={readText(translate, 'ProductFilter_headerTitle')}
        onCloseFilterContainer={close}
      />
      <FilterItem
        isCapitalize
        filtersList={selectedProductFilters}
        filterTitles={filterTypIdTitleMap}
        currentLanguageCode={currentLanguageCode}
        appliedFilters={appliedFilters}
        handleCheckBoxClick={toggle}
        handleFilterTagRemove={toggle}
      >
        <Accordion
          title={readText(translate, 'Sort_by')}
          titleStyle={[sectionLook.title, filterTitleStyle]}
          questionRow={sectionLook.header}
          containerStyle={filterContentStyle}
          seperatorStyle={[sectionLook.separator, seperatorStyle]}
          Children={
            <View style={styles.orders}>
              <SortingItem
                optionArr={sortOptionArr}
                sortOptionValue={sortType}
                handleSortOption={handleSortOption}
              />
            </View>
          }
          testID="vw_filter_section_sort"
        />
      </FilterItem>
      <FilterFooter
        clearButtonTitle={readText(translate, 'ProductFilter_clearAll')}
        showButtonTitle={`${readText(translate, 'ProductFilter_showBtnText')} ${productsCount} ${products}`}
        showIcon={false}
        titleContainerStyle={styles.show}
        btnClearDisabled={isUnfiltered}
        btnSubmitDisabled={!didAnyChange}
        handleClearAllClick={handleClearAllOnSelectedFilterInternal}
        handleShowResultsClick={() => handleShowProducts(sortType)}
      />
    </FilterWrapper>
  );
}

const styles = StyleSheet.create({
  show: { justifyContent: 'center' },
  orders: { paddingHorizontal: 8 },
});
