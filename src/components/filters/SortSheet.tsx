import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { BottomSheetModal } from '#/components/kit/BottomSheetModal';
import { Text } from '#/components/kit/Text';
import { TouchableWrapper } from '#/components/kit/Touchable';
import { color } from '#/components/kit/theme/colors';
import { SourceSansProRegular, SourceSansProSemiBold } from '#/components/kit/theme/fonts';
import { useSpokenWord } from '#/components/kit/use-spoken-word';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/frame';

interface SortingSelectorProps {
  title?: string;
  /** Name of the order in force. */
  selectedSortOption?: string;
  onShowSortingContainer?: () => void;
  selectedSortStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Tells how a list is sorted, and opens its sort sheet. */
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
      <View style={[styles.selectorRow, containerStyle]}>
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

interface SortingWrapperProps {
  visible?: boolean;
  onCloseSortingContainer?: () => void;
  modalStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The bottom sheet around the content of a sort sheet. Its owner opens and closes it. */
export function SortingWrapper({
  visible,
  onCloseSortingContainer,
  modalStyle,
  children,
}: SortingWrapperProps) {
  return (
    <BottomSheetModal
      isVisible={visible}
      onBackButtonPress={onCloseSortingContainer}
      onBackdropPress={onCloseSortingContainer}
      modalStyle={modalStyle}
      testID="sorting_container_modal"
    >
      {children}
    </BottomSheetModal>
  );
}

interface SortingTitleProps {
  title?: string;
  closeIcon?: ReactNode;
  onCloseSortingContainerWithSetValues?: () => void;
  headerContainerStyle?: StyleProp<ViewStyle>;
  headerTitleStyle?: StyleProp<TextStyle>;
  closeIconeStyle?: StyleProp<ViewStyle>;
}

export function SortingTitle({
  title,
  closeIcon,
  onCloseSortingContainerWithSetValues,
  headerContainerStyle,
  headerTitleStyle,
  closeIconeStyle,
}: SortingTitleProps) {
  const closeLabel = useSpokenWord('close');
  return (
    <View style={[styles.titleRow, headerContainerStyle]}>
      <Text role="heading" style={[styles.title, headerTitleStyle]}>
        {title}
      </Text>
      <TouchableWrapper
        aria-label={closeLabel}
        onPress={() => onCloseSortingContainerWithSetValues?.()}
        reach={10}
        style={[styles.close, closeIconeStyle]}
        testID="btn_close_sorting"
      >
        {closeIcon}
      </TouchableWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  selector: { minHeight: 44, justifyContent: 'center', marginStart: widthPercent(2) },
  selectorRow: { flexDirection: 'row', alignItems: 'center' },
  selectorText: {
    marginStart: widthPercent(1),
    fontSize: widthPercent(3.5),
    lineHeight: widthPercent(5),
    color: color._0073DA,
  },
  selectorTitle: { fontFamily: SourceSansProSemiBold },
  selected: { flexShrink: 1, fontFamily: SourceSansProRegular },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: widthPercent(6),
    marginHorizontal: widthPercent(3),
  },
  title: {
    flex: 1,
    marginStart: widthPercent(3),
    fontFamily: SourceSansProSemiBold,
    fontSize: widthPercent(4.5),
    color: color._BLACK,
  },
  close: { alignItems: 'flex-end', minWidth: 24, minHeight: 24, marginEnd: widthPercent(2) },
});
