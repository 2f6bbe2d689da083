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
  /** Gives the list as it is after a press on the option of that type, without touching the old one. */
  applyFilterLogic: (list: readonly Option[], filterType: Option['filterType']) => Option[];
  onShowResultAction: (list: Option[]) => void;
  onCloseFilerAction: () => void;
  showButtonTitle?: string;
  clearButtonTitle?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  clearButtonStyle?: StyleProp<TextStyle>;
}

/** Filters a list by one choice, which counts when the results are shown. */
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
  const [held, setHeld] = useState({ visible, list: [...filterOptionArr] });
  const { list } = held;
  // Each opening starts from what is applied.
  if (held.visible !== visible) setHeld({ visible, list: [...filterOptionArr] });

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
            setHeld({ visible, list: applyFilterLogic(list, filterType) })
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
          setHeld({ visible, list: cleared });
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
