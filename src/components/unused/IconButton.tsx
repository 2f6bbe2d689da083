import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centered, centeredRow, thinBorder, widthPercent } from '#/utils/viewport';

interface IconButtonProps {
  text: string;
  /** Icon before the text: white while the button is the chosen one, else blue. */
  icon?: ReactNode;
  /** The button is the chosen one of its row. */
  activeButton?: boolean;
  onPress: () => void;
}

/** A radio button styled as a button. Wrap the row in a `radiogroup`. */
export function IconButton({ text, icon, activeButton = false, onPress }: IconButtonProps) {
  return (
    <TouchableWrapper
      role="radio"
      aria-checked={activeButton}
      onPress={() => onPress()}
      hitSlop={4}
      style={[styles.button, activeButton && styles.chosen]}
      testID={`${text}_button_touchable`}
    >
      <View style={styles.row} testID={`${text}_button_view`}>
        {icon}
        <Text numberOfLines={1} style={[styles.text, activeButton && { color: color._WHITE }]}>
          {text}
        </Text>
      </View>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: 36,
    ...centered,
    paddingHorizontal: widthPercent(2),
    ...thinBorder(color._E6E8EA),
    borderRadius: 8,
    backgroundColor: color._WHITE,
    shadowColor: color._BLACK,
    shadowOpacity: 0.08,
    shadowOffset: { width: 0, height: 1 },
    shadowRadius: 2,
    elevation: 1,
  },
  row: { ...centeredRow, gap: widthPercent(1.5) },
  chosen: { borderColor: color._0073DA, backgroundColor: color._0073DA },
  text: { flexShrink: 1, ...typography('NotoSansSemiBold', 'small', color._0073DA) },
});
