import { StyleSheet, View } from 'react-native';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { SortingItem } from '#/components/filters/SortingItem';
import { SortingTitle } from '#/components/filters/SortingTitle';
import { SortingWrapper } from '#/components/filters/SortingWrapper';
import {
  type ProductSortOption,
  SortOptionAttributes,
} from '#/components/filters/sort-option-attributes';
import { ScrollView } from '#/components/layout/ScrollView';
import { color, theme } from '#/components/theme/colors';
import { readText, type Texts } from '#/constants';
import { useViewportSize, widthPercent } from '#/utils/viewport';
import { SortingSelector } from './SortingSelector';

interface ProductSortingProps {
  translate: Texts;
  /** Name of the current sort order. */
  sortOptionForSelector?: string;
  /** Sort type or index of the selected option. */
  sortOptionValue?: string | number;
  /** Sort type that is passed on when the user applies the selected option. */
  sortOptionValueForSortType?: string;
  showSorting?: boolean;
  /** Opens and closes the sheet. */
  onSortingButtonClick?: () => void;
  handleSortOption?: (option: ProductSortOption) => void;
  /** Called by the X, which applies nothing. */
  onCloseSortingContainerWithSetValues?: (isApplied: false) => void;
  /** Called by the apply button, before `handleProductsSorting` sorts the list. */
  handleApplySorting?: (name?: string, sortType?: string) => void;
  handleProductsSorting?: (sortType?: string) => void;
}

/**
 * Shows the sort order of a product list, with the sheet that changes it. The screen keeps all
 * values.
 */
export function ProductSorting({
  translate,
  sortOptionForSelector,
  sortOptionValue,
  sortOptionValueForSortType,
  showSorting = false,
  onSortingButtonClick,
  handleSortOption,
  onCloseSortingContainerWithSetValues,
  handleApplySorting,
  handleProductsSorting,
}: ProductSortingProps) {
  const { height } = useViewportSize();
  const toggle = () => onSortingButtonClick?.();
  const apply = () => {
    handleApplySorting?.(sortOptionForSelector, sortOptionValueForSortType);
    handleProductsSorting?.(sortOptionValueForSortType);
  };
  return (
    <>
      <SortingSelector
        title={`${readText(translate, 'Sort_by')}: `}
        selectedSortOption={sortOptionForSelector}
        onShowSortingContainer={toggle}
      />
      <SortingWrapper visible={showSorting} onCloseSortingContainer={toggle}>
        <View style={[styles.sheet, { maxHeight: height * 0.82 }]} testID="vw_product_sorting">
          <SortingTitle
            title={readText(translate, 'Sort_by_title')}
            onCloseSortingContainerWithSetValues={() =>
              onCloseSortingContainerWithSetValues?.(false)
            }
          />
          <ScrollView style={styles.options}>
            <SortingItem
              optionArr={SortOptionAttributes(translate).getSortOptionAttributes()}
              sortOptionValue={sortOptionValue}
              handleSortOption={handleSortOption}
            />
          </ScrollView>
          <View style={styles.separator} />
          <ButtonRightArrow
            title={`${readText(translate, 'Sort_apply')} `}
            onPress={apply}
            touchableOpacityStyle={styles.apply}
            touchableOpacityTestID="btn_apply_sorting"
          />
        </View>
      </SortingWrapper>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: widthPercent(6),
    borderTopRightRadius: widthPercent(6),
    backgroundColor: color._WHITE,
  },
  options: { flexGrow: 0 },
  separator: {
    height: 2,
    marginBottom: widthPercent(7),
    backgroundColor: theme.LANGUAGE_SELECTOR_SEPARATOR_COLOR,
  },
  apply: {
    marginTop: widthPercent(4.5),
    marginBottom: widthPercent(5),
    marginHorizontal: widthPercent(6),
  },
});
