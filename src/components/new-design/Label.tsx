import { Label as DesignSystemLabel, type LabelProps } from '#/design-system/components/Label';
import { startEdge } from '#/design-system/text-edges';

export function Label({ style, ...rest }: LabelProps) {
  return <DesignSystemLabel {...rest} style={[{ textAlign: startEdge() }, style]} />;
}
