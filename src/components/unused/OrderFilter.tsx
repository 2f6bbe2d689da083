import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Chip } from '#/components/display/Chip';
import { FilterFooter } from '#/components/filters/FilterFooter';
import { sectionLook } from '#/components/filters/FilterItem';
import { FilterItemRows } from '#/components/filters/FilterItemRow';
import { FilterTitle } from '#/components/filters/FilterTitle';
import { SortingItem } from '#/components/filters/SortingItem';
import { Accordion } from '#/components/layout/Accordion';
import { ScrollView } from '#/components/layout/ScrollView';
import { FilterWrapper } from '#/components/popups/FilterWrapper';
import type { FilterListItem } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { onlyCollects } from '#/utils/stores';
import { useViewportSize, widthPercent } from '#/utils/viewport';

interface Choices {
  /** Types of orders, with the filters that are applied to the caller's list. */
  filterOptionArr: readonly FilterListItem[];
  selectedOrderType?: FilterListItem;
  optionArr: readonly FilterListItem[];
  selectedSortType?: FilterListItem;
}

interface OrderFilterProps extends Choices {
  visible?: boolean;
  title?: string;
  /** Both functions return the list after a choice. They must not change the given list. */
  applyFilterLogic: (
    list: readonly FilterListItem[],
    filterType: FilterListItem['filterType'],
  ) => FilterListItem[];
  applySortLogic: (list: readonly FilterListItem[], sortType?: string) => FilterListItem[];
  /** Sort type or index of the selected order, until the user selects another. */
  selectedSort?: string | number;
  /** Type of the store: CE, DO or CEDO. */
  user_permission?: string | null;
  disableButtons: { showResults: boolean; clearAll: boolean };
  onShowResultAction: (sorts: FilterListItem[], orderTypes: FilterListItem[]) => void;
  onClearAll: () => void;
  onCloseFilerAction: () => void;
  showButtonTitle?: string;
  clearButtonTitle?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  clearButtonStyle?: StyleProp<TextStyle>;
}

const createDraft = (
  { filterOptionArr, selectedOrderType, optionArr, selectedSortType }: Choices,
  visible: boolean,
) => ({
  visible,
  orderTypes: [...filterOptionArr],
  orderType: selectedOrderType,
  sorts: [...optionArr],
  sort: selectedSortType,
  isSortChosen: false,
});

/** Sorts a list of orders and filters it by their kind. Stores that may not order only sort. */
export function OrderFilter(props: OrderFilterProps) {
  const { visible = false, filterOptionArr, optionArr, disableButtons } = props;
  const { applyFilterLogic, applySortLogic, clearButtonTitle, buttonStyle } = props;
  const { Translate } = useTranslate();
  const { height } = useViewportSize();
  const [draft, setDraft] = useState(() => createDraft(props, visible));
  // Resets to the applied filters each time the sheet opens.
  if (draft.visible !== visible) setDraft(createDraft(props, visible));

  const { orderTypes, orderType, sorts, sort } = draft;
  const onlySorts = onlyCollects(props.user_permission);
  const close = () => props.onCloseFilerAction();
  const chooseType = (next?: FilterListItem) =>
    setDraft({
      ...draft,
      orderType: next,
      orderTypes: next ? applyFilterLogic(orderTypes, next.filterType) : orderTypes,
    });
  const section = {
    showList: true,
    titleStyle: sectionLook.title,
    questionRow: sectionLook.header,
    seperatorStyle: sectionLook.separator,
  };

  return (
    <FilterWrapper visible={visible} onCloseFilterContainer={close}>
      <FilterTitle title={props.title} onCloseFilterContainer={close} />
      <View style={styles.chips}>
        {sort && Boolean(sort.chipLabel) && (
          <Chip
            disabled
            title={`${Translate.Sorted_by}: `}
            value={sort.chipLabel}
            closeIcon={false}
          />
        )}
        {!onlySorts && orderType && Boolean(orderType.title) && (
          <Chip
            title={orderType.title}
            onPress={() => chooseType(filterOptionArr.find(({ id }) => id !== orderType.id))}
          />
        )}
      </View>
      <ScrollView style={[styles.sections, { maxHeight: height * 0.6 }]} bounces={false}>
        <Accordion
          {...section}
          title={Translate.Sort_by}
          Children={
            <SortingItem
              optionArr={optionArr}
              sortOptionValue={draft.isSortChosen ? sort?.sortType : props.selectedSort}
              handleSortOption={(option) =>
                setDraft({
                  ...draft,
                  sorts: applySortLogic(sorts, option.sortType),
                  sort: option,
                  isSortChosen: true,
                })
              }
            />
          }
        />
        {!onlySorts && (
          <Accordion
            {...section}
            lastChild
            title={Translate.OrderHistory_order_type}
            Children={
              <View style={styles.rows}>
                <FilterItemRows
                  isRadioButton
                  items={orderTypes}
                  separatorStyle={sectionLook.separator}
                  handleCheckBoxClick={(_parentId, item) => chooseType(item)}
                />
              </View>
            }
          />
        )}
      </ScrollView>
      <FilterFooter
        showButtonTitle={props.showButtonTitle}
        clearButtonTitle={onlySorts ? undefined : clearButtonTitle}
        btnStyle={onlySorts && buttonStyle}
        clearButtonStyle={props.clearButtonStyle}
        btnSubmitDisabled={disableButtons.showResults}
        btnClearDisabled={disableButtons.clearAll}
        handleShowResultsClick={() => {
          close();
          props.onShowResultAction([...sorts], [...orderTypes]);
        }}
        handleClearAllClick={() => props.onClearAll()}
      />
    </FilterWrapper>
  );
}

const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: widthPercent(2),
    paddingVertical: widthPercent(3),
    paddingHorizontal: widthPercent(6),
  },
  sections: { flexGrow: 0 },
  rows: { paddingHorizontal: widthPercent(6) },
});
