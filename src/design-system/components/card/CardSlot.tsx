import { cloneElement, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { centeredRow } from '#/utils/viewport';
import { trevaloTheme } from '../../theme/themes';

/** An element of the caller, which is disabled together with its card. */
export type SlotElement = ReactElement<{ disabled?: boolean }>;

export function CardSlot({ slot, disabled }: { slot?: SlotElement; disabled?: boolean }) {
  return <View style={styles.row}>{slot && cloneElement(slot, { disabled })}</View>;
}

const styles = StyleSheet.create({
  row: { width: '100%', ...centeredRow, gap: trevaloTheme.spacing.spacing8 },
});
