import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { WavyBorder } from '#/components/display/WavyBorder';
import { SortingItem, type SortOption } from '#/components/filters/SortingItem';
import { SortingTitle } from '#/components/filters/SortingTitle';
import { ScrollView } from '#/components/layout/ScrollView';
import { FilterWrapper } from '#/components/popups/FilterWrapper';

interface SortByBottomSheetProps<Option extends SortOption> {
  visible?: boolean;
  title?: string;
  optionArr: readonly Option[];
  /** Sort type or index of the current option. */
  defaultSelectedOption?: string | number;
  handleSelectOption: (option: Option) => void;
  onCloseSortAction: () => void;
  separatorStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
  listContainerStyle?: StyleProp<ViewStyle>;
}

/** The sort orders of a list. A press applies one at once. */
export function SortByBottomSheet<Option extends SortOption>({
  visible = false,
  title,
  optionArr,
  defaultSelectedOption,
  handleSelectOption,
  onCloseSortAction,
  separatorStyle,
  textContainerStyle,
  titleTextStyle,
  listContainerStyle,
}: SortByBottomSheetProps<Option>) {
  const close = () => onCloseSortAction();
  return (
    <FilterWrapper visible={visible} onCloseFilterContainer={close}>
      <SortingTitle title={title} onCloseSortingContainerWithSetValues={close} />
      <WavyBorder />
      <ScrollView style={{ flexGrow: 0 }} bounces={false}>
        <SortingItem
          optionArr={optionArr}
          sortOptionValue={defaultSelectedOption}
          handleSortOption={handleSelectOption}
          separatorStyle={separatorStyle}
          textContainerStyle={textContainerStyle}
          titleStyle={titleTextStyle}
          listContainerStyle={listContainerStyle}
        />
      </ScrollView>
    </FilterWrapper>
  );
}
