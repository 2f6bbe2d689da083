import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PopupWindow, type PopupWindowProps } from './PopupWindow';
import { theme } from './theme/colors';

interface OverlayBoxProps extends Omit<PopupWindowProps, 'style'> {
  show?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
}

/** Its content over a dimmed screen. */
export function OverlayBox({ show = false, overlayStyle, children, ...window }: OverlayBoxProps) {
  return (
    show && (
      <PopupWindow {...window}>
        <View style={[styles.overlay, overlayStyle]}>{children}</View>
      </PopupWindow>
    )
  );
}

const styles = StyleSheet.create({
  overlay: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.OVERLAY_BG_COLOR,
  },
});
