import { StyleSheet, View } from 'react-native';

interface HitAreaProps {
  /** How far the area goes beyond the sides, in points. */
  x?: number;
  /** How far the area goes beyond top and bottom, in points. */
  y?: number;
}

/** Browsers have no hit slop. This first child of a press area makes it as large as it should be. */
export function HitArea({ x = 0, y = 0 }: HitAreaProps) {
  return <View style={[StyleSheet.absoluteFill, { top: -y, bottom: -y, left: -x, right: -x }]} />;
}
