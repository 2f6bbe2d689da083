import { FlatList, StyleSheet, Text, View } from 'react-native';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow, circle } from '#/utils/viewport';

export interface LegendItem {
  /** Must be unique in the list. */
  label: string;
  color?: string;
  showStatus?: boolean;
}

export function Legend({ data, isHorizontal }: { data: LegendItem[]; isHorizontal?: boolean }) {
  return (
    <FlatList
      data={data}
      horizontal={isHorizontal}
      keyExtractor={(item) => item.label}
      renderItem={({ item }) => (
        <View style={[styles.item, isHorizontal === false && styles.leading]}>
          {item.showStatus && <View style={[styles.dot, { backgroundColor: item.color }]} />}
          <Text style={trevaloTheme.typography.bodyRegular}>{item.label}</Text>
        </View>
      )}
    />
  );
}

const { spacing } = trevaloTheme;

const styles = StyleSheet.create({
  item: {
    ...centeredRow,
    justifyContent: 'center',
    gap: spacing.spacing4,
    marginHorizontal: spacing.spacing8,
  },
  leading: { justifyContent: 'flex-start' },
  dot: circle(8),
});
