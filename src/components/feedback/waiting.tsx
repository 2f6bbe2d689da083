import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { widthPercent } from '#/utils/viewport';
import { Spinner } from './Spinner';

/** Shown while a page loads. */
export function PageLoader({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.page, style]}>
      <Spinner />
    </View>
  );
}

/** Shown while the first page of a list loads. */
export const ListLoader = () => <Spinner style={styles.list} />;

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  list: { paddingVertical: widthPercent(20) },
});
