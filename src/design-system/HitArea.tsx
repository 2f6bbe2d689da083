import { StyleSheet, View } from 'react-native';

interface HitAreaProps {
  /** Points by which the area extends beyond the left and right edges. */
  x?: number;
  /** Points by which the area extends beyond the top and bottom edges. */
  y?: number;
}

/**
 * Browsers don't support `hitSlop`. Rendered as the first child of a pressable, this enlarges its
 * press area.
 */
export function HitArea({ x = 0, y = 0 }: HitAreaProps) {
  return <View style={[StyleSheet.absoluteFill, { top: -y, bottom: -y, left: -x, right: -x }]} />;
}
