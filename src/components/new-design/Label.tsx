import { Platform, StyleSheet } from 'react-native';
import { Label as DesignSystemLabel, type LabelProps } from '#/design-system/components/Label';
import { layoutDirection } from '#/platform/layout-direction';

/** Phones turn "left" round by themselves where texts run from right to left; browsers don't. */
function startEdge(): 'left' | 'right' {
  return Platform.OS === 'web' && layoutDirection.isRightToLeft() ? 'right' : 'left';
}

export function Label({ style, ...rest }: LabelProps) {
  const merged = { ...StyleSheet.flatten(style) };
  merged.textAlign ??= startEdge();
  return <DesignSystemLabel {...rest} style={merged} />;
}
