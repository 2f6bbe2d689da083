import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { useAppSelector } from '#/state/hooks';
import { selectStoreType } from '#/state/selectors';
import { onlyOrders } from '#/utils/stores';
import { centeredRow, widthPercent } from '#/utils/viewport';
import { CreditBlockWrapper } from './CreditBlockWrapper';
import { PointsButton } from './PointsButton';
import { StorePicker, type StorePickerProps } from './StorePicker';

export interface StoreBlockOptions extends Pick<StorePickerProps, 'viewNotificationsStore'> {
  showStoreSelector?: boolean;
  showPoints?: boolean;
  storeProps?: StorePickerProps;
  /** True on the first screen of a tab. */
  isHome?: boolean;
}

interface StoreBlockProps extends StoreBlockOptions {
  isAuthenticated: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The band below the title with the current store and its points. */
export function NewStorePickerAndPointsButton({
  isAuthenticated,
  showStoreSelector = false,
  showPoints = false,
  storeProps,
  isHome = false,
  viewNotificationsStore = false,
  style,
}: StoreBlockProps) {
  const storeType = useAppSelector(selectStoreType);
  if (!isAuthenticated) return null;
  // Stores that can only order don't collect points.
  const hasPoints = showPoints && !onlyOrders(storeType);
  return (
    <View
      style={[centeredRow, (showStoreSelector || hasPoints) && styles.band, style]}
      testID="vw_store_picker_points_button"
    >
      {showStoreSelector && (
        <StorePicker
          isHome={isHome}
          viewNotificationsStore={viewNotificationsStore}
          showPointsCard={hasPoints}
          {...storeProps}
        />
      )}
      {hasPoints && <PointsButton isHome={isHome} pointsContainerStyle={styles.points} />}
      {!showStoreSelector && <CreditBlockWrapper />}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    gap: widthPercent(3),
    paddingHorizontal: widthPercent(4),
    borderTopWidth: 1,
    borderTopColor: COLOR.LIGHT_GRAY_BLUE,
  },
  points: { marginStart: 'auto' },
});
