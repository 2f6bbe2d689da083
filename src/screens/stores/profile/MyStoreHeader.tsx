import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PointsButton } from '#/components/header/PointsButton';
import { StorePicker } from '#/components/header/StorePicker';
import { color } from '#/components/theme/colors';
import { useAppSelector } from '#/state/hooks';
import { selectStoreType } from '#/state/selectors';
import { onlyOrders } from '#/utils/stores';
import { spacedRow, widthPercent } from '#/utils/viewport';

/** The store selection, and the points of the selected store. */
export function MyStoreHeader({
  pointsContainerStyle,
}: {
  pointsContainerStyle?: StyleProp<ViewStyle>;
}) {
  const storeType = useAppSelector(selectStoreType);
  const hasPoints = !onlyOrders(storeType);
  return (
    <View style={styles.row} testID="my_store_header">
      <StorePicker withBorder showPointsCard={hasPoints} />
      {hasPoints && (
        <PointsButton withBorder disabled pointsContainerStyle={pointsContainerStyle} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...spacedRow,
    gap: widthPercent(3),
    paddingVertical: widthPercent(2.5),
    paddingHorizontal: widthPercent(4),
    backgroundColor: color._WHITE,
  },
});
