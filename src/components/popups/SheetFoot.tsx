import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { color } from '#/components/theme/colors';

/** Carries a white sheet on behind the phone's own buttons, where nothing of it can be pressed. */
export function SheetFoot() {
  const { bottom } = useSafeAreaInsets();
  return bottom > 0 && <View style={[styles.foot, { height: bottom }]} />;
}

const styles = StyleSheet.create({ foot: { backgroundColor: color._WHITE } });
