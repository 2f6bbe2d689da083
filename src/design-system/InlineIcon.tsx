import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { inlineIcons } from '#/resources/icons/inline-icons';

interface InlineIconProps {
  name: string;
  size: number;
  color?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** Returns true if the icon can be rendered as SVG, without its font. */
export const hasInlineIcon = (name: string): boolean => Object.hasOwn(inlineIcons, name);

/**
 * Renders an icon as its font would: colour and size in `style` take precedence over the props.
 */
export function InlineIcon({ name, size, color, style, testID }: InlineIconProps) {
  const { color: fill = color, fontSize = size, ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <Svg
      aria-hidden
      testID={testID}
      width={fontSize}
      height={fontSize}
      viewBox="0 0 24 24"
      // Otherwise browsers shrink the icon beside a long text.
      style={{ flexShrink: 0, ...box }}
    >
      <Path d={inlineIcons[name]} fill={fill} />
    </Svg>
  );
}
