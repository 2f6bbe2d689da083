import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { Tag } from '#/components/new-design/Tag';
import { COLOR } from '#/components/theme/colors';
import { NotoSansBold, typography } from '#/components/theme/fonts';
import { SIZE } from '#/components/theme/ui-constants';
import { type FilterListItem, STATUS } from '#/constants';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';
import { PassiveRadioMark } from './RadioMark';

export interface FilterSortOption extends FilterListItem {
  /** Text of the points tag. */
  points?: string;
  /** Status of the option's target, which decides the colour of the tag. */
  status?: string;
  /** Icon in the tag. */
  icon?: string;
  seeMore?: string;
  onPress?: (id: FilterListItem['id']) => void;
  /** The texts are cut after two lines. */
  useNativeText?: boolean;
}

interface FilterSortingItemProps<Option extends FilterSortOption> {
  optionArr?: readonly Option[];
  /** Index or sort type of the selected option; any other value selects none. */
  sortedOptionValue?: number | string | false | null;
  handleSortOptionChange: (option: Option) => void;
  listContainerStyle?: StyleProp<ViewStyle>;
  radioButtonWidthStyle?: number;
  /** See `RadioButtonProps`. */
  additionalUnchekBtnHeight?: boolean;
  seeMoreTitleStyle?: StyleProp<TextStyle>;
}

/**
 * The options of a sheet in the new design, one of which is selected; each is a row with a border.
 */
export function FilterSortingItem<Option extends FilterSortOption>({
  optionArr = [],
  sortedOptionValue,
  handleSortOptionChange,
  listContainerStyle,
  radioButtonWidthStyle,
  additionalUnchekBtnHeight,
  seeMoreTitleStyle,
}: FilterSortingItemProps<Option>) {
  return (
    <View role="radiogroup" style={styles.list}>
      {optionArr.map((option, index) => {
        const { id, sequence, sortType, title, desc, points, status, icon, seeMore } = option;
        const isSelected =
          index === sortedOptionValue || (sortType !== undefined && sortType === sortedOptionValue);
        const textId = `filter_sort_desc${sequence}`;
        const numberOfLines = option.useNativeText ? 2 : undefined;
        return (
          <View
            key={`${id} ${sequence}`}
            style={[styles.row, isSelected && styles.selected, listContainerStyle]}
          >
            <TouchableWrapper
              role="radio"
              aria-checked={isSelected}
              aria-label={[title, points, desc].filter(Boolean).join(', ')}
              onPress={() => handleSortOptionChange(option)}
              activeOpacity={0.8}
              style={[styles.option, Boolean(seeMore) && styles.optionWithLink]}
              testID={`filter_sort_container${sequence}`}
            >
              <PassiveRadioMark
                value={isSelected}
                radioButtonWidth={radioButtonWidthStyle}
                additionalUnchekBtnHeight={additionalUnchekBtnHeight}
                testID={`product_summary_radio_button${sequence}`}
              />
              <View testID={`filter_sort_text_container${sequence}`} style={styles.texts}>
                {Boolean(points) && (
                  <Tag
                    text={points}
                    size={SIZE.XTRASMALL}
                    showLeading={Boolean(icon)}
                    leadingIcon={icon}
                    containerStyle={[styles.tag, status === STATUS.INPROGRESS && styles.runningTag]}
                    textStyle={styles.tagText}
                  />
                )}
                <Text
                  testID={textId}
                  numberOfLines={numberOfLines}
                  style={[styles.title, isSelected && styles.selectedTitle]}
                >
                  {title}
                </Text>
                {Boolean(desc) && (
                  <Text testID={textId} numberOfLines={numberOfLines} style={styles.description}>
                    {desc}
                  </Text>
                )}
              </View>
            </TouchableWrapper>
            {Boolean(seeMore) && (
              <TouchableWrapper
                onPress={() => option.onPress?.(id)}
                style={styles.seeMore}
                testID={`switch_button_${id}`}
              >
                <Text testID={textId} style={[styles.seeMoreText, seeMoreTitleStyle]}>
                  {seeMore}
                </Text>
              </TouchableWrapper>
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: widthPercent(2) },
  row: surface(COLOR.WHITE, 2, COLOR.LIGHT_GRAY),
  selected: { borderColor: COLOR.PRIMARY_BLUE },
  option: {
    ...centeredRow,
    gap: widthPercent(2),
    paddingVertical: widthPercent(2),
    paddingHorizontal: widthPercent(3),
  },
  // The link covers the end of the row, so that a press beside it selects the option.
  optionWithLink: { paddingBottom: 44 },
  texts: { flex: 1, gap: widthPercent(1) },
  tag: { backgroundColor: COLOR.PIGMENT_GREEN },
  runningTag: { backgroundColor: COLOR.BLUE_VIOLET },
  tagText: { fontFamily: NotoSansBold, color: COLOR.WHITE },
  title: typography('NotoSansSemiBold', 'bodySmall', COLOR.BLACK),
  selectedTitle: { color: COLOR.PRIMARY_BLUE },
  description: typography('NotoSansRegular', [3.2, 4.8], COLOR.RAVEN),
  // Aligned with the texts: the indent is as wide as the radio button and the gaps.
  seeMore: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: -44,
    marginStart: widthPercent(13),
  },
  seeMoreText: typography('NotoSansSemiBold', 3.2, COLOR.PRIMARY_BLUE),
});
