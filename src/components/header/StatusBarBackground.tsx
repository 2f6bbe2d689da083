import { type ColorValue, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Extends the colour of a header to the top edge of the screen, behind the status bar. */
export function StatusBarBackground({ color }: { color?: ColorValue }) {
  const { top } = useSafeAreaInsets();
  return top > 0 && <View style={[styles.background, { height: top, backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  background: { position: 'absolute', bottom: '100%', start: 0, end: 0 },
});
