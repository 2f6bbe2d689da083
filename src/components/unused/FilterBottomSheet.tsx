import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { FilterFooter } from '#/components/filters/FilterFooter';
import { FilterItemRows } from '#/components/filters/FilterItemRow';
import { FilterTitle } from '#/components/filters/FilterTitle';
import { ScrollView } from '#/components/layout/ScrollView';
import { FilterWrapper } from '#/components/popups/FilterWrapper';
import type { FilterListItem } from '#/constants';
import { clearFilterArray } from '#/utils/orders/filter-sections';
import { widthPercent } from '#/utils/viewport';

interface FilterBottomSheetProps<Option extends FilterListItem> {
  visible?: boolean;
  title?: string;
  filterOptionArr: readonly Option[];
  /**
   * Returns a new list in which the option of this type was pressed. Must not change the given
   * list.
   */
  applyFilterLogic: (list: readonly Option[], filterType: Option['filterType']) => Option[];
  onShowResultAction: (list: Option[]) => void;
  onCloseFilerAction: () => void;
  showButtonTitle?: string;
  clearButtonTitle?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  clearButtonStyle?: StyleProp<TextStyle>;
}

/** Filters a list by one option, which is applied when the user shows the results. */
export function FilterBottomSheet<Option extends FilterListItem>({
  visible = false,
  title,
  filterOptionArr,
  applyFilterLogic,
  onShowResultAction,
  onCloseFilerAction,
  showButtonTitle,
  clearButtonTitle,
  buttonStyle,
  clearButtonStyle,
}: FilterBottomSheetProps<Option>) {
  const [draft, setDraft] = useState({ visible, list: [...filterOptionArr] });
  const { list } = draft;
  // Resets to the applied filters each time the sheet opens.
  if (draft.visible !== visible) setDraft({ visible, list: [...filterOptionArr] });

  const hasChoice = list.some(({ isSelected }) => isSelected === true);
  const close = () => onCloseFilerAction();
  return (
    <FilterWrapper visible={visible} onCloseFilterContainer={close}>
      <FilterTitle title={title} onCloseFilterContainer={close} />
      <ScrollView style={styles.list} contentContainerStyle={styles.rows} bounces={false}>
        <FilterItemRows
          isRadioButton
          items={list}
          handleCheckBoxClick={(_parentId, { filterType }) =>
            setDraft({ visible, list: applyFilterLogic(list, filterType) })
          }
        />
      </ScrollView>
      <FilterFooter
        showButtonTitle={showButtonTitle}
        clearButtonTitle={clearButtonTitle}
        btnStyle={buttonStyle}
        clearButtonStyle={clearButtonStyle}
        btnSubmitDisabled={!hasChoice}
        btnClearDisabled={!hasChoice}
        handleShowResultsClick={() => {
          close();
          onShowResultAction([...list]);
        }}
        handleClearAllClick={() => {
          const cleared = clearFilterArray(list);
          setDraft({ visible, list: cleared });
          onShowResultAction([...cleared]);
          close();
        }}
      />
    </FilterWrapper>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  rows: { paddingHorizontal: widthPercent(6) },
});
