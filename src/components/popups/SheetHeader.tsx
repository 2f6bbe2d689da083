import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { CloseButton } from '#/components/buttons/CloseButton';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { centeredRow, widthPercent } from '#/utils/viewport';

interface SheetHeaderProps {
  title?: string;
  titleStyle: StyleProp<TextStyle>;
  titleTestID?: string;
  onClose: () => void;
  closeColor?: string;
  closeTestID: string;
  /** Rendered before the X. */
  action?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The title bar of a sheet, with an X. */
export function SheetHeader({
  title,
  titleStyle,
  titleTestID,
  onClose,
  closeColor = color._171717,
  closeTestID,
  action,
  style,
}: SheetHeaderProps) {
  return (
    <View style={[styles.header, style]}>
      <Text role="heading" style={[styles.title, titleStyle]} testID={titleTestID}>
        {title}
      </Text>
      {action}
      <CloseButton
        onPress={onClose}
        size={widthPercent(6)}
        color={closeColor}
        testID={closeTestID}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...centeredRow, gap: widthPercent(3) },
  title: { flex: 1 },
});
