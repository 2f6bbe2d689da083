import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProRegular, SourceSansProSemiBold } from '#/components/theme/fonts';
import { appImages } from '#/resources/icons/app-images';
import { centeredRow, widthPercent } from '#/utils/viewport';

interface SortingSelectorProps {
  title?: string;
  /** Name of the current sort order. */
  selectedSortOption?: string;
  onShowSortingContainer?: () => void;
  selectedSortStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shows how a list is sorted, and opens its sort sheet. */
export function SortingSelector({
  title,
  selectedSortOption,
  onShowSortingContainer,
  selectedSortStyle,
  containerStyle,
}: SortingSelectorProps) {
  return (
    <TouchableWrapper
      onPress={() => onShowSortingContainer?.()}
      style={styles.selector}
      testID="vw_sorting_selector"
    >
      <View style={[centeredRow, containerStyle]}>
        <appImages.sortByIconImage width={widthPercent(4.5)} height={widthPercent(4.5)} />
        <Text style={[styles.selectorText, styles.selectorTitle]}>{title}</Text>
        <Text
          numberOfLines={1}
          ellipsizeMode="tail"
          style={[styles.selectorText, styles.selected, selectedSortStyle]}
        >
          {selectedSortOption}
        </Text>
      </View>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  selector: { minHeight: 44, justifyContent: 'center', marginStart: widthPercent(2) },
  selectorText: {
    marginStart: widthPercent(1),
    fontSize: widthPercent(3.5),
    lineHeight: widthPercent(5),
    color: color._0073DA,
  },
  selectorTitle: { fontFamily: SourceSansProSemiBold },
  selected: { flexShrink: 1, fontFamily: SourceSansProRegular },
});
