import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CountDisplayCard } from '#/components/lists/CountDisplayCard';
import { shrink, spacedRow, widthPercent } from '#/utils/viewport';
import { FilterSelector } from './FilterSelector';

interface CountAndFilterProps extends ComponentProps<typeof FilterSelector> {
  /** Number of entries in the list; undefined while it is unknown. */
  count?: number;
  /** Shown after the count. */
  resultText: string;
  style?: StyleProp<ViewStyle>;
  /** Test id of the count. */
  testID: string;
  filterTestID?: string;
}

/**
 * The row above a list of rewards or offers, with their number and the button that opens the filters.
 * Other lists have a `FilterHeader`.
 */
export function CountAndFilter({
  count,
  resultText,
  style,
  testID,
  filterTestID,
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
          containerStyle={shrink}
          testID={testID}
        />
      )}
      <View testID={filterTestID}>
        <FilterSelector {...filter} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...spacedRow, gap: widthPercent(3), paddingVertical: widthPercent(3) },
});
