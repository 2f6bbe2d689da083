import { StyleSheet } from 'react-native';
import { Label as DesignSystemLabel, type LabelProps } from '#/design-system/components/Label';
import { startEdge } from '#/design-system/text-edges';

export function Label({ style, ...rest }: LabelProps) {
  const merged = { ...StyleSheet.flatten(style) };
  merged.textAlign ??= startEdge();
  return <DesignSystemLabel {...rest} style={merged} />;
}
