import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { widthPercent } from '#/utils/viewport';
import { Spinner } from './Spinner';

/** Stands in place of a page whose content is on its way. */
export function PageLoader({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.page, style]}>
      <Spinner />
    </View>
  );
}

/** Stands where the first rows of a list will be. */
export const ListLoader = () => <Spinner style={styles.list} />;

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  list: { paddingVertical: widthPercent(20) },
});
