import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { BottomSheetModal } from '#/components/popups/BottomSheetModal';
import { SheetFoot } from '#/components/popups/SheetFoot';

interface SortingWrapperProps {
  visible?: boolean;
  onCloseSortingContainer?: () => void;
  modalStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The bottom sheet around the options of a sort sheet. The parent component opens and closes it.
 */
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
      <SheetFoot />
    </BottomSheetModal>
  );
}
