import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';
import { Icon, type IconProps } from './Icon';

export interface ChipProps {
  chipLabel?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Undefined for a chip that is a button and can't be selected. */
  isSelected?: boolean;
  /** Shown after the label while it is above 0. */
  badgeCount?: number;
  icon?: Pick<IconProps, 'name' | 'size'>;
  /** Background, border and padding: the chip has no default ones. */
  style?: StyleProp<ViewStyle>;
  /** Test id of the icon. */
  testID?: string;
}

export function Chip({
  chipLabel,
  onPress,
  disabled,
  isSelected,
  badgeCount = 0,
  icon,
  style,
  testID,
}: ChipProps) {
  const color = disabled ? COLOR.GREY_CHATEAU : COLOR.PRIMARY_BLUE;
  return (
    <TouchableWrapper
      testID="filter_icon"
      role={isSelected === undefined ? 'button' : 'checkbox'}
      aria-checked={isSelected}
      disabled={disabled}
      onPress={() => onPress?.()}
      activeOpacity={1}
      hitSlop={6}
      style={style}
    >
      <Text testID="filter_list_icon_text" style={[styles.label, { color }]}>
        {chipLabel}
      </Text>
      {badgeCount > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count} testID="filter_list_icon_text">
            {badgeCount}
          </Text>
        </View>
      )}
      {icon && (
        <View testID={testID}>
          <Icon {...icon} color={color} />
        </View>
      )}
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  label: { marginEnd: widthPercent(1), ...typography('NotoSansRegular', 'small') },
  badge: {
    marginEnd: widthPercent(1),
    paddingHorizontal: widthPercent(1),
    borderRadius: 50,
    backgroundColor: COLOR.PRIMARY_BLUE,
  },
  count: {
    minWidth: widthPercent(2.5),
    textAlign: 'center',
    ...typography('NotoSansSemiBold', 3, COLOR.WHITE),
  },
});
