import { StyleSheet, View } from 'react-native';
import { centeredRow } from '#/utils/viewport';
import { trevaloTheme } from '../theme/themes';
import { ButtonIcon, type ButtonIconProps } from './ButtonIcon';

export interface RightAccessoryProps
  extends Pick<ButtonIconProps, 'size' | 'type' | 'color' | 'disabled'> {
  /**
   * The buttons. Their `size`, `type`, `color` and `disabled` are overridden by the props of the
   * accessory.
   */
  iconButtons: readonly ButtonIconProps[];
}

/** Icon buttons in a row, all alike. */
export function RightAccessory({ iconButtons, ...props }: RightAccessoryProps) {
  return (
    <View style={styles.row}>
      {iconButtons.map((button, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: buttons are identified by their index
        <ButtonIcon key={index} {...button} {...props} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...centeredRow, gap: trevaloTheme.spacing.spacing8 },
});
