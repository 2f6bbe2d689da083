import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { color, theme } from '#/components/theme/colors';
import { surface, widthPercent } from '#/utils/viewport';
import { BottomSheetModal } from './BottomSheetModal';

export interface FilterWrapperProps {
  visible?: boolean;
  testID?: string;
  wrapperTestID?: string;
  /**
   * Called by Android's back button, and by a press outside the sheet unless `onBackdropPress` is
   * set.
   */
  onCloseFilterContainer?: () => void;
  /** With `false`, a press outside the sheet doesn't close it, so that no selection is lost. */
  onBackdropPress?: (() => void) | false;
  /** Called when the user has pulled the sheet down. */
  onSwipeComplete?: () => void;
  modalStyle?: StyleProp<ViewStyle>;
  wrapperContainerStyle?: StyleProp<ViewStyle>;
  statusBarTranslucent?: boolean;
  /** Shows a handle at the top of the sheet. */
  showHandle?: boolean;
  children?: ReactNode;
}

/** The frame of filters, selectors and other sheets at the bottom edge. */
export function FilterWrapper({
  visible = false,
  testID,
  wrapperTestID = 'vw_store_selector_modal_wrapper',
  onCloseFilterContainer,
  onBackdropPress = onCloseFilterContainer,
  onSwipeComplete,
  modalStyle,
  wrapperContainerStyle,
  statusBarTranslucent,
  showHandle = false,
  children,
}: FilterWrapperProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <BottomSheetModal
      isVisible={visible}
      testID={testID}
      onBackButtonPress={onCloseFilterContainer}
      onBackdropPress={onBackdropPress || undefined}
      onSwipeComplete={onSwipeComplete}
      statusBarTranslucent={statusBarTranslucent}
      modalStyle={modalStyle}
    >
      <View
        testID={wrapperTestID}
        style={[styles.sheet, { paddingBottom: bottom + widthPercent(6) }, wrapperContainerStyle]}
      >
        {showHandle && <View style={styles.handle} />}
        {children}
      </View>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: widthPercent(6),
    borderTopRightRadius: widthPercent(6),
    backgroundColor: theme.SECONDARY_COLOR,
  },
  handle: {
    alignSelf: 'center',
    width: widthPercent(12.5),
    height: widthPercent(1.5),
    marginBottom: widthPercent(2.5),
    ...surface(color._E6E8EA, 1),
  },
});
