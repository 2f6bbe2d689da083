import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BottomSheetModal } from '#/components/popups/BottomSheetModal';
import { SheetFoot } from '#/components/popups/SheetFoot';
import { theme } from '#/components/theme/colors';
import { heightPercent, widthPercent } from '#/utils/viewport';

interface FloatingBagProps {
  visible: boolean;
  /** Called when the panel is to close, also when the app goes to the background. */
  onClose: () => void;
  onModalHide?: () => void;
  modalStyle?: StyleProp<ViewStyle>;
  wrapperContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A panel over the lower part of the screen, for any content, not only the bag of rewards. */
export function FloatingBag({
  visible,
  onClose,
  onModalHide,
  modalStyle,
  wrapperContainerStyle,
  children,
}: FloatingBagProps) {
  return (
    <BottomSheetModal
      isVisible={visible}
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
      onModalHide={onModalHide}
      modalStyle={modalStyle}
      testID="filter_container_modal"
    >
      <View testID="vw_filter_container_modal" style={[styles.panel, wrapperContainerStyle]}>
        {children}
      </View>
      <SheetFoot />
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    maxHeight: heightPercent(88),
    overflow: 'hidden',
    padding: widthPercent(6),
    borderTopLeftRadius: widthPercent(6),
    borderTopRightRadius: widthPercent(6),
    backgroundColor: theme.SECONDARY_COLOR,
  },
});
