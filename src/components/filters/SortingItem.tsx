import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, fill, widthPercent } from '#/utils/viewport';
import { RadioMark } from './RadioMark';

/** The fields that a sort sheet reads of an option. Callbacks get the whole option back. */
export interface SortOption {
  id?: string | number;
  sequence?: number;
  title: string;
  desc?: string;
  sortType?: string;
}

interface SortingItemProps<Option extends SortOption> {
  optionArr?: readonly Option[];
  /** The current sort type, or its index. */
  sortOptionValue?: string | number;
  handleSortOption?: (option: Option) => void;
  isNewDesignEnabled?: boolean;
  listContainerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  radioContainerStyle?: StyleProp<ViewStyle>;
  separatorStyle?: StyleProp<ViewStyle>;
}

/**
 * The options of a sort sheet, one of which is selected. Only the radio buttons can be pressed, not
 * the rows.
 */
export function SortingItem<Option extends SortOption>({
  optionArr = [],
  sortOptionValue,
  handleSortOption,
  isNewDesignEnabled = false,
  listContainerStyle,
  textContainerStyle,
  titleStyle,
  descriptionStyle,
  radioContainerStyle,
  separatorStyle,
}: SortingItemProps<Option>) {
  return (
    <View role="radiogroup">
      {optionArr.map((option, index) => {
        const { id, sequence, title, desc, sortType } = option;
        const mark = (
          <RadioMark
            value={
              index === sortOptionValue || (sortType !== undefined && sortType === sortOptionValue)
            }
            label={desc ? `${title}, ${desc}` : title}
            onPress={() => handleSortOption?.(option)}
            testID={`product_summary_radio_button${sequence}`}
            style={[styles.mark, radioContainerStyle]}
          />
        );
        return (
          <View key={`${id} ${sequence}`}>
            <View
              testID={`product_summary_main_container${sequence}`}
              style={[styles.row, listContainerStyle]}
            >
              {isNewDesignEnabled && mark}
              <View
                testID={`product_summary_container${sequence}`}
                style={[fill, !isNewDesignEnabled && styles.firstTexts, textContainerStyle]}
              >
                <Text
                  testID={`product_summary_title${sequence}`}
                  style={[styles.title, titleStyle]}
                >
                  {title}
                </Text>
                {Boolean(desc) && (
                  <Text
                    testID={`product_summary_value${sequence}`}
                    style={[styles.description, descriptionStyle]}
                  >
                    {desc}
                  </Text>
                )}
              </View>
              {!isNewDesignEnabled && mark}
            </View>
            {!isNewDesignEnabled && <View style={[styles.separator, separatorStyle]} />}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...centeredRow, marginStart: widthPercent(3), paddingVertical: widthPercent(1.5) },
  firstTexts: { marginStart: widthPercent(3) },
  title: typography('SourceSansProRegular', 4.5, color._BLACK),
  description: {
    maxWidth: widthPercent(70),
    ...typography('SourceSansProRegular', 3.5, color._6C767F),
  },
  mark: { marginEnd: widthPercent(4.5) },
  separator: { height: 2, backgroundColor: theme.LANGUAGE_SELECTOR_SEPARATOR_COLOR },
});
