import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { surface, widthPercent } from '#/utils/viewport';

interface HighlightPanelProps {
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** Suffix of the test id. */
  testID?: string;
}

/** Highlights content that the user should not overlook. */
export function HighlightPanel({ children, containerStyle, testID = '' }: HighlightPanelProps) {
  return (
    <View testID={`highlight_banner_container_${testID}`} style={[styles.panel, containerStyle]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    padding: widthPercent(3),
    borderWidth: widthPercent(0.25),
    borderColor: color._FFB72D,
    ...surface(color._FFF2D9, 2),
  },
});
