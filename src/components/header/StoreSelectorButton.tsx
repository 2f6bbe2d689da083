import { type DimensionValue, StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { centeredRow, fill, thinBorder, widthPercent } from '#/utils/viewport';

export interface StoreButtonLook {
  isDisabled?: boolean;
  withBorder?: boolean;
  /** True if the points are shown beside the button. */
  showPointsCard?: boolean;
  isHome?: boolean;
  /** True if the button is on a blue background. */
  isOnBlue?: boolean;
}

interface StoreSelectorButtonProps extends StoreButtonLook {
  onPress?: () => void;
  storeName?: string;
  /** Number of the user's stores. */
  storeLength?: number;
}

function getNameWidth(hasArrow: boolean, showPointsCard: boolean): DimensionValue {
  if (!hasArrow) return '100%';
  return showPointsCard ? '91%' : '95%';
}

/** Shows the name of the current store, and opens the sheet to switch to another one. */
export function StoreSelectorButton({
  isDisabled = false,
  onPress,
  storeName,
  storeLength = 0,
  withBorder = false,
  showPointsCard = false,
  isHome = false,
  isOnBlue = false,
}: StoreSelectorButtonProps) {
  const { Translate } = useTranslate();
  const { isDesignVersion3_1 } = useGBFeatureFlagHook();
  const isHighlighted = isOnBlue || (isHome && isDesignVersion3_1);
  const plainColor = storeLength === 1 ? COLOR.PRIMARY_TEXT : COLOR.PRIMARY_BLUE;
  const nameColor = isHighlighted ? COLOR.WHITE : plainColor;
  const hasArrow = storeLength > 1;
  return (
    <View
      style={[
        styles.row,
        isHighlighted && styles.highlighted,
        withBorder && styles.border,
        isDisabled && styles.rounded,
      ]}
    >
      <TouchableWrapper
        onPress={() => onPress?.()}
        disabled={isDisabled}
        // Some stores have no name, or it isn't loaded yet.
        aria-label={storeName ? undefined : Translate.StoreSelector_select_store}
        style={[styles.area, withBorder && fill]}
        testID="store_selector_touchable_wrapper"
      >
        <Text
          numberOfLines={1}
          style={[
            styles.name,
            { color: nameColor, maxWidth: getNameWidth(hasArrow, showPointsCard) },
          ]}
          testID="vw_store_selector_store_name"
        >
          {storeName}
        </Text>
        {hasArrow && (
          <Icon
            type={Icon.Types.MaterialCommunityIcons}
            name="menu-down"
            size={24}
            // White can't be seen on the white band that other designs have on Home.
            color={nameColor}
            testID="menu-down"
          />
        )}
      </TouchableWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', backgroundColor: COLOR.WHITE },
  highlighted: { backgroundColor: COLOR.PRIMARY_BLUE },
  border: {
    ...thinBorder(COLOR.MIST_GRAY),
    borderRadius: widthPercent(2),
    paddingHorizontal: widthPercent(2),
  },
  rounded: { borderRadius: widthPercent(2) },
  area: { flexShrink: 1, minHeight: 44, ...centeredRow, gap: 4 },
  name: { flexShrink: 1, ...typography('NotoSansBold', 'bodySmall') },
});
