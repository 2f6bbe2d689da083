import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { theme } from '#/components/theme/colors';
import { centered } from '#/utils/viewport';
import { PopupWindow, type PopupWindowProps } from './PopupWindow';

interface OverlayBoxProps extends Omit<PopupWindowProps, 'style'> {
  show?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
}

/** Renders its content over a dimmed screen. */
export function OverlayBox({ show = false, overlayStyle, children, ...window }: OverlayBoxProps) {
  return (
    show && (
      <PopupWindow {...window}>
        <Overlay style={overlayStyle}>{children}</Overlay>
      </PopupWindow>
    )
  );
}

/** The padding keeps tall content from covering the status bar while the keyboard is open. */
function Overlay({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.overlay, { paddingTop: top, paddingBottom: bottom }, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { flex: 1, ...centered, backgroundColor: theme.OVERLAY_BG_COLOR },
});
