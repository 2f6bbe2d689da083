import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { color } from '#/components/theme/colors';

/**
 * Extends the white background of a sheet behind the phone's navigation bar, where nothing can be
 * pressed.
 */
export function SheetFoot() {
  const { bottom } = useSafeAreaInsets();
  return bottom > 0 && <View style={[styles.foot, { height: bottom }]} />;
}

const styles = StyleSheet.create({ foot: { backgroundColor: color._WHITE } });
