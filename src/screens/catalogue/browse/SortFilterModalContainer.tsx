import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { MultiFilterBottomSheet } from '#/components/filters/MultiFilterBottomSheet';
import { type FilterListItem, ProductCatalogueFilterList } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { onlyCollects } from '#/utils/stores';
import { widthPercent } from '#/utils/viewport';
import type { BrowseSheetProps } from './BrowseSheets';
import type { BrowseFilters } from './browse-params';

type ProductOrder = BrowseFilters['sortBy'];

/** Returns true if the option is the selected order, which has `sort` and `sortType` swapped. */
const isOption = ({ sort, sortType }: ProductOrder, option: FilterListItem) =>
  option.sortType === sort && option.sort === sortType;

/** Lets the user choose the order of the products. Users who see no prices can't sort by them. */
export function SortFilterModalContainer({ catalog, config }: BrowseSheetProps) {
  const { Translate } = useTranslate();
  const { finalFilters, closeSheet, handleSort } = catalog;
  const hasPrices = !onlyCollects(config.selectors.permission);
  const sections = ProductCatalogueFilterList(Translate, hasPrices);
  const options = sections[0]?.list ?? [];
  const [selected, setSelected] = useState(() =>
    options.findIndex((option) => isOption(finalFilters.sortBy, option)),
  );
  const apply = () => {
    const option = options[selected];
    if (option?.sortType && option.sort) {
      handleSort({ selected, sort: option.sortType, sortType: option.sort });
    }
    closeSheet();
  };
  return (
    <MultiFilterBottomSheet
      visible
      title={Translate.ProductCatalogue_SortBy}
      showButtonTitle={Translate.ProductCatalogue_Apply}
      filterArray={sections.map((section) => ({ ...section, selected }))}
      updateFilterArray={({ item }) =>
        setSelected(options.findIndex(({ sequence }) => sequence === item?.sequence))
      }
      onShowResult={apply}
      onCloseFilterModal={closeSheet}
      onBackdropPress={false}
      showAccordion={false}
      isHideClearAllButton
      buttonStyle={styles.wide}
      submitButtonStyle={styles.apply}
    />
  );
}

const styles = StyleSheet.create({
  wide: { width: widthPercent(90) },
  apply: { flex: 1 },
});
