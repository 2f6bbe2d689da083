import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, widthPercent } from '#/utils/viewport';

interface HelpBottomSheetHeaderProps {
  text: string;
  onCloseModal: () => void;
  headerContainerStyle?: StyleProp<ViewStyle>;
  styleHeaderText?: StyleProp<TextStyle>;
  /** A glyph of Ionicons. */
  iconName?: string;
  size?: number;
}

/** The title bar of the help sheet, with an X. */
export function HelpBottomSheetHeader({
  text,
  onCloseModal,
  headerContainerStyle,
  styleHeaderText,
  iconName = 'close',
  size,
}: HelpBottomSheetHeaderProps) {
  const closeLabel = useAccessibilityLabel('close');
  return (
    <View style={[styles.header, headerContainerStyle]}>
      <Text role="heading" style={[styles.title, styleHeaderText]}>
        {text}
      </Text>
      <Icon
        type={Icon.Types.Ionicons}
        name={iconName}
        size={size}
        color={color._565E66}
        onPress={onCloseModal}
        accessibilityLabel={closeLabel}
        testID="help_bottom_sheet_close"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...centeredRow, gap: widthPercent(3) },
  title: { flex: 1, ...typography('NotoSansBold', 'h5', color._171717) },
});
