import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CountDisplayCard } from '#/components/lists/CountDisplayCard';
import { widthPercent } from '#/utils/viewport';
import { FilterSelector } from './FilterSelector';

interface CountAndFilterProps extends ComponentProps<typeof FilterSelector> {
  /** How many entries the list has; undefined until that is known. */
  count?: number;
  /** Stands after the count. */
  resultText: string;
  style?: StyleProp<ViewStyle>;
  /** Test id of the count. */
  testID: string;
}

/** Stands above a list of the new design: how many entries it has, and the way to its filters. */
export function CountAndFilter({
  count,
  resultText,
  style,
  testID,
  ...filter
}: CountAndFilterProps) {
  return (
    <View style={[styles.row, style]}>
      {count === undefined ? (
        <View />
      ) : (
        <CountDisplayCard
          count={count}
          resultText={resultText}
          containerStyle={styles.count}
          testID={testID}
        />
      )}
      <FilterSelector {...filter} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: widthPercent(3),
    paddingVertical: widthPercent(3),
  },
  count: { flexShrink: 1 },
});
