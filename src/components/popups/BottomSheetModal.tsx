import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import {
  PanResponder,
  Pressable,
  StatusBar,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { theme } from '#/components/theme/colors';
import { sessionReplay } from '#/platform/session-replay';
import { PopupWindow } from './PopupWindow';
import { SlideUp } from './SlideUp';
import { useCloseInBackground } from './use-close-in-background';

export interface BottomSheetModalProps {
  isVisible?: boolean;
  children?: ReactNode;
  /**
   * Called by the back key, and when the app goes to the background. Without it the key does what a
   * press beside the sheet does.
   */
  onBackButtonPress?: () => void;
  onBackdropPress?: () => void;
  /** Called after the sheet has gone. */
  onModalHide?: () => void;
  /** Called when the sheet was pulled down. */
  onSwipeComplete?: () => void;
  /** Style of the area that the sheet stands in; a background colour in it is the backdrop's. */
  modalStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  statusBarTranslucent?: boolean;
  testID?: string;
  accessibilityLabel?: string;
}

/** A sheet at the bottom edge. Its owner opens and closes it. */
export function BottomSheetModal({
  isVisible = false,
  onModalHide,
  ...rest
}: BottomSheetModalProps) {
  useCloseInBackground(isVisible, rest.onBackButtonPress);

  const wasVisible = useRef(false);
  const hidden = useEffectEvent(() => onModalHide?.());
  useEffect(() => {
    if (isVisible) sessionReplay.event('bottom_sheet_opened');
    else if (wasVisible.current) hidden();
    wasVisible.current = isVisible;
  }, [isVisible]);

  return isVisible && <Sheet {...rest} />;
}

/** A mouse that pulls a sheet must not mark its texts: the browser would end the pull. */
const noSelection: TextStyle = { userSelect: 'none' };

/** Points that a sheet must be pulled down to close: a shorter pull may be a slip of the finger. */
const longEnough = 60;

function Sheet({
  children,
  onBackButtonPress,
  onBackdropPress,
  onSwipeComplete,
  modalStyle,
  style,
  statusBarTranslucent,
  testID = 'ev_bottom_sheet_modal',
  accessibilityLabel,
}: BottomSheetModalProps) {
  const closeLabel = useAccessibilityLabel('close');
  const { backgroundColor = theme.OVERLAY_BG_COLOR, ...place } =
    StyleSheet.flatten([modalStyle, style]) ?? {};

  const pull =
    onSwipeComplete &&
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 10 && dy > Math.abs(dx),
      onPanResponderRelease: (_, { dy }) => {
        if (dy > longEnough) onSwipeComplete();
      },
    });

  return (
    <PopupWindow
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      onRequestClose={onBackButtonPress ?? onBackdropPress}
      statusBarTranslucent={statusBarTranslucent}
    >
      <StatusBar barStyle="light-content" />
      <Pressable
        style={[StyleSheet.absoluteFill, { backgroundColor }]}
        role="button"
        aria-label={closeLabel}
        tabIndex={-1}
        disabled={!onBackdropPress}
        onPress={() => onBackdropPress?.()}
        testID={`${testID}_backdrop`}
      />
      <View style={[styles.place, pull && noSelection, place]} {...pull?.panHandlers}>
        <SlideUp>{children}</SlideUp>
      </View>
    </PopupWindow>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
});
