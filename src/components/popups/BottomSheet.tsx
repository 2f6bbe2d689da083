import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  StatusBar,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { color, theme } from '#/components/theme/colors';
import { useViewportSize, widthPercent } from '#/utils/viewport';
import { PopupWindow } from './PopupWindow';
import { useNativeDriver } from './SlideUp';
import { useCloseInBackground } from './use-close-in-background';

export interface BottomSheetProps {
  visible?: boolean;
  /** Called with false when the sheet should close. */
  setVisible?: (visible: boolean) => void;
  /** Called after the sheet has slid out. */
  onDismiss?: () => void;
  statusBarTranslucent?: boolean;
  /** Style of the sliding panel; its height belongs here. */
  bottomSheetContainer?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The panel of a `KeyboardAwareBottomSheet`; other sheets stand on `BottomSheetModal`. */
export function BottomSheet({
  visible = false,
  setVisible,
  onDismiss,
  statusBarTranslucent,
  bottomSheetContainer,
  children,
}: BottomSheetProps) {
  const { height } = useViewportSize();
  const { bottom } = useSafeAreaInsets();
  const [offset] = useState(() => new Animated.Value(height));

  const slide = (toValue: number, duration: number, onEnd?: () => void) =>
    Animated.timing(offset, { toValue, duration, useNativeDriver }).start(({ finished }) => {
      // If the sheet is opened again while it closes, the animation is cancelled and the sheet
      // hasn't gone.
      if (finished) onEnd?.();
    });
  const slideIn = useEffectEvent(() => slide(0, 300));
  useEffect(() => slideIn(), []);
  useEffect(() => {
    if (visible) slideIn();
  }, [visible]);

  const dismiss = () => {
    if (onDismiss) slide(height, 500, onDismiss);
    setVisible?.(false);
  };
  useCloseInBackground(visible, dismiss);

  if (!visible) return null;
  return (
    <PopupWindow
      testID="bottom_sheet_modal"
      onRequestClose={dismiss}
      statusBarTranslucent={statusBarTranslucent}
    >
      <StatusBar barStyle="light-content" />
      <View style={styles.overlay}>
        <Animated.View
          style={[
            styles.container,
            { paddingBottom: bottom + widthPercent(4), transform: [{ translateY: offset }] },
            bottomSheetContainer,
          ]}
        >
          {children}
        </Animated.View>
      </View>
    </PopupWindow>
  );
}

const styles = StyleSheet.create({
  overlay: { flex: 1, justifyContent: 'flex-end', backgroundColor: theme.OVERLAY_BG_COLOR },
  container: {
    width: '100%',
    maxHeight: '100%',
    overflow: 'hidden',
    paddingTop: widthPercent(4),
    borderTopLeftRadius: widthPercent(6),
    borderTopRightRadius: widthPercent(6),
    backgroundColor: color._WHITE,
  },
});
