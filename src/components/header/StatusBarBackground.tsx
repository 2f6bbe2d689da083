import { type ColorValue, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Carries the colour of a header on up to the edge of the screen, behind the phone's clock. */
export function StatusBarBackground({ color }: { color?: ColorValue }) {
  const { top } = useSafeAreaInsets();
  return top > 0 && <View style={[styles.ground, { height: top, backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', bottom: '100%', start: 0, end: 0 },
});
