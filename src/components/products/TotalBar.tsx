import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { NotoSansBold, typography } from '#/components/theme/fonts';
import { centeredRow, widthPercent } from '#/utils/viewport';

interface TotalBarProps {
  /** Title of the button. */
  title: string;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
  /** The amount, as rendered by `TotalAmount`. */
  children?: ReactNode;
}

/** The bar at the bottom of a screen, which doesn't scroll. */
export function FootBar({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.foot, style]} />;
}

/** The button for the next step of an order, beside the total amount. */
export function TotalBar({ title, disabled = false, onPress, testID, children }: TotalBarProps) {
  return (
    <View style={styles.row}>
      <Button
        title={title}
        disabled={disabled}
        onPress={onPress}
        mainContainer={styles.buttonContainer}
        textStyle={styles.buttonText}
        testID={testID}
      />
      {children}
    </View>
  );
}

export function TotalAmount({
  label,
  value,
  testID,
}: Record<'label' | 'value' | 'testID', string>) {
  return (
    <View style={styles.total}>
      <Text style={styles.totalLabel}>{label}</Text>
      <Text style={styles.totalValue} testID={testID}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    gap: widthPercent(2),
    paddingHorizontal: widthPercent(4),
    paddingVertical: widthPercent(3),
    borderTopWidth: 1,
    borderTopColor: color._E6E8EA,
    backgroundColor: color._WHITE,
  },
  row: { ...centeredRow, gap: widthPercent(4) },
  buttonContainer: { flex: 1, width: 'auto' },
  buttonText: { fontFamily: NotoSansBold },
  total: { flexShrink: 1, alignItems: 'flex-end' },
  totalLabel: typography('NotoSansRegular', 'small', color._565E66),
  totalValue: typography('NotoSansBold', 'h6', color._171717),
});
