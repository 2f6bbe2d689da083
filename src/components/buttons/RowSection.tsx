import type { ComponentType, ReactNode } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '#/components/display/Text';
import { typography } from '#/components/theme/fonts';
import { centeredRow, widthPercent } from '#/utils/viewport';
import { TouchableWrapper } from './Touchable';

interface RowSectionProps {
  name?: string;
  Image?: ReactNode;
  ArrowIcon?: ComponentType;
  onPress?: (event: GestureResponderEvent) => void;
  item_container?: StyleProp<ViewStyle>;
  menu_list?: StyleProp<TextStyle>;
  arrow_icon?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/** One row of a menu. */
export function RowSection({
  name,
  Image,
  ArrowIcon,
  onPress,
  item_container,
  menu_list,
  arrow_icon,
  testID = 'row_section',
  accessibilityLabel = name,
}: RowSectionProps) {
  return (
    <TouchableWrapper
      onPress={(event) => onPress?.(event)}
      aria-label={accessibilityLabel}
      style={[styles.menuRow, item_container]}
      testID={testID}
    >
      {!!Image && <View style={styles.centred}>{Image}</View>}
      <Text style={[styles.menuText, menu_list]}>{name}</Text>
      {ArrowIcon && (
        <View style={[styles.menuArrow, arrow_icon]}>
          <ArrowIcon />
        </View>
      )}
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  centred: { justifyContent: 'center' },
  menuRow: {
    ...centeredRow,
    gap: widthPercent(3),
    minHeight: 48,
    paddingVertical: widthPercent(2),
  },
  menuText: { flex: 5, ...typography('SourceSansProSemiBold', 4) },
  menuArrow: { flex: 1, alignItems: 'flex-end' },
});
