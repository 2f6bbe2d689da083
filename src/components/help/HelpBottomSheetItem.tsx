import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { Picture } from '#/resources/icons/picture';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';

export interface HelpBottomSheetItemProps {
  Icon: Picture;
  text?: string;
  children?: ReactNode;
  onPress?: () => void;
  helpBottomSheetContainerStyle?: StyleProp<ViewStyle>;
  itemRightContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** One help option: its icon, with any content beside it. */
export function HelpBottomSheetItem({
  Icon,
  text,
  children,
  onPress,
  helpBottomSheetContainerStyle,
  itemRightContainerStyle,
  testID = '',
}: HelpBottomSheetItemProps) {
  return (
    <TouchableWrapper
      onPress={() => onPress?.()}
      style={[styles.row, helpBottomSheetContainerStyle]}
      testID={`help_bottom_sheet_item${testID}`}
    >
      <Icon width={iconSize} height={iconSize} />
      <View style={[styles.texts, itemRightContainerStyle]}>
        {Boolean(text) && <Text style={styles.text}>{text}</Text>}
        {children}
      </View>
    </TouchableWrapper>
  );
}

const iconSize = widthPercent(9);

const styles = StyleSheet.create({
  row: {
    ...centeredRow,
    gap: widthPercent(3.5),
    minHeight: 56,
    paddingVertical: widthPercent(3),
    paddingHorizontal: widthPercent(4),
    ...surface(color._F4FAFF, 3),
  },
  texts: { flex: 1, gap: 2 },
  text: typography('SourceSansProSemiBold', 4, color._171717),
});
