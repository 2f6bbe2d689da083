import {
  Icon as DesignSystemIcon,
  type IconProps as DesignSystemIconProps,
} from '#/design-system/components/Icon';
import { isMirrored } from '#/design-system/glyph-direction';

export interface IconProps extends DesignSystemIconProps {
  /** Mirrors the icon in right-to-left languages, unless its style has a `transform`. */
  shouldReverse?: boolean;
}

export function Icon({ size = 'medium', style, shouldReverse = true, ...rest }: IconProps) {
  const isReversed = shouldReverse && isMirrored(rest.name);
  const transform = [{ scaleX: isReversed ? -1 : 1 }, { scaleY: 1 }];
  return <DesignSystemIcon {...rest} size={size} style={[{ transform }, style]} />;
}
