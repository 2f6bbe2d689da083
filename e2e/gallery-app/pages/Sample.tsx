import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';

/** One state of a component, under its name. */
export function Sample({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { gap: 8, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: color._E6E8EA },
  name: { fontSize: 12, color: color._565E66 },
});
