import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { ScrollView } from '#/components/layout/ScrollView';
import { FilterWrapper } from '#/components/popups/FilterWrapper';
import { hasHalfPeriod } from '#/hooks/ui/multi-filter';
import { useTranslate } from '#/i18n/use-translate';
import { useViewportSize } from '#/utils/viewport';
import { FilterFooter } from './FilterFooter';
import { FilterTitle } from './FilterTitle';
import { FilterListContent, type FilterListContentProps } from './filter-sections';

export interface MultiFilterBottomSheetProps extends FilterListContentProps {
  visible?: boolean;
  title?: string;
  showButtonTitle?: string;
  clearButtonTitle?: string;
  onShowResult: () => void;
  /** Required unless `isHideClearAllButton` is set. */
  onClearAll?: () => void;
  isSubmitDisabled?: boolean;
  isClearDisabled?: boolean;
  isHideClearAllButton?: boolean;
  onCloseFilterModal: () => void;
  /** Replaces `onCloseFilterModal`; with `false` a press outside the sheet doesn't close it. */
  onBackdropPress?: (() => void) | false;
  wrapperContainerStyle?: StyleProp<ViewStyle>;
  /** Style of the classic button that shows the results. */
  buttonStyle?: StyleProp<ViewStyle>;
  /** Style of the new design's button that shows the results. */
  submitButtonStyle?: StyleProp<ViewStyle>;
  clearBtnStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/**
 * The sheet with all filters and selections. The parent component keeps the sections, updates them
 * in the callbacks, and decides which buttons are enabled.
 */
export function MultiFilterBottomSheet({
  visible = false,
  title,
  showButtonTitle,
  clearButtonTitle,
  onShowResult,
  onClearAll,
  isSubmitDisabled = false,
  isClearDisabled = false,
  isHideClearAllButton = false,
  onCloseFilterModal,
  onBackdropPress,
  wrapperContainerStyle,
  buttonStyle,
  submitButtonStyle,
  clearBtnStyle,
  testID,
  ...content
}: MultiFilterBottomSheetProps) {
  const { height } = useViewportSize();
  const { ValidationTranslation } = useTranslate();
  const close = () => onCloseFilterModal();
  return (
    <FilterWrapper
      visible={visible}
      statusBarTranslucent={false}
      onCloseFilterContainer={close}
      onBackdropPress={onBackdropPress}
      wrapperContainerStyle={[{ maxHeight: height * 0.9 }, wrapperContainerStyle]}
      testID={testID}
    >
      <FilterTitle title={title} onCloseFilterContainer={close} />
      <ScrollView style={styles.content} bounces={false}>
        <FilterListContent {...content} />
      </ScrollView>
      <FilterFooter
        showButtonTitle={showButtonTitle}
        clearButtonTitle={clearButtonTitle}
        handleShowResultsClick={onShowResult}
        handleClearAllClick={onClearAll}
        btnSubmitDisabled={isSubmitDisabled}
        hint={
          hasHalfPeriod(content.filterArray ?? []) ? ValidationTranslation.incomplete : undefined
        }
        btnClearDisabled={isClearDisabled}
        isHideClearAllButton={isHideClearAllButton}
        clearButtonStyle={clearBtnStyle}
        btnStyle={buttonStyle}
        submitButtonStyle={submitButtonStyle}
      />
    </FilterWrapper>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 0, flexShrink: 1 } });
