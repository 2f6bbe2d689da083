import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTextLanguage } from '#/hooks/language/use-text-language';
import { capitalizeFirst } from '#/utils/texts';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';
import { beforeNext } from './before-next';
import { Icon } from './Icon';
import { Text } from './Text';

interface ChipProps {
  title?: string;
  value?: string;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  closeIcon?: boolean;
  /** Undefined for an applied filter, which can only be removed. */
  isSelected?: boolean;
  isCapitalize?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  /** Style of the X. */
  chipStyle?: StyleProp<TextStyle>;
}

/** An applied filter or an option; the whole chip can be pressed. */
export function Chip({
  title = '',
  value,
  onPress,
  disabled,
  closeIcon = true,
  isSelected,
  isCapitalize = false,
  style,
  titleStyle,
  valueStyle,
  chipStyle,
}: ChipProps) {
  const language = useTextLanguage()(title);
  return (
    <TouchableWrapper
      onPress={(event) => onPress?.(event)}
      disabled={disabled}
      aria-pressed={isSelected}
      hitSlop={6}
      style={[styles.chip, style]}
      testID="chip"
    >
      <View style={styles.chipTexts}>
        <Text
          numberOfLines={1}
          style={[styles.chipText, beforeNext(title), titleStyle]}
          testID="chip_title"
        >
          {(isCapitalize ? capitalizeFirst(title, language) : title).trimEnd()}
        </Text>
        {!!value && (
          <Text numberOfLines={1} style={[styles.chipText, valueStyle]} testID="chip_value">
            {value}
          </Text>
        )}
      </View>
      {closeIcon && (
        <Icon type={Icon.Types.AntDesign} name="close" style={[styles.chipCross, chipStyle]} />
      )}
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  chip: {
    ...centeredRow,
    flexShrink: 1,
    gap: widthPercent(1.5),
    minHeight: 32,
    paddingVertical: widthPercent(0.5),
    paddingHorizontal: widthPercent(3),
    ...surface(color._E0E4E8, 6),
  },
  chipTexts: { ...centeredRow, flexShrink: 1 },
  // A lighter grey would be illegible on the grey of the chip.
  chipText: { flexShrink: 1, ...typography('SourceSansProSemiBold', [3.5, 6], color._4d5256) },
  chipCross: { fontSize: widthPercent(4), color: color._0073DA },
});
