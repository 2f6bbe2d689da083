import type { ReactNode } from 'react';
import { Platform, StatusBar, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardStatus } from '#/hooks/device/use-keyboard-status';
import { useViewportSize } from '#/utils/viewport';
import { BottomSheet } from './BottomSheet';

interface Room {
  windowHeight: number;
  statusBarHeight: number;
  topInset: number;
  keyboardHeight: number;
}

/** Points of the page that stay in sight above the sheet on Android. */
const spaceAbove = 24;

/** Minimum height of the sheet: fits a search field and one result. */
const minHeight = 300;

export function getSheetStyle(os: string, room: Room): ViewStyle {
  const { windowHeight, statusBarHeight, topInset, keyboardHeight } = room;
  if (os === 'ios') {
    // The pop-up's content ends at the keyboard, so the top of the sheet stays where it is.
    const height = windowHeight - topInset - keyboardHeight;
    return { height, maxHeight: height };
  }
  const full = windowHeight - (statusBarHeight + spaceAbove);
  if (keyboardHeight === 0) return { height: full, maxHeight: full };
  const height = Math.max(windowHeight - keyboardHeight - statusBarHeight, minHeight);
  // Either way the sheet is as high as the smaller of the two: React Native lets `maxHeight` win.
  const isTight = windowHeight - keyboardHeight < full / 2;
  return {
    height: isTight ? full : height,
    maxHeight: isTight ? height : full,
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    width: '100%',
  };
}

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  bottomSheetContainer?: ViewStyle;
  children?: ReactNode;
}

/** A sheet almost as tall as the screen whose fields stay clear of the keyboard. */
export function KeyboardAwareBottomSheet({
  visible,
  setVisible,
  bottomSheetContainer,
  children,
}: Props) {
  const keyboard = useKeyboardStatus();
  const { height } = useViewportSize();
  const { top } = useSafeAreaInsets();

  const room = {
    windowHeight: height,
    statusBarHeight: StatusBar.currentHeight ?? 0,
    topInset: top,
    keyboardHeight: keyboard.height,
  };
  return (
    <BottomSheet
      visible={visible}
      setVisible={setVisible}
      bottomSheetContainer={[getSheetStyle(Platform.OS, room), bottomSheetContainer]}
    >
      {children}
    </BottomSheet>
  );
}
