import type { ReactNode } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { Icon } from '#/components/new-design/Icon';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ICON } from '#/components/theme/ui-constants';
import { centered, centeredRow, surface, widthPercent } from '#/utils/viewport';

interface FilterSelectorProps {
  title?: string;
  /** How many filters are applied. */
  badgeCount?: number;
  /** Replaces the default icon. */
  filterIcon?: ReactNode;
  showIcon?: boolean;
  disabled?: boolean;
  /**
   * True if this view is the selected one of several; undefined for a button that opens a sheet.
   */
  selected?: boolean;
  onShowFilterContainer?: (event: GestureResponderEvent) => void;
}

/** Opens a filter sheet. */
export function FilterSelector({
  title,
  badgeCount = 0,
  filterIcon,
  showIcon = true,
  disabled = false,
  selected,
  onShowFilterContainer,
}: FilterSelectorProps) {
  const content = disabled ? color._A2A9AF : color._0073DA;
  return (
    <TouchableWrapper
      testID="filter_icon"
      disabled={disabled}
      aria-pressed={selected}
      onPress={(event) => onShowFilterContainer?.(event)}
      hitSlop={6}
      style={[styles.button, selected && styles.selected, disabled && styles.disabled]}
    >
      <Text
        style={[styles.title, selected && styles.selectedTitle, disabled && { color: content }]}
      >
        {title}
      </Text>
      {badgeCount > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{badgeCount}</Text>
        </View>
      )}
      {showIcon &&
        (filterIcon ?? (
          <Icon
            name={ICON.NAME.FILTER_LIST}
            size={ICON.SIZE.SMALL}
            color={content}
            testID={`${ICON.NAME.FILTER_LIST}_filter_list_icon`}
          />
        ))}
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  button: {
    ...centeredRow,
    justifyContent: 'center',
    gap: widthPercent(1),
    minHeight: 36,
    paddingVertical: widthPercent(1),
    paddingHorizontal: widthPercent(3),
    borderWidth: widthPercent(0.25),
    borderColor: color._D9DCDE,
    ...surface(color._WHITE, 2),
  },
  selected: { borderColor: color._0073DA, backgroundColor: color._C3DFF8 },
  disabled: { borderColor: color._D9DCDE, backgroundColor: color._E6E8EA },
  title: { flexShrink: 1, ...typography('NotoSansRegular', 3.5, color._0073DA) },
  // The default blue of titles is illegible on the light blue of a selected button.
  selectedTitle: { color: color._004C97 },
  badge: {
    ...centered,
    minWidth: widthPercent(5),
    height: widthPercent(5),
    paddingHorizontal: widthPercent(1),
    ...surface(color._0073DA, 2.5),
  },
  count: typography('NotoSansSemiBold', 3, color._WHITE),
});
