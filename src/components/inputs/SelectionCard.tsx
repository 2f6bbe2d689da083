import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon, type IconProps } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, fill, surface, widthPercent } from '#/utils/viewport';

interface SelectionCardProps {
  /** Null hides the title. */
  titleText?: string | null;
  valueText?: string | null;
  placeholder?: string;
  onPress: () => void;
  showSelectIcon?: boolean;
  iconType?: IconProps['type'];
  iconName?: string;
  /** Suffix of the test ids. */
  testId?: string;
  containerStyle?: StyleProp<ViewStyle>;
  touchableContainerStyle?: StyleProp<ViewStyle>;
  innerContainerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

/** Shows the selected option and opens the list of options. */
export function SelectionCard({
  titleText,
  valueText,
  placeholder,
  onPress,
  showSelectIcon = true,
  iconType = Icon.Types.Entypo,
  iconName = 'select-arrows',
  testId = '',
  containerStyle,
  touchableContainerStyle,
  innerContainerStyle,
  textContainerStyle,
  titleStyle,
  valueStyle,
  placeholderStyle,
  iconStyle,
}: SelectionCardProps) {
  const hasValue = valueText !== null && valueText !== undefined;
  return (
    <View style={containerStyle} testID={`vw_selection_card_container_${testId}`}>
      <TouchableWrapper
        onPress={() => onPress()}
        aria-haspopup="listbox"
        style={[styles.selection, touchableContainerStyle]}
        testID={`touchable_selection_card_container${testId}`}
      >
        <View
          style={[styles.selectionRow, innerContainerStyle]}
          testID={`vw_selected_card_inner_container${testId}`}
        >
          <View
            style={[fill, textContainerStyle]}
            testID={`vw_selected_card_text_container${testId}`}
          >
            {titleText !== null && (
              <Text
                numberOfLines={2}
                style={[styles.selectionTitle, titleStyle]}
                testID={`txt_title${testId}`}
              >
                {titleText}
              </Text>
            )}
            {hasValue ? (
              <Text
                numberOfLines={2}
                style={[styles.selectionValue, valueStyle]}
                testID={`txt_value${testId}`}
              >
                {valueText}
              </Text>
            ) : (
              <Text
                style={[styles.selectionValue, styles.placeholder, placeholderStyle]}
                testID={`txt_value_placeholder${testId}`}
              >
                {placeholder}
              </Text>
            )}
          </View>
          {showSelectIcon && (
            <Icon
              type={iconType}
              name={iconName}
              size={15}
              style={iconStyle}
              testID={`icon_select_arrows${testId}`}
            />
          )}
        </View>
      </TouchableWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  selection: {
    minHeight: 48,
    justifyContent: 'center',
    padding: widthPercent(3),
    borderWidth: widthPercent(0.25),
    borderColor: color._C4CBD2,
    ...surface(color._WHITE, 2),
    shadowColor: color._000,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.18,
    shadowRadius: 1,
    elevation: 2,
  },
  selectionRow: { ...centeredRow, width: '100%', gap: widthPercent(2) },
  selectionTitle: typography('SourceSansProRegular', [3, 4], color._6C767F),
  selectionValue: typography('SourceSansProRegular', [4.4, 5.5], color._171717),
  placeholder: { color: color._6C767F },
});
