import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { spacedRow, surface, widthPercent } from '#/utils/viewport';

interface InputWithRightIconProps {
  title?: string;
  value?: string;
  placeholder?: string;
  onPress: () => void;
  titleStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
  inputFieldStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A field of the new design that opens a calendar. */
export function InputWithRightIcon({
  title,
  value,
  placeholder,
  onPress,
  titleStyle,
  iconStyle,
  inputFieldStyle,
  testID,
}: InputWithRightIconProps) {
  return (
    <View testID={testID}>
      {Boolean(title) && <Text style={[styles.title, titleStyle]}>{title}</Text>}
      <TouchableWrapper
        aria-label={[title, value || placeholder].filter(Boolean).join(', ')}
        onPress={onPress}
        style={[styles.box, inputFieldStyle]}
      >
        <Text numberOfLines={1} style={[styles.text, !value && styles.placeholder]}>
          {value || placeholder}
        </Text>
        <Icon type={Icon.Types.Feather} name="calendar" style={[styles.icon, iconStyle]} />
      </TouchableWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    marginBottom: widthPercent(2),
    ...typography('NotoSansSemiBold', 3.5, theme.INPUT_TEXT_COLOR),
  },
  box: {
    ...spacedRow,
    gap: widthPercent(2),
    minHeight: 48,
    paddingHorizontal: widthPercent(3),
    ...surface(theme.SECONDARY_COLOR, 2, theme.INPUT_BORDER_COLOR),
  },
  text: { flexShrink: 1, ...typography('NotoSansRegular', 3.5, color._171717) },
  placeholder: { color: color._6C767F },
  icon: { fontSize: 20, color: color._6C767F },
});
